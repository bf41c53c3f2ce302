/*
 * Holds the caster inactive from `init` to `remove`, and uses the ending of the effect itself as
 * the trigger for the shot.
 */
import { Effect } from "./effect";

/** The caster aims while it lasts, then fires an ability at a random enemy; a stun or silence costs it the shot. */
export class AimTrigger extends Effect {
  override init(): void {
    const { caster, calculator } = this;
    caster.setActive(false, this);
    const anim_set_id = `heroes/AnimationController_${this.calcText("aim_anim_set_id")}.json`;
    calculator.cmd.push(caster.objectId, "change_anim_controller", { anim_set_id });
    calculator.cmd.push(caster.objectId, "play_animation", { anim_id: "on_aim_in" });
    calculator.cmd.wait(caster.objectId, "animation_played");
  }

  override remove(): void {
    const { caster, calculator } = this;
    // Comes before the early returns, so that a caster who may not shoot is released as well.
    caster.setActive(true, this);
    if (!caster.isInParty()) return;
    // No shot follows here, so the caster gets its usual animation set back at once.
    if (!caster.canCast(calculator)) {
      const anim_set_id = caster.mob?.getAnimationSetId() ?? "";
      calculator.cmd.push(caster.objectId, "change_anim_controller", { anim_set_id });
      return;
    }
    const enemies = calculator.field.getEnemyParty(caster.getPartyId());
    const target = enemies && calculator.getRandomUnit(enemies.id);
    const position = calculator.scale.get_position();
    const abilityId = this.calcText("run_ability_on_remove");
    // With no enemy to pick, the ability is still used, with an empty target list.
    caster.useAbility(calculator, target ? [target] : [], position, abilityId);
  }
}
