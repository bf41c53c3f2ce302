// How an effect enters and leaves a fight, and what the presentation is told of it.
import { EffectRecastBehavior } from "../model/enums";
import type { Calculator } from "./calculator";
import { Dictionary } from "./dictionary";
import type { Effect } from "./effects/effect";
import { PlayerObjectID } from "./fight_constants";
import { convertAbilityTargets } from "./player_utils";

type ShownEffect = Pick<Effect, "objectId" | "description" | "caster" | "targets">;

export function addEffect(calc: Calculator, effect: Effect): void {
  if (!isTaken(calc, effect)) return;
  // Over a copy: a fight's script may take the target off the field.
  for (const target of [...effect.targets]) calc.fightAI.onEffectUsed(calc, effect, target);
  showEffect(calc, effect);
}

/** What the presentation is told of an effect, or of a behaviour that looks like one. */
export function showEffect(
  calc: Calculator,
  { objectId, description, caster, targets }: ShownEffect,
): void {
  const visuals = description.properties.get("visuals");
  calc.cmd.push(PlayerObjectID, "add_effect", { object_id: objectId });
  calc.cmd.push(objectId, "apply", {
    effect_id: description.id,
    caster_id: caster.objectId,
    ...(visuals instanceof Dictionary && { visuals }),
    targets: convertAbilityTargets(targets),
  });
}

export function hideEffect(calc: Calculator, objectId: string): void {
  calc.cmd.push(objectId, "remove");
  calc.cmd.push(PlayerObjectID, "delete_object", { object_id: objectId });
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

/** The commands of the effect's own end come between the two of `hideEffect`. */
export function removeEffect(calc: Calculator, effect: Effect): void {
  if (!calc.effectsManager.effects.includes(effect)) return;
  calc.cmd.push(effect.objectId, "remove");
  calc.effectsManager.removeEffect(effect);
  calc.cmd.push(PlayerObjectID, "delete_object", { object_id: effect.objectId });
}
