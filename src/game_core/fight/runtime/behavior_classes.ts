/*
 * Maps the class names of behaviours to functions that build them from a description, an owner, a
 * formula context and an object id. `withValue` adapts classes that want one finished number; the
 * others read the description themselves.
 */
import { readNumber } from "../description_value";
import type { ClassTable, MakeBehavior } from "../fight_classes";
import type { Unit } from "../unit";
import { AbsorptionDamage } from "./absorption_damage";
import { Blind } from "./blind";
import { Chains } from "./chains";
import { Cocoon } from "./cocoon";
import { EffectShield } from "./effect_shield";
import type { IFightBehavior } from "./i_fight_behavior";
import { LifeSteal } from "./life_steal";
import { ReflectShield } from "./reflect_shield";
import { SpeedModifier, SpeedModifierAp } from "./speed_modifier";

/** For classes that need nothing of the description but its "value". */
function withValue(
  Class: new (owner: Unit, objectId: string, value: number) => IFightBehavior,
): MakeBehavior {
  // The formula is worked out here, once, so the behaviour keeps this number for as long as it
  // lasts.
  return (description, owner, context, objectId) =>
    new Class(owner, objectId, readNumber(description, "value", context));
}

/** The fight behaviours by the names that the catalogue gives them. */
export const BEHAVIOR_CLASSES = {
  AbsorptionDamage: (_description, owner, _context, id) => new AbsorptionDamage(owner, id),
  Blind: withValue(Blind),
  // Arguments pass through by position, so the constructor must keep the parameter order of
  // `MakeBehavior`.
  Chains: (...args) => new Chains(...args),
  Cocoon: withValue(Cocoon),
  EffectShield: (...args) => new EffectShield(...args),
  LifeSteal: withValue(LifeSteal),
  ReflectShield: withValue(ReflectShield),
  SpeedModifier: (...args) => new SpeedModifier(...args),
  SpeedModifierAp: (...args) => new SpeedModifierAp(...args),
} satisfies ClassTable<MakeBehavior>;
