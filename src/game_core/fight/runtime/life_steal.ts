/*
 * Listens to damage dealt by anyone and heals its owner when the owner was the attacker.
 */
import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";

/** Heals its owner by a share of the damage that it deals. */
export class LifeSteal extends FightBehavior {
  constructor(
    owner: Unit,
    objectId: string,
    readonly value: number,
  ) {
    super(owner, objectId);
  }

  override onDealDamage(
    calc: Calculator,
    attacker: Unit | undefined,
    _target: Unit,
    damage: number,
  ): void {
    if (attacker !== this.owner) return;
    // Rounded down, so small hits may heal nothing: 7 damage at 0.2 gives 1, while 4 gives 0.
    calc.healUnits([this.owner], Math.floor(damage * this.value));
  }

  override onDeath(_calc: Calculator, unit: Unit): boolean {
    return unit !== this.owner;
  }

  toString(): string {
    return "[lifeSteal]";
  }
}
