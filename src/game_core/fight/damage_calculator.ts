// The fight's damage arithmetic. Tutorials and scripts may replace the auto-attack rule for a while;
// the replacement ends with its fight at the latest.
import { StatsDatabase } from "../model/databases/stats_database";
import type { Random } from "../random";
import type { Unit } from "./unit";

export interface DamageValue {
  /** Outgoing: before the target's own factor. */
  value: number;
  /** 2 for a critical hit, else 1. */
  criticalModifier: number;
  /** The spread that was drawn. */
  randomModifier: number;
  /** The target's factor at that moment, for the statistics. */
  incomeDamageModifier: number;
}

export interface DamageRule {
  calculateDamage(attacker: Unit, target: Unit, random: Random): DamageValue;
}

const CRITICAL_FACTOR = 2;
/** Auto-attacks vary between 95 and 105 per cent. */
const LOWEST_SPREAD = 0.95;
const SPREAD_RANGE = 0.1;

export class DamageCalculator {
  private static instance: DamageRule | undefined;

  /** Given nothing, returns to the default rule. */
  static setImplementation(rule: DamageRule | null | undefined): void {
    DamageCalculator.instance = rule ?? undefined;
  }

  static calculateDamage(attacker: Unit, target: Unit, random: Random): DamageValue {
    return (
      DamageCalculator.instance?.calculateDamage(attacker, target, random) ??
      DamageCalculator.calculateDamageDefaultImpl(attacker, target, random)
    );
  }

  static calculateDamageDefaultImpl(attacker: Unit, target: Unit, random: Random): DamageValue {
    const isCritical = random() < attacker.getStat(StatsDatabase.StatCritical);
    const criticalModifier = isCritical ? CRITICAL_FACTOR : 1;
    const randomModifier = LOWEST_SPREAD + SPREAD_RANGE * random();
    const value = Math.floor(
      attacker.getStat(StatsDatabase.StatAttack) *
        attacker.getStat(StatsDatabase.StatAttackSpeed) *
        randomModifier *
        criticalModifier *
        DamageCalculator.calculateSpeciesDamageModifier(attacker, target),
    );
    return {
      value: Math.max(value, 0),
      criticalModifier,
      randomModifier,
      incomeDamageModifier: target.getStat(StatsDatabase.StatIncomeDamageModifier),
    };
  }

  /** What the target takes of an outgoing amount: whole, and never a gain. */
  static calculateIncomeDamage(target: Unit, value: number): number {
    const factor = target.getStat(StatsDatabase.StatIncomeDamageModifier);
    return Math.max(Math.floor(value * factor), 0);
  }

  /** Never critical and without spread; not always whole. */
  static calculateAbilityDamage(caster: Unit, target: Unit, damage: number): number {
    const outgoing = Math.max(damage - caster.getAbilityDamageDebuff(), 0);
    return (
      DamageCalculator.calculateIncomeDamage(target, outgoing) *
      DamageCalculator.calculateSpeciesDamageModifier(caster, target)
    );
  }

  /** Heroes have no species, so only mobs are hurt more. */
  static calculateSpeciesDamageModifier(attacker: Unit, target: Unit): number {
    const species = target.mob?.species;
    return species ? 1 + attacker.getStat(`dam_${species.name.toLowerCase()}`) : 1;
  }
}
