// The effect catalogue as the fight and the ability catalogue look it up.
import { EffectTarget } from "../model/enums";
import { EffectBuilder } from "./effect_builder";
import type { EffectDescription } from "./effect_description";
import { EFFECTS, type EffectId, type EffectRow } from "./effects";

export class EffectsCreation {
  private static effectsDatabase: ReadonlyMap<string, EffectDescription> | undefined;

  /** The one shared description of that id. The first call builds them all. */
  static getEffect(id: EffectId): EffectDescription;
  static getEffect(id: string): EffectDescription | undefined;
  static getEffect(id: string): EffectDescription | undefined {
    EffectsCreation.effectsDatabase ??= new Map(
      Object.entries(EFFECTS).map(([key, row]) => [key, describeEffect(key, row)]),
    );
    return EffectsCreation.effectsDatabase.get(id);
  }
}

export function describeEffect(id: string, row: EffectRow): EffectDescription {
  const { class: className, on, recast, persistent, visuals, ...params } = row;
  const effect = EffectBuilder.withClass(className)
    .id(id)
    .on(on ?? EffectTarget.Target)
    .params(params);
  if (recast) effect.recast(recast);
  if (persistent) effect.persistent();
  if (visuals) effect.visuals(visuals);
  return effect.build();
}
