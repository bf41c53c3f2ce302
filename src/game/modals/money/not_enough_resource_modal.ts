// Two buttons under a text and an amount. As it comes it tells of missing hard currency; with other texts it
// asks for any confirmation.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import type { TextValue } from "#engine/ui/text_style";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Modal } from "../../core/navigation/modal";
import type { TextKey } from "../../l10n/strings";

const NO_ICON = " ";

/** What is not given stays as the layout has it. */
interface Content {
  amount?: number | "";
  title?: TextKey;
  /** Wins over `textKey`. */
  text?: TextValue;
  textKey?: TextKey;
  /** An asset id; " " for no icon. */
  icon?: string;
  btnLeftKey?: TextKey;
  btnRightKey?: TextKey;
}

export class NotEnoughResourceModal extends Modal {
  /** The right button; after `closed`. */
  readonly okClicked = new Event<[modal: NotEnoughResourceModal]>("NotEnoughResource.ok");

  constructor(content: Content = {}) {
    super();
    this.init(content);
  }

  private init(content: Content): void {
    const root = loadLayout("ui:shared/not_enough_resource_modal.json");
    this.rootWidget = root;
    const text = root.requireChild("text", Label);
    const left = root.requireChild("btn_left", TextButton);
    const right = root.requireChild("btn_right", TextButton);
    const captions = [
      [root.requireChild("title", Label), content.title],
      [text, content.textKey],
      [left, content.btnLeftKey],
      [right, content.btnRightKey],
    ] as const;
    for (const [widget, key] of captions) if (key) widget.setText(new LocalizedString(key));
    if (content.text) text.setText(content.text);

    const amount = NumberFormatter.numberToStringWithSpace(content.amount ?? "");
    root.requireChild("amount", Label).setText(amount);
    const icon = root.requireChild("ico_cur", Image);
    if (content.icon === NO_ICON) icon.setHidden(true);
    else if (content.icon) icon.setBitmap(content.icon);
    // Without a sum the text has its room too.
    if (icon.isHidden() && !amount) text.setHeight(2 * text.getHeight());

    right.onClicked.connect(this, this.__handleOkPressed);
    for (const button of [left, root.requireChild("btn_close", Button)]) {
      button.onClicked.connect(this, this.__handleClosePressed);
    }
  }

  private __handleOkPressed(): void {
    this.closed.notify(this);
    this.okClicked.notify(this);
  }

  private __handleClosePressed(): void {
    this.closed.notify(this);
  }
}
