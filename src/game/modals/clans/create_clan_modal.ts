// The frame of the form for a new clan. Its opener lays the name's text box over it and sends the request.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { Modal } from "../../core/navigation/modal";

export class CreateClanModal extends Modal {
  /** The dialog stays. */
  readonly onCreateClicked = new Event("CreateClanModal.create");
  protected override rootWidget = loadLayout("ui:clans/create_clan_modal.json");
  readonly __ui = Widget.buildChildrenMap(this.rootWidget);

  constructor() {
    super();
    this.init();
  }

  /** While a name is typed. */
  __setOkButtonEnabled(isEnabled: boolean): void {
    this.__ui.require("btn_ok", Button).setEnabled(isEnabled);
  }

  private init(): void {
    this.__setOkButtonEnabled(false);
    this.__ui.require("btn_ok", Button).onClicked.connect(this, this.__handleOkButtonPressed);
    this.__ui.require("btn_cancel", Button).onClicked.connect(this, this.__handleCancelPressed);
  }

  private __handleOkButtonPressed(): void {
    this.onCreateClicked.notify();
  }

  private __handleCancelPressed(): void {
    this.closed.notify(this);
  }
}
