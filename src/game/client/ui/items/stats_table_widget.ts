// The stats of one item, or of two side by side. It fills its columns; where they stand is the owner's matter.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import type { Color } from "#platform/geometry";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { formatBonus, type ModifierMap } from "./item_stats";

/** Listed also when no item carries them. */
const MANDATORY_STATS: readonly string[] = [
  StatsDatabase.StatHealth,
  StatsDatabase.StatAttack,
  StatsDatabase.StatAbilityPower,
  StatsDatabase.StatCritical,
  StatsDatabase.StatAttackSpeed,
  StatsDatabase.StatRageIncome,
];

/** What no item gives steps back, so that the eye finds what counts. */
const CARRIED: Color = { r: 255, g: 255, b: 255, a: 255 };
const ABSENT: Color = { r: 112, g: 120, b: 168, a: 255 };

export class StatsTableWidget {
  private readonly names = newStatsColumn();
  private readonly values = [newStatsColumn()];
  /** The name of each row by its stat, from the top. */
  private readonly rows = new Map<string, Label>();

  constructor() {
    for (const statId of MANDATORY_STATS) this.addRow(statId);
  }

  getNamesWidget(): Widget {
    return this.names;
  }

  /** The second column is there only while two items are shown. */
  getValuesWidget(column: number): Widget | undefined {
    return this.values[column];
  }

  getVisibleStats(): string[] {
    return [...this.rows.keys()];
  }

  /** A row that was there before keeps its place; new ones come last. */
  showStats(first: ModifierMap, second?: ModifierMap): void {
    const items = second ? [first, second] : [first];
    if (second) this.values[1] ??= newStatsColumn();
    else this.values.length = 1;

    const carried = new Set(items.flatMap((modifiers) => [...modifiers.keys()]));
    for (const statId of carried) if (!this.rows.has(statId)) this.addRow(statId);
    for (const [statId, name] of this.rows) {
      name.setFontColor(carried.has(statId) ? CARRIED : ABSENT);
      if (carried.has(statId) || MANDATORY_STATS.includes(statId)) continue;
      this.rows.delete(statId);
      name.removeFromParent();
    }

    this.values.forEach((column, index) => {
      while (column.hasChildren()) column.removeChildAt(0);
      for (const statId of this.rows.keys()) {
        const cell = loadLayout("ui:items/stat_value.json", Label);
        const value = items[index]?.get(statId);
        cell.setText(this.__formatValue(statId, value));
        cell.setFontColor(value ? CARRIED : ABSENT);
        column.addChild(cell);
      }
    });
  }

  __formatValue(statId: string, value: number | undefined): string {
    return value ? formatBonus(statId, value) : "-";
  }

  private addRow(statId: string): void {
    const name = loadLayout("ui:items/stat_name.json", Label);
    name.setText(new LocalizedString(`hero_${statId}`));
    this.rows.set(statId, name);
    this.names.addChild(name);
  }
}

/** Cells of one height in such columns stand on the same lines. */
export function newStatsColumn(): Widget {
  return loadLayout("ui:items/stats_column.json");
}
