// Fills the number tokens of ability descriptions ("DAMAGE", "EFF1_TIME") for one hero.
import type { EffectDescription } from "../balance/effect_description";
import { Utils } from "../formula/utils";
import type { BalanceValues } from "../model/balance_values";
import type { AbilityDescription } from "../model/units/ability_description";
import type { HeroLevelValues } from "../model/units/hero_level_values";
import { abilityVariables } from "./ability_variables";
import { scaleByAbilityPower } from "./scale_by_ability_power";

/** Of the unit whose ability is shown, named after the stats. */
export interface DescriptionStats {
  /**
   * The field names must equal the stat ids that abilityVariables asks for, since the constructor
   * of AbilityText looks them up by id.
   */
  readonly ability_power?: number;
  readonly char_coef?: number;
  readonly avg_dmg_on_level?: number;
}

/** Effects whose value grows with the ability power. */
const SCALED_EFFECTS: ReadonlySet<string> = new Set([
  "eff_buff_speed_ap_scale",
  "eff_dodge_apScaling",
  "eff_buff_crit_apScaling",
  "eff_buff_defence_apScaling",
  "eff_buff_defence_apScaling_dorren",
  "eff_buff_ap_apScaling",
]);

/** Effects so small that two decimals are shown. */
const FINE_EFFECTS: ReadonlySet<string> = new Set(["eff_buff_speed", "eff_buff_speed_ap_scale"]);

export class DescriptionConverter {
  constructor(private readonly heroesValues: HeroLevelValues) {}

  convertAbilityDescription(
    levelId: number,
    stats: DescriptionStats,
    ability: AbilityDescription,
    template: string,
    balanceValues: BalanceValues,
  ): string {
    const reference = this.heroesValues.getAbilityPower(levelId);
    const text = new AbilityText(template, ability, stats, reference, balanceValues);
    text.fill();
    return text.text;
  }
}

/**
 * One template being filled. Some tokens begin like others ("EFF1_VALUE" and "EFF1_VALUE2"), so the
 * order of the replacements is part of the result.
 */
class AbilityText {
  /**
   * A value may be text that is itself a formula, as dot_formula is. The map changes during fill,
   * so the same formula can give another result later.
   */
  private readonly variables: Map<string, number | string>;

  constructor(
    public text: string,
    private readonly ability: AbilityDescription,
    private readonly stats: DescriptionStats,
    private readonly referencePower: number,
    balanceValues: BalanceValues,
  ) {
    // Both effect counts start at 0, so that the first damage is the one without effects. With
    // max_health and attack at 1, a formula that multiplies by them yields the bare share: "0.2 *
    // max_health" gives 0.2.
    const own = new Map<string, unknown>([
      ...abilityVariables(ability.cooldown, ability.requiredRage, (id) => stats[id], balanceValues),
      ["effects", 0],
      ["effects_stun", 0],
      ["max_health", 1],
      ["attack", 1],
    ]);
    this.variables = Utils.merge(own, ability.properties.getMap());
  }

  fill(): void {
    // Taken before fillHeroTokens raises the effect counts, which would otherwise be part of the
    // base damage.
    const damage = this.damage();
    if (this.text.includes("EFF")) {
      this.ability.effects?.forEach((effect, index) => {
        this.fillEffect(effect, `EFF${index + 1}`);
      });
    }
    // Here DAMAGE includes the damage over time: 100 + 1000 * 0.05 shows as 150. This uses up the
    // token, so the plain replacement at the end finds nothing.
    if (this.ability.id === "abl_hero_marit_base") {
      const overTime = this.evaluate(String(this.ability.properties.get("dot_formula")));
      this.replace("DAMAGE", Math.floor(overTime + damage));
    }
    if (this.text.includes("N1")) {
      this.replace("N1", Math.floor(this.inPercent("N1", this.evaluate("n1"))));
    }
    // Has to come before the plain DAMAGE, which would also match the start of "DAMAGE_1" and
    // leave a number followed by "_1".
    this.fillHeroTokens(damage);
    this.replace("DAMAGE", damage);
  }

