// The panel below the hero: his power, three main stats, and further ones that a button unfolds.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { VerticalLayout } from "#engine/ui/vertical_layout";
import { Widget } from "#engine/ui/widget";
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import { isPercentStat } from "../../../client/ui/items/item_stats";
import { EffectChangeNumber } from "../../../client/ui/numbers/effect_change_number";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { HeroFigures } from "./hero_figures";

/**
 * These ids are at once label names in the layout and keys of the figures. A stat listed here is
 * kept out of the further ones, so it is not shown twice.
 */
const MAIN_STATS = ["health", "damage", "ability_power"];
const UNFOLD_SIGN = "textures:ui/player_panel/icons/ico_info";
const FOLD_SIGN = "textures:ui/inventory/hero_info/ico_close_small";

/**
 * Labels are gathered once in the constructor, under the same ids as the figures, so setStats can
 * fill main and further stats in one loop.
 */
export class HeroStatsWidget extends Widget {
  readonly __btn: Button;
  private readonly __additStats: Widget;
  /** The labels of the values. */
  private readonly __ui = new Map<string, Label>();
  private readonly __stats = StatsDatabase.getAll()
    .filter(({ uid, uiVisibility }) => uiVisibility && !MAIN_STATS.includes(uid))
    .map(({ uid }) => uid);
  /**
   * Undefined until the first setStats, which is how showPower knows that there is nothing to
   * count from.
   */
  private __oldPower: number | undefined;
  private counting: EffectChangeNumber | undefined;

  constructor() {
    super();
    this.setSizePolicy(SizePolicy.Expanding, SizePolicy.Minimum);
    this.setLayout(new VerticalLayout());
    this.addChild(loadLayout("ui:team/inventory/hero_stats.json"));
    for (const id of MAIN_STATS) this.__ui.set(id, this.requireChild(id, Label));
    this.__additStats = this.requireChild("further_stats", Widget);
    for (const id of this.__stats) {
      const block = loadLayout("ui:team/inventory/further_stat.json");
      block.requireChild("name", Label).setText(new LocalizedString(`hero_${id}`));
      this.__ui.set(id, block.requireChild("value", Label));
      this.__additStats.addChild(block);
    }
    this.__btn = this.requireChild("btn", Button);
    this.__btn.onClicked.connect(() => this.toggle());
  }

  /**
   * A figure that is missing reads as 0, so a label never keeps the value of an earlier call.
   */
  setStats(figures: HeroFigures): void {
    this.showPower(Math.floor(figures.power ?? 0));
    for (const [id, label] of this.__ui) label.setText(formatFigure(id, figures[id] ?? 0));
  }

  private showPower(power: number): void {
    const old = this.__oldPower;
    // Stats are set again on many occasions; with the same power a count that is still running
    // goes on undisturbed.
    if (power === old) return;
    this.__oldPower = power;
    const label = this.requireChild("power", Label);
    const write = NumberFormatter.numberToStringWithSpace;
    // Of two counts on one label the longer would have the last word.
    this.counting?.finish();
    // The first power is written at once. Later ones count: from 1200 to 1350 the label runs
    // through the numbers between.
    if (old === undefined) label.setText(write(power));
    else {
      this.counting = new EffectChangeNumber(label, old, power, write);
      this.counting.start();
    }
  }

  private toggle(): void {
    // Read before the change: hidden now means that this tap unfolds, and the sign then offers to
    // fold.
    const unfolds = this.__additStats.isHidden();
    this.__additStats.setVisible(unfolds);
    this.requireChild("btn_icon", Image).setBitmap(unfolds ? FOLD_SIGN : UNFOLD_SIGN);
  }
}

/**
 * The order of the cases matters, as the first match wins. Main stats lose their fraction, 988.6
 * giving 988. Percentages are cut and not rounded: 0.29 * 100 is 28.999999999999996 in floating
 * point and reads 28%.
 */
export function formatFigure(id: string, value: number): string {
  if (MAIN_STATS.includes(id)) return String(Math.floor(value));
  if (id === "attack_speed" || id === "rage_outcome") return value.toFixed(1);
  if (isPercentStat(id)) return `${Math.floor(value * 100)}%`;
  // Sums of fractions come with a tail: 0.1 and 0.2 make 0.30000000000000004.
  return String(Number(value.toPrecision(12)));
}
