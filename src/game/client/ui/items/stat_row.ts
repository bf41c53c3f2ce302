import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { formatBonus } from "./item_stats";

/** Name and value of one bonus of an item, in the look of that layout. */
export function makeStatRow(layout: string, statId: string, value: number): Widget {
  const row = loadLayout(layout);
  row.requireChild("stat_name", Label).setText(new LocalizedString(`hero_${statId}`));
  row.requireChild("stat_value", Label).setText(formatBonus(statId, value));
  return row;
}
