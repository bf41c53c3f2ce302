import type { Calculator } from "../calculator";
import { FightObject } from "../fight_object";
import type { Unit } from "../unit";
import type { IFightBehavior } from "./i_fight_behavior";

/** A behaviour of one unit that takes no part in anything yet. */
export abstract class FightBehavior extends FightObject implements IFightBehavior {
  readonly owner: Unit;

  constructor(owner: Unit, objectId: string) {
    super(objectId);
    this.owner = owner;
  }

  init(_calc: Calculator): void {}

  destroy(_calc: Calculator): void {}

  onTick(_calc: Calculator, _dt: number): void {}

  onAttack(_calc: Calculator, _attacker: Unit, _target: Unit): void {}

  onDealDamage(
    _calc: Calculator,
    _attacker: Unit | undefined,
    _target: Unit,
    _damage: number,
  ): void {}

  onDamageReceived(
    calc: Calculator,
    unit: Unit,
    _attacker: Unit | undefined,
    damage: number,
    isAbility: boolean,
  ): number | undefined {
    // What was dodged, or taken by another behaviour, hurts nobody any more.
    if (unit !== this.owner || damage <= 0) return undefined;
    return this.onOwnerHurt(calc, damage, isAbility);
  }

  /** The part of `onDamageReceived` that most behaviours need. */
  protected onOwnerHurt(
    _calc: Calculator,
    _damage: number,
    _isAbility: boolean,
  ): number | undefined {
    return undefined;
  }

  onDeath(_calc: Calculator, _unit: Unit): boolean {
    return true;
  }

  abstract override toString(): string;

  getOwner(): Unit {
    return this.owner;
  }
}
