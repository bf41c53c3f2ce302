/*
 * Lays a dialog with an OK button on the given widget, its text narrowed and moved to the right of
 * the guide's picture. OK or the corner's cross runs `onOk` and then closes it.
 */
import { Label } from "#engine/ui/label";
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { addSadGuide } from "./guide_picture";
import { UserDialog } from "./user_dialog";

/** In px. */
const TEXT_BESIDE_GUIDE = 300;

/** Tells the player that the server refused what he wanted. */
export function ShowSuccessFalseModal(
  widget: Widget,
  onOk?: (() => void) | null,
  message: TextValue = new LocalizedString("dialog_server_success_false"),
): void {
  const dialog = new UserDialog(message);
  addSadGuide(dialog);
  const text = dialog.ui.require("text", Label);
  // Applies also when the guide's picture could not be added.
  text.setWidth(TEXT_BESIDE_GUIDE);
  text.setAnchor({ parent: { x: 0.97, y: 0.5 }, self: { x: 1, y: 0.5 } });
  dialog.tell(widget, onOk);
}
