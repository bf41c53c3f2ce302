// The synergies of a hero's class as buttons with the partner's class; a tap tells the bonus.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { type Modifier, ModifierType } from "#game_core/model/units/modifier";
import type { SynergyDescription } from "#game_core/model/units/synergy_description";
import { textOf } from "../../../core/l10n/get_string";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { runningScene } from "../../../core/navigation/running_scene";
import { game } from "../../../globals";
import { NumberFormatter } from "../numbers/number_formatter";
import { InfoPopup } from "../popups/info_popup";

/**
 * The layout brings a fixed set of buttons. Their taps are connected once, in the constructor, and
 * `setSynergy` only fills them; the button's tag carries the finished text from there to
 * `explain`.
 */
export class SynergyWidget {
  private readonly root = loadLayout("ui:team/synergy_widget.json");

  constructor() {
    for (const button of this.root.getChildren()) {
      if (button instanceof Button) button.onClicked.connect(() => explain(button));
    }
  }

  /**
   * The first synergy goes to "btn1", the second to "btn2", so the layout needs a button for every
   * entry. Buttons beyond the list are not touched.
   */
  setSynergy(synergies: readonly SynergyDescription[]): void {
    synergies.forEach((synergy, index) => {
      const { targetClassId, modifier } = synergy;
      const button = this.root.requireChild(`btn${index + 1}`, Button);
      const description = new LocalizedVariableString("synergy_description", {
        className: textOf(`character_class_${targetClassId.name}`),
        statName: textOf(`hero_${modifier.statId}`),
        statValue: bonusText(modifier),
      });
      button.setHidden(false);
      button.requireChild("hero_icon", Image).setBitmap(partnerIconOf(synergy));
      // Stored as a plain string, put together now; the tap later shows it without knowing the
      // synergy.
      button.setTag(description.toString());
    });
  }

  getRootWidget(): Widget {
    return this.root;
  }
}

export function partnerIconOf({ targetClassId }: SynergyDescription): string | undefined {
  return game.CharacterClassesDatabase.getClass(targetClassId)?.iconRes;
}

/** "+ 5%". The critical chance is a share, also where it is added flat. */
export function bonusText({ statId, type, value }: Modifier): string {
  // The product can carry a rounding tail: 0.07 * 100 is 7.000000000000001 in floating point, and
  // `shortest` has to make "7" of it.
  const percent = `${NumberFormatter.shortest(value * 100)}%`;
  // The critical chance is tested before the type, so a flat 0.03 reads "+ 3%" and not "+ 0.03".
  // Other flat values, such as 12 attack, fall through to the plain "+ 12" below.
  if (statId === "critical" || type === ModifierType.Increase) return `+ ${percent}`;
  return type === ModifierType.Decrease ? `- ${percent}` : `+ ${value}`;
}

/**
 * Without a running scene, or one with no root widget, there is nothing to show the popup on and
 * the tap does nothing.
 */
function explain(button: Button): void {
  const root = runningScene()?.getRootWidget();
  if (!root) return;
  const popup = new InfoPopup(true, 1);
  popup.setWidth("0.3vw");
  popup.setTitle(new LocalizedString("synergy"));
  popup.setText(String(button.getTag()));
  popup.show(root);
  popup.setBigButton();
  // The origin seen from the button, negated, is the button's own distance from that origin. If
  // 0.6vh is 600 and the mapped y is -700, then 700 > 600: the button counts as low and the popup
  // has its tail at the bottom.
  const isLow = -button.mapToLocal({ x: 0, y: 0 }).y > units.map("0.6vh");
  popup.pointAt(button, isLow ? InfoPopup.TailBottom : InfoPopup.TailTop);
}
