/*
 * Rolls for a dodge, works out the damage if the blow lands, and queues the attack command before
 * the target takes the hit. Effects hear of the attack before the damage is calculated, behaviours
 * after it.
 */
import { StatsDatabase } from "../model/databases/stats_database";
import type { Calculator } from "./calculator";
import { DamageCalculator } from "./damage_calculator";
import type { Unit } from "./unit";

/** One auto-attack: dodge, damage, the attacker's rage, then the commands and the hit. */
export class AttackAction {
  constructor(
    private readonly unit: Unit,
    private readonly target: Unit,
  ) {}

  execute(calc: Calculator): void {
    const { unit, target } = this;
    calc.logger?.log(`[${calc.scale.get_position()}] ${unit} attacks ${target}`);
    // With a dodge stat of 0.2 a roll of 0.19 dodges and a roll of 0.2 is hit.
    const dodged = calc.random() < target.getStat(StatsDatabase.StatDodge);
    let damage = 0;
    let critical = 1;
    if (dodged) {
      calc.trace?.(`[${calc.scale.get_position()}] ${target} dodged attack from ${unit}`);
    } else {
      calc.onAttack(unit, target);
      const value = DamageCalculator.calculateDamage(unit, target, calc.random);
      damage = DamageCalculator.calculateIncomeDamage(target, value.value);
      critical = value.criticalModifier;
      calc.statistics.handleDealDamage(unit, target, value);
      calc.trace?.(
        `ATTACK: crit=${critical} random=${value.randomModifier} damageMod=${value.incomeDamageModifier} damage=${damage}`,
      );
      // Cut down to hundredths: 3.457 adds 3.45 rage.
      const rage = Math.floor(100 * unit.getStat(StatsDatabase.StatRageOutcome)) / 100;
      unit.party?.addRage(rage);
      calc.onDealDamage(unit, target, damage, "Physical");
      calc.handleAttack(unit, target);
    }
    unit.sendCommandAboutAttack(calc.cmd, { target_id: target.objectId });
    // Queued before the hit, so whatever the target pushes on taking it waits for the blow to be
    // shown.
    calc.cmd.wait(unit.objectId, "deal_damage");
    if (unit.party) calc.sendRage(unit.party);
    // Also called after a dodge, with damage 0 and critical 1, so the target can react to the
    // miss.
    target.onDamageReceived(calc, {
      attacker: unit,
      damageType: "Physical",
      weaponType: unit.weaponType,
      damage,
      critical,
      ability: false,
      dodged,
    });
  }
}
