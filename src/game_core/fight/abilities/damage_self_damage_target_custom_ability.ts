/*
 * Runs two damage actions in a row over one shared context, each after its own attack command and
 * a wait for "deal_damage", so the presentation shows two separate blows.
 */
import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import { buildAbilityContext } from "../composite/composite_ability";
import type { IAbility } from "../composite/i_ability";
import type { Unit } from "../unit";
import { DamageAbilityActionImpl } from "./damage_ability_action_impl";
import { DamageSelfAbilityActionImpl } from "./damage_self_ability_action_impl";

/** Strikes itself first and, if it lives through that, its targets. Silence does not stop it. */
export class DamageSelfDamageTargetCustomAbility implements IAbility {
  private readonly damageSelfAction = new DamageSelfAbilityActionImpl();
  private readonly damageTargetAction = new DamageAbilityActionImpl();

  use(ability: Ability, caster: Unit, targets: Unit[], calc: Calculator): void {
    const context = buildAbilityContext(ability, caster, targets, calc);
    // The first blow is aimed at the caster's own object.
    caster.sendCommandAboutAttack(calc.cmd, { target_id: caster.objectId, anim_id: "on_ability" });
    calc.cmd.wait(caster.objectId, "deal_damage");
    this.damageSelfAction.perform(caster, targets, ability, context, calc);
    // Must come after the self damage: a caster killed by it has lost its party and strikes
    // nobody. Without a first target the ability ends here too, with the cost already paid.
    if (!caster.isInParty() || !targets[0]) return;
    caster.sendCommandAboutAttack(calc.cmd, { target_id: targets[0].objectId });
    calc.cmd.wait(caster.objectId, "deal_damage");
    this.damageTargetAction.perform(caster, targets, ability, context, calc);
  }
}
