// The figures on the level-up card, each with what the new level adds to it.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { AttributeMap } from "#game_core/model/units/attribute";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../core/l10n/localized_string";
import type { TextKey } from "../../l10n/strings";

/**
 * Turns a stat description and two attribute maps, one for the new level and one for the level
 * before, into a row of the card. A description can name several attributes; their values are
 * multiplied, so a combined figure and a plain one take the same path. The two exported lists are
 * the descriptions that callers go through, and makeStatEntry builds one separate widget for each
 * call.
 */
interface ShownStat {
  name: TextKey;
  /** The stats whose product it is. */
  of: readonly string[];
  icon?: string;
  isPercent?: boolean;
}

export const MAIN_STATS: readonly ShownStat[] = [
  { name: "hero_damage", of: ["attack", "attack_speed"], icon: "textures_ui:icons/ico_attack" },
  { name: "hero_health", of: ["health"], icon: "textures_ui:icons/ico_health" },
  { name: "hero_ability_power", of: ["ability_power"], icon: "textures_ui:icons/ico_ability" },
];

export const FURTHER_STATS: readonly ShownStat[] = [
  { name: "hero_attack", of: ["attack"] },
  { name: "hero_attack_speed", of: ["attack_speed"] },
  { name: "hero_rage_income", of: ["rage_income"] },
  { name: "hero_critical", of: ["critical"], isPercent: true },
];

export function makeStatEntry(stat: ShownStat, next: AttributeMap, before: AttributeMap): Widget {
  // An attribute that the map lacks counts as 0 and makes the whole product 0. Percentages start
  // from 100 instead of 1, so a critical of 0.25 gives 100 * 0.25 = 25 and is written "25%".
  const valueIn = (attributes: AttributeMap) =>
    stat.of.reduce((all, id) => all * (attributes.get(id)?.eval() ?? 0), stat.isPercent ? 100 : 1);
  const written = (value: number) => NumberFormatter.shortest(value) + (stat.isPercent ? "%" : "");
  const gain = valueIn(next) - valueIn(before);

  const entry = loadLayout("ui:team/hero_levelup/hero_levelup_stat_block.json");
  const icon = entry.requireChild("icon", Image);
  // A stat without an icon loses the image widget altogether, so the layout's own picture can't
  // show.
  if (stat.icon) icon.setBitmap(stat.icon);
  else icon.removeFromParent();
  entry.requireChild("name", Label).setText(new LocalizedString(stat.name));
  entry.requireChild("value", Label).setText(written(valueIn(next)));
  const added = entry.requireChild("value_add", Label);
  added.setText(`+${written(gain)}`);
  // Only a real gain is shown; with 0 or a loss the text is set but stays hidden, so "+0" or "+-3"
  // is never seen.
  added.setVisible(gain > 0);
  return entry;
}
