import type { Calculator } from "../calculator";
import { hideEffect } from "../effect_admission";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";
import { endOthersOfParty, shareDamage } from "./share_damage";

/** The part of the collected damage that each enemy gets back. */
const BURST_DIVISOR = 3;

/** Holds back a share of the damage to its owner and throws it at all enemies when it ends. */
export class ReflectShield extends FightBehavior {
  private totalReflectedDamage = 0;

  constructor(
    owner: Unit,
    objectId: string,
    readonly reflectCoeff: number,
  ) {
    super(owner, objectId);
  }

  override init(calc: Calculator): void {
    endOthersOfParty(calc, this.toString(), this.owner);
  }

  protected override onOwnerHurt(_calc: Calculator, damage: number): number {
    const reflected = Math.max(0, Math.floor(damage * this.reflectCoeff));
    this.totalReflectedDamage += reflected;
    return Math.max(0, damage - reflected);
  }

  override destroy(calc: Calculator): void {
    const { owner } = this;
    if (!owner.isDead()) {
      const burst = Math.floor(this.totalReflectedDamage / BURST_DIVISOR);
      for (const enemy of calc.field.listEnemiesOf(owner)) shareDamage(calc, owner, enemy, burst);
    }
    hideEffect(calc, this.objectId);
  }

  override onDeath(calc: Calculator, unit: Unit): boolean {
    if (unit !== this.owner) return true;
    calc.scale.removeEvents(this);
    return false;
  }

  toString(): string {
    return "[reflectShield]";
  }
}
