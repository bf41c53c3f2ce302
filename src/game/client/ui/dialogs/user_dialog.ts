// A text with a row of buttons, laid on any widget of the running screen. It is no part of the navigator's
// dialogs: its opener closes it.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { ButtonsFactory } from "../buttons/buttons_factory";

export interface DialogButton {
  readonly text: TextValue;
  /** What getResult gives after this button. */
  readonly value: number;
}

const BUTTON = {
  size: { width: 230, height: 62 },
  hsize_policy: SizePolicy.Fixed,
  vsize_policy: SizePolicy.Fixed,
  font_size: 22,
  text_width_fixed: true,
  text_width: 206,
} as const;

export class UserDialog {
  static readonly ResultCancel = 0;
  static readonly ResultOk = 1;
  static readonly ButtonOk: DialogButton = { text: "OK", value: UserDialog.ResultOk };
  static readonly ButtonCancel: DialogButton = { text: "Cancel", value: UserDialog.ResultCancel };

  /** Every named widget of the dialog: "root", "text", "btn_block", "btn_close", "top_block". */
  readonly ui = Widget.buildChildrenMap(loadLayout("ui:shared/user_dialog.json"));
  /** Notified at each press; the dialog stays until it is closed. */
  readonly finished = new Event<[dialog: UserDialog]>("UserDialog.finished");
  private readonly root = this.ui.require("root", Widget);
  private result = UserDialog.ResultCancel;

  constructor(text: TextValue, buttons: readonly DialogButton[] = [UserDialog.ButtonOk]) {
    const block = this.ui.require("btn_block", Widget);
    for (const { text, value } of buttons) {
      const isWayOut = value === UserDialog.ResultCancel && buttons.length > 1;
      const look = isWayOut ? "neutralButton" : "positiveButton";
      const button = new ButtonsFactory()[look]({ ...BUTTON, text });
      this.listenTo(button, value);
      block.addChild(button);
    }
    this.listenTo(this.ui.require("btn_close", Button), UserDialog.ResultCancel);
    this.setText(text);
  }

  /** From now on only the dialog can be touched; on a screen that is not on show it waits for its turn. */
  show(parent: Widget): void {
    parent.addChild(this.root);
    parent.getTouchesHandler().setCurrentModal(this.root);
  }

  /** Shows a message that goes once it was read, after what its reader does then. */
  tell(parent: Widget, onRead?: (() => void) | null): void {
    this.finished.connect(() => {
      try {
        onRead?.();
      } finally {
        this.close();
      }
    });
    this.show(parent);
  }

  close(): void {
    this.root.removeFromParent();
  }

  setText(text: TextValue): void {
    this.ui.require("text", Label).setText(text);
  }

  getResult(): number {
    return this.result;
  }

  private listenTo(button: Button, value: number): void {
    button.setTag(value);
    button.onClicked.connect(() => {
      this.result = value;
      this.finished.notify(this);
    });
  }
}