  private fillEffect(effect: EffectDescription, token: string): void {
    const { properties } = effect;
    // A property may hold a number or the name of a variable, so it is turned into text and
    // evaluated: "n1" gives the value of n1.
    const property = (name: string) => this.evaluate(String(properties.get(name)));
    const floor = (value: number) =>
      FINE_EFFECTS.has(effect.id) ? Math.floor(value * 100) / 100 : Math.floor(value);
    const valueToken = `${token}_VALUE`;

    // The numbered tokens go first, because replacing EFF1_VALUE would also hit the start of
    // EFF1_VALUE1. The first two are not rounded, so 0.07 shows as 7.000000000000001.
    if (this.ability.id === "abl_hero_orveil_base") {
      this.replace(`${valueToken}1`, property("value_1") * 100);
      this.replace(`${valueToken}2`, property("value_2") * 100);
      this.replace(`${valueToken}3`, Math.floor(property("value_3")));
    }
    if (properties.exists("duration")) this.replace(`${token}_TIME`, property("duration"));
    if (properties.exists("value")) {
      // The value may name a variable that holds a formula.
      const formula = Utils.evaluateToString(String(properties.get("value")), this.variables);
      // This second evaluation works out what the first one found: "dot_formula" becomes
      // "ability_power * n4", which becomes 300. The percentage is applied before rounding, so
      // 0.15 shows as 15 before a sign and as 0 without one.
      this.replace(valueToken, floor(this.inPercent(valueToken, this.evaluate(formula))));
    } else if (SCALED_EFFECTS.has(effect.id)) {
      const value = this.scaledValue(property, properties.exists("x_min") ? "x" : "value");
      this.replace(valueToken, floor(this.inPercent(valueToken, value)));
    }
    // Cuts the fraction off towards zero, unlike Math.floor: -2.7 becomes -2.
    if (properties.exists("value_2")) this.replace(`${valueToken}2`, property("value_2") | 0);
  }

  /**
   * The reference is the ability power expected at the hero's level; a missing ability power
   * counts as 0.
   */
  private scaledValue(property: (name: string) => number, range: "x" | "value"): number {
    return scaleByAbilityPower(this.stats.ability_power ?? 0, this.referencePower, {
      apMin: property("ap_min"),
      apMax: property("ap_max"),
      min: property(`${range}_min`),
      max: property(`${range}_max`),
    });
  }

  /** Tokens that only one hero's ability has. */
  private fillHeroTokens(damage: number): void {
    const floored = (formula: string) => Math.floor(this.evaluate(formula));
    switch (this.ability.id) {
      // Shows what the effects add: with both counts at 1, "100 + 30 * (effects + effects_stun)"
      // gives 160, and taking off the base of 100 leaves 60.
      case "abl_hero_nimra_base":
        this.variables.set("effects", 1);
        this.variables.set("effects_stun", 1);
        this.replace("EFF1_VALUE", this.damage() - damage);
        break;
      case "abl_hero_wenna_base":
        this.replace("EFF1_VALUE", floored("n2"));
        break;
      case "abl_hero_solvane_base":
        for (const grenade of [1, 2, 3]) {
          this.replace(`DAMAGE_${grenade}`, floored(`ability_power * damage${grenade}`));
        }
        for (const effect of [1, 2]) {
          // Always multiplied by 100, whether or not a sign follows the token.
          this.replace(`EFF${effect}_VALUE`, floored(`eff${effect}_value * 100`));
          this.replace(`EFF${effect}_TIME`, floored(`eff${effect}_time`));
        }
        this.replace("VALUE_3", floored("value3"));
        break;
    }
  }

  /**
   * Reads the variables as they stand at the call; without a formula the damage is 0.
   */
  private damage(): number {
    const formula = this.ability.damageFormula;
    return formula ? Math.floor(this.evaluate(formula)) : 0;
  }

  private evaluate(formula: string): number {
    return Utils.evaluate(formula, this.variables);
  }

  /** A share is shown in per cent where the text has the sign after its token. */
  private inPercent(token: string, value: number): number {
    // Looks at the text as filled so far, so it must run before the token is replaced. One sign
    // after the token scales all its occurrences.
    return this.text.includes(`${token}%`) ? value * 100 : value;
  }

  private replace(token: string, value: number): void {
    this.text = this.text.replaceAll(token, String(value));
  }
}
