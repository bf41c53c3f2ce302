// The popups of the preview that offer a few buttons above what was tapped.
import { SizePolicy } from "#engine/ui/size_policy";
import type { TextButton } from "#engine/ui/text_button";
import type { Widget } from "#engine/ui/widget";
import { ButtonsFactory, makeMainButton } from "../../../client/ui/buttons/buttons_factory";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { TextKey } from "../../../l10n/strings";

/** In px. */
const WIDTH = { plain: 270, withText: 330 };
const MARGINS = { top: 38, bottom: 36, space: 8, left: 40, right: 40 };

/**
 * The skip button of the hero popup spreads the same values, so a change here reaches both kinds
 * of button. The text is fixed at 208 px of the 236, which leaves 28 px beside it.
 */
export const CHOICE_BUTTON = {
  size: { width: 236, height: 52 },
  hsize_policy: SizePolicy.Fixed,
  vsize_policy: SizePolicy.Fixed,
  font_size: 19,
  text_width_fixed: true,
  text_width: 208,
} as const;

/** Grey; `mainChoiceButton` is the gold one among them. */
export function choiceButton(name: string, text: TextKey, onClick: () => void): TextButton {
  // The name has to reach the button as the caller gave it: the tutorial of the runes looks up
  // `btn_select` by that name to copy it.
  const parameters = { ...CHOICE_BUTTON, name, text: new LocalizedString(text) };
  const button = new ButtonsFactory().neutralButton(parameters);
  button.onClicked.connect(() => onClick());
  return button;
}

export function mainChoiceButton(name: string, text: TextKey, onClick: () => void): TextButton {
  const button = choiceButton(name, text, onClick);
  makeMainButton(button);
  return button;
}

interface Choice {
  host: Widget;
  text?: TextKey | undefined;
  buttons?: readonly Widget[];
}

/**
 * Buttons are added in the order given, and without any the popup is a plain explanation. The
 * caller gets the popup back and has to keep it if it wants to close it later.
 */
export function showChoicePopup(target: Widget, { host, text, buttons = [] }: Choice): InfoPopup {
  const popup = new InfoPopup(true, 1);
  popup.updateOrigin(MARGINS);
  // No text means 270 px and no text block; with a text the popup is 330 px wide.
  popup.setWidth(text ? WIDTH.withText : WIDTH.plain);
  if (text) popup.setText(new LocalizedString(text));
  for (const button of buttons) popup.addButton(button);
  popup.show(host);
  popup.pointAt(target, InfoPopup.TailBottom);
  return popup;
}
