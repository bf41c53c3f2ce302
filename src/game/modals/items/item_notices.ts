// Two small dialogs about items: one asks before an item changes its hero, one says that it cannot get better.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { makeMainButton } from "../../client/ui/buttons/buttons_factory";
import { heroRecord } from "../../client/ui/heroes/hero_records";
import { ContextAwareString } from "../../core/l10n/context_aware_string";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Modal } from "../../core/navigation/modal";
import type { TextKey } from "../../l10n/strings";

/**
 * Fills a shared dialog layout with a header, a text and buttons that close it. The base class
 * loads the layout and wires the close button, then each subclass sets up the two lower buttons
 * after super() has returned, because the widgets exist only from then on. Every way out ends in
 * close(), which just notifies `closed`; taking the dialog off the screen is left to whoever
 * listens.
 */
abstract class ItemNotice extends Modal {
  protected override readonly rootWidget: Widget = loadLayout("ui:shared/leave_modal.json");

  constructor(header: TextValue, text: TextKey) {
    super();
    this.rootWidget.requireChild("header", Label).setText(header);
    this.rootWidget.requireChild("text", Label).setText(new LocalizedString(text));
    this.rootWidget.requireChild("btn_close", Button).onClicked.connect(() => this.close());
  }

  close(): void {
    this.closed.notify(this);
  }

  /**
   * Captions a button of the layout and connects close() before handing it back, so a handler that
   * the caller adds is connected after the closing one.
   */
  protected closingButton(name: string, text: TextKey): TextButton {
    const button = this.rootWidget.requireChild(name, TextButton);
    button.setText(new LocalizedString(text));
    button.onClicked.connect(() => this.close());
    return button;
  }
}

export class TakeItemModal extends ItemNotice {
  constructor(wearerId: string, onConfirmed: () => void) {
    // The escaped \${ stays in the text as a placeholder for ContextAwareString, and only the
    // hero's name key is filled in here. For a key "hero_x" the header becomes
    // "${inventory_equip_header} ${hero_x}".
    const header = `\${inventory_equip_header} \${${heroRecord(wearerId).getNameKey()}}`;
    super(new ContextAwareString(header), "inventory_equip_text");
    this.closingButton("btn_ok", "inventory_equip_btn_ok");
    this.closingButton("btn_cancel", "inventory_equip_btn_cancel").onClicked.connect(onConfirmed);
  }
}

export class HighestGradeModal extends ItemNotice {
  constructor() {
    super(new LocalizedString("item_upgrade_header"), "item_upgrade_text");
    makeMainButton(this.closingButton("btn_ok", "item_upgrade_btn"));
    // The layout has two lower buttons and this notice has nothing to choose, so the second is
    // hidden.
    this.rootWidget.requireChild("btn_cancel", Button).setHidden(true);
  }
}
