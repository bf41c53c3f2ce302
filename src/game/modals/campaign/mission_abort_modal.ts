// Asks whether the player really wants to leave a mission, or an arena fight, that he has begun.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Modal } from "../../core/navigation/modal";
import type { TextKey } from "../../l10n/strings";

export class MissionAbortModal extends Modal {
  /** He leaves; after `closed`. */
  readonly okPressed = new Event("MissionAbortModal.ok");

  /**
   * Without arguments the texts are those for leaving a chapter. Other openers pass their own
   * keys, while the labels of the two buttons stay the same.
   */
  constructor(
    private readonly header: TextKey = "chapter_leave_header",
    private readonly text: TextKey = "chapter_leave_text",
  ) {
    super();
    // Must follow `super()`: the two keys become fields only after it, and `__init` reads them.
    this.__init();
  }

  private __init(): void {
    const popup = loadLayout("ui:shared/leave_modal.json");
    popup.setName("AbortPopup");
    this.rootWidget = new Widget();
    this.rootWidget.addChild(popup);
    popup.requireChild("header", Label).setText(new LocalizedString(this.header));
    popup.requireChild("text", Label).setText(new LocalizedString(this.text));
    const ok = popup.requireChild("btn_ok", TextButton);
    ok.setText(new LocalizedString("chapter_leave_btn_ok"));
    // The handler is passed as a bare method, so `this` goes along as its receiver.
    ok.onClicked.connect(this, this.__handleOkPressed);
    const cancel = popup.requireChild("btn_cancel", TextButton);
    cancel.setText(new LocalizedString("chapter_leave_btn_cancel"));
    cancel.onClicked.connect(this, this.__handleClosePressed);
    popup.requireChild("btn_close", Button).onClicked.connect(this, this.__handleClosePressed);
  }

  /**
   * `closed` goes first, so a listener that leaves the mission runs after the dialog has announced
   * its end.
   */
  private __handleOkPressed(): void {
    this.closed.notify(this);
    this.okPressed.notify();
  }

  /**
   * Cancel and the cross both end here. Nothing but `closed` is sent, so an opener tells staying
   * from leaving by the absence of `okPressed`.
   */
  private __handleClosePressed(): void {
    this.closed.notify(this);
  }
}
