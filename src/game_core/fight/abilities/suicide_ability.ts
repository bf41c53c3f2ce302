/*
 * Plays the attack and the visuals, kills the caster, then deals the ability's damage to the
 * targets. Everything needed from the living caster is queued first, because its death takes it
 * out of its party.
 */
import type { VisualMap } from "../../model/units/visual_map";
import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import { buildAbilityContext } from "../composite/composite_ability";
import type { IAbility } from "../composite/i_ability";
import type { Unit } from "../unit";
import { DamageAbilityActionImpl } from "./damage_ability_action_impl";
import { SuicideAbilityActionImpl } from "./suicide_ability_action_impl";

/** The caster blows itself up; its targets are hurt after its death. Silence does not stop it. */
export class SuicideAbility implements IAbility {
  private readonly suicideAction = new SuicideAbilityActionImpl();
  private readonly damageTargetAction = new DamageAbilityActionImpl();

  use(ability: Ability, caster: Unit, targets: Unit[], calc: Calculator): void {
    const context = buildAbilityContext(ability, caster, targets, calc);
    // Without a target there is no attack command and no wait, but the caster still dies.
    if (targets[0]) {
      caster.sendCommandAboutAttack(calc.cmd, { target_id: targets[0].objectId });
      calc.cmd.wait(caster.objectId, "deal_damage");
    }
    // Queued before the "on_death" command, so the effects are played ahead of it.
    for (const target of targets) playVisual(calc, target, ability.visuals.target);
    playVisual(calc, caster, ability.visuals.unit);
    this.suicideAction.perform(caster, targets, ability, context, calc);
    // Works with a dead caster, since the damage action checks only the targets for a party. A
    // caster among its own targets is therefore skipped.
    this.damageTargetAction.perform(caster, targets, ability, context, calc);
  }
}

/** Records without a type are played by the ability's own animation. */
function playVisual(calc: Calculator, unit: Unit, visual: VisualMap | undefined): void {
  if (!visual) return;
  const type = visual.get("type");
  if (type === "particle") calc.cmd.push(unit.objectId, "particle_effect", visual);
  else if (type === "spritesheet") calc.cmd.push(unit.objectId, "spritesheet_effect", visual);
}
