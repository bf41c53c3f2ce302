import { Label } from "#engine/ui/label";
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { addSadGuide } from "./guide_picture";
import { UserDialog } from "./user_dialog";

/** Tells the player that the server refused what he wanted. */
export function ShowSuccessFalseModal(
  widget: Widget,
  onOk?: (() => void) | null,
  message: TextValue = new LocalizedString("dialog_server_success_false"),
): void {
  const dialog = new UserDialog(message);
  addSadGuide(dialog);
  const text = dialog.ui.require("text", Label);
  text.setSizeFromParent({ width: 0.5, height: 1 });
  text.setAnchor({ parent: { x: 0.9, y: 0.45 }, self: { x: 1, y: 0.5 } });
  dialog.tell(widget, onOk);
}
