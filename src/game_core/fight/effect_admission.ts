// How an effect enters and leaves a fight, and what the presentation is told of it.
import { EffectRecastBehavior } from "../model/enums";
import type { Calculator } from "./calculator";
import { Dictionary } from "./dictionary";
import type { Effect } from "./effects/effect";
import { PlayerObjectID } from "./fight_constants";
import { convertAbilityTargets } from "./player_utils";

export function addEffect(calc: Calculator, effect: Effect): void {
  if (!isTaken(calc, effect)) return;
  // Over a copy: a fight's script may take the target off the field.
  for (const target of [...effect.targets]) calc.fightAI.onEffectUsed(calc, effect, target);
  const { id, properties } = effect.description;
  const visuals = properties.get("visuals");
  calc.cmd.push(PlayerObjectID, "add_effect", { object_id: effect.objectId });
  calc.cmd.push(effect.objectId, "apply", {
    effect_id: id,
    caster_id: effect.caster.objectId,
    ...(visuals instanceof Dictionary && { visuals }),
    targets: convertAbilityTargets(effect.targets),
  });
}

function isTaken({ effectsManager }: Calculator, effect: Effect): boolean {
  if (!effectsManager.containsEffect(effect)) return effectsManager.addEffect(effect);
  switch (effect.description.recast) {
    case EffectRecastBehavior.Add:
      return effectsManager.addEffect(effect);
    case EffectRecastBehavior.Replace:
      return effectsManager.replaceEffect(effect);
    case EffectRecastBehavior.Extend:
      return effectsManager.prolongEffect(effect);
    default:
      return false;
  }
}

export function removeEffect(calc: Calculator, effect: Effect): void {
  if (!calc.effectsManager.effects.includes(effect)) return;
  calc.cmd.push(effect.objectId, "remove");
  calc.effectsManager.removeEffect(effect);
  calc.cmd.push(PlayerObjectID, "delete_object", { object_id: effect.objectId });
}
