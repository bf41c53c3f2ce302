/*
 * Turns its owner inactive and takes every hit on it until removal, when the shell health that is
 * left decides the outcome. `init` swaps the look and shows the bar, `onOwnerHurt` drains
 * `cocoonHealth`, and `destroy` reads it to hatch or kill.
 */
import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";
import { SHIELD_BAR } from "./shield";

/** Shuts its owner in: whole again if the shell holds for its time, dead if it breaks. */
export class Cocoon extends FightBehavior {
  private readonly cocoonHealthMax: number;
  private cocoonHealth: number;

  constructor(owner: Unit, objectId: string, healthShare: number) {
    super(owner, objectId);
    // Fixed at creation: a maximum of 200 and a share of 0.25 give a shell of 50, whatever happens
    // to the owner's maximum later.
    this.cocoonHealthMax = owner.getMaxHealth() * healthShare;
    this.cocoonHealth = this.cocoonHealthMax;
  }

  override init(calc: Calculator): void {
    this.owner.setActive(false, this);
    const id = this.owner.objectId;
    calc.cmd.push(id, "change_anim_controller", {
      anim_set_id: "heroes/AnimationController_special_alien_fly_cocoon.json",
    });
    calc.cmd.push(id, "change_weapon_visibility", { visible: false });
    calc.cmd.push(id, "on_shield_appeared", { value: this.cocoonHealth, ...SHIELD_BAR });
  }

  protected override onOwnerHurt(calc: Calculator, damage: number): number {
    const { owner } = this;
    owner.earnIncomeRage(calc, damage);
    // The floor makes the exact test for 0 below work: 50 left and a hit of 80 give 0, and the
    // surplus 30 is lost.
    this.cocoonHealth = Math.max(this.cocoonHealth - damage, 0);
    calc.cmd.push(owner.objectId, "on_shield_damage", {
      health_value: this.cocoonHealth / this.cocoonHealthMax,
      damage,
    });
    if (this.cocoonHealth === 0) {
      calc.scale.removeEvents(this);
      calc.removeBehavior(this);
    }
    return 0;
  }

  override destroy(calc: Calculator): void {
    const { owner } = this;
    if (owner.isDead()) return;
    calc.cmd.push(owner.objectId, "on_shield_destroyed");
    if (this.cocoonHealth > 0) this.hatch(calc);
    else {
      const args = { instant_death: true, duration: 0.7, delay: 4 };
      calc.cmd.push(owner.objectId, "on_death", args);
      // Hits on the shell returned 0 and left the owner's health alone, so its death has to be
      // declared here.
      calc.onUnitDeath(owner);
    }
  }

  private hatch(calc: Calculator): void {
    const { owner } = this;
    owner.setActive(true, this);
    if (!owner.mob) return;
    const anim_set_id = owner.mob.getAnimationSetId() ?? "";
    calc.cmd.push(owner.objectId, "change_anim_controller", { anim_set_id });
    calc.cmd.push(owner.objectId, "change_weapon_visibility", { visible: true });
    // Heals just what is missing: 120 of 200 gets 80.
    calc.healUnits([owner], owner.getMaxHealth() - owner.health);
  }

  toString(): string {
    return "[cocoon]";
  }
}
