// Changes how fast its owner attacks and moves.
import type { EffectDescription } from "../../balance/effect_description";
import { StatsDatabase } from "../../model/databases/stats_database";
import { ModifierType } from "../../model/units/modifier";
import type { Calculator } from "../calculator";
import type { FormulaContext } from "../composite/formula_context";
import { readNumber, scaleForUnit } from "../description_value";
import { hideEffect, showEffect } from "../effect_admission";
import type { Unit } from "../unit";
import { UnitModifiers } from "../unit_modifiers";
import { FightBehavior } from "./fight_behavior";

/** Slowed to a standstill a unit would never end the animation that playback waits for. */
const MIN_ANIMATION_SPEED = 0.1;

/**
 * Adds one modifier for attack speed and one for animation speed at `init` and drops both in
 * `destroy`. Subclasses replace `attackChange` alone; the animation part still comes from
 * `value_anim`. After either change `sendSpeed` reports the resulting stat, so other modifiers on
 * the unit are counted in.
 */
export class SpeedModifier extends FightBehavior {
  private readonly modifiers = new UnitModifiers();

  constructor(
    readonly description: EffectDescription,
    owner: Unit,
    readonly context: FormulaContext,
    objectId: string,
  ) {
    super(owner, objectId);
  }

  override init(calc: Calculator): void {
    const { owner, objectId, description } = this;
    if (owner.isDead()) return;
    const { type, value } = this.attackChange(calc);
    this.modifiers.add(owner, type, StatsDatabase.StatAttackSpeedSpeedup, value);
    this.modifiers.add(owner, type, StatsDatabase.StatAnimationSpeed, this.read("value_anim"));
    this.sendSpeed(calc);
    // The speeds change either way; only the display depends on `visuals`.
    if (!description.properties.exists("visuals")) return;
    showEffect(calc, { objectId, description, caster: owner, targets: [owner] });
  }

  protected attackChange(_calc: Calculator): { type: ModifierType; value: number } {
    // Only a literal `true` speeds up; a missing `positive` slows down. The sign lies in the type,
    // not in the number: a `value` of 0.3 is an increase or a decrease by 0.3.
    const isFaster = this.description.properties.get("positive") === true;
    const type = isFaster ? ModifierType.Increase : ModifierType.Decrease;
    return { type, value: this.read("value") };
  }

  protected read(key: string): number {
    return readNumber(this.description, key, this.context);
  }

  override destroy(calc: Calculator): void {
    if (this.owner.isDead()) return;
    // Has to precede `sendSpeed`, which would otherwise report the speed that is just ending.
    this.modifiers.removeAll();
    calc.scale.resumePace(this.owner);
    this.sendSpeed(calc);
    hideEffect(calc, this.objectId);
  }

  private sendSpeed(calc: Calculator): void {
    const speed = this.owner.getStat(StatsDatabase.StatAnimationSpeed);
    // Limits only what is sent: a stat of 0.04 goes out as 0.1 and itself stays as it is.
    calc.cmd.push(this.owner.objectId, "set_animation_speed", {
      speed: Math.max(speed, MIN_ANIMATION_SPEED),
    });
  }

  toString(): string {
    return "[effect SpeedModifier]";
  }
}

/** The stronger its owner's abilities for its level, the less it is sped up. */
export class SpeedModifierAp extends SpeedModifier {
  /**
   * Ignores `positive` and `value`: the change is an increase by what the scaled number leaves of
   * 1, so 0.3 gives 0.7 and 1 gives nothing.
   */
  protected override attackChange(calc: Calculator): { type: ModifierType; value: number } {
    const slowness = scaleForUnit(calc, this.owner, {
      apMin: this.read("ap_min"),
      apMax: this.read("ap_max"),
      min: this.read("x_min"),
      max: this.read("x_max"),
    });
    return { type: ModifierType.Increase, value: 1 - slowness };
  }

  override toString(): string {
    return "[effect SpeedModifierAp]";
  }
}
