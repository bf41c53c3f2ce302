// A short text with two answers, laid on a screen's root. It takes all touches until it is closed.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { TextKey } from "../../../l10n/strings";

interface Answers {
  /** The popup stays: it goes with its screen, or when it is removed from its parent. */
  onYes?: () => void;
  /** After the left button or the cross has closed it. */
  onClosed?: () => void;
}

export function showQuestion(host: Widget, text: TextKey, { onYes, onClosed }: Answers): Widget {
  const popup = loadLayout("ui:shared/info_popup_2_btns.json");
  popup.requireChild("text", Label).setText(new LocalizedString(text));
  popup.requireChild("btn_right", Button).onClicked.connect(() => onYes?.());
  for (const name of ["btn_close", "btn_left"]) {
    popup.requireChild(name, Button).onClicked.connect(() => {
      popup.removeFromParent();
      onClosed?.();
    });
  }
  host.addChild(popup);
  host.getTouchesHandler().setCurrentModal(popup);
  return popup;
}
