import type { Calculator } from "../calculator";
import type { FightObject } from "../fight_object";
import type { Unit } from "../unit";

/** An object that takes part in the fight's events: shields, chains, skills, timed abilities. */
export interface IFightBehavior extends FightObject {
  /** Before it joins the calculator's list. */
  init(calc: Calculator): void;
  /** Before it leaves the list. */
  destroy(calc: Calculator): void;
  /** `dt` is frame time in seconds, not the active-time line's advance. */
  onTick(calc: Calculator, dt: number): void;
  /** An auto-attack hit and is about to hurt the target. */
  onAttack(calc: Calculator, attacker: Unit, target: Unit): void;
  onDealDamage(calc: Calculator, attacker: Unit | undefined, target: Unit, damage: number): void;
  /** A number replaces the damage for the behaviours after this one and for the unit. */
  onDamageReceived(
    calc: Calculator,
    unit: Unit,
    attacker: Unit | undefined,
    damage: number,
    isAbility: boolean,
  ): number | undefined;
  /** Some unit died; false ends the behaviour. */
  onDeath(calc: Calculator, unit: Unit): boolean;
  /** A fixed kind tag such as "[shield]", by which behaviours are found. */
  toString(): string;
  getOwner(): Unit | undefined;
}
