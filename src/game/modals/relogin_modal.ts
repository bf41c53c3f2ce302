// Says why the player is not logged in, with one button for what he can do about it.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../core/l10n/localized_string";
import { Modal } from "../core/navigation/modal";
import type { TextKey } from "../l10n/strings";

type OnPressed = (dialog: ReloginModal) => void;

export class ReloginModal extends Modal {
  /** Without a button key there is no way on; `onPressed` closes the dialog when that is right. */
  constructor(textKey: TextKey, buttonTextKey?: TextKey, onPressed?: OnPressed) {
    super();
    this.__buildUi(textKey, buttonTextKey, onPressed);
  }

  private __buildUi(textKey: TextKey, buttonTextKey?: TextKey, onPressed?: OnPressed): void {
    const root = loadLayout("ui:menu/login/dialog.json");
    this.rootWidget = root;
    root.requireChild("text", Label).setText(new LocalizedString(textKey));
    root.requireChild("client_id", Label).setHidden(true);
    const button = root.requireChild("btn_retry", TextButton);
    if (!buttonTextKey) {
      root.requireChild("btn_block", Widget).setHidden(true);
      return;
    }
    button.setText(new LocalizedString(buttonTextKey));
    button.onClicked.connect(() => onPressed?.(this));
  }

  close(): void {
    this.closed.notify(this);
  }
}
