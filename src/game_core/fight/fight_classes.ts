// The classes that the balance names by text. Each family's folder keeps its own table; the
// calculator factory puts them together and hands them to every calculator.
import type { EffectDescription } from "../balance/effect_description";
import type { SkillDescription } from "../model/units/skill_description";
import type { FormulaContext } from "./composite/formula_context";
import type { IAbility } from "./composite/i_ability";
import type { IConsumable } from "./composite/i_consumable";
import type { Effect } from "./effects/effect";
import type { IFightBehavior } from "./runtime/i_fight_behavior";
import type { Unit } from "./unit";

export type ClassTable<Make> = { readonly [className: string]: Make | undefined };

export type MakeAbility = () => IAbility;
export type MakeEffect = () => Effect;
export type MakeBehavior = (
  description: EffectDescription,
  owner: Unit,
  context: FormulaContext,
  objectId: string,
) => IFightBehavior;
export type MakeSkill = (
  description: SkillDescription,
  owner: Unit,
  objectId: string,
) => IFightBehavior;
export type MakeConsumable = () => IConsumable;

export interface FightClasses {
  readonly abilities: ClassTable<MakeAbility>;
  readonly effects: ClassTable<MakeEffect>;
  readonly behaviors: ClassTable<MakeBehavior>;
  readonly skills: ClassTable<MakeSkill>;
  readonly consumables: ClassTable<MakeConsumable>;
}

/** The entry of that name; a name that the table lacks is an error in the balance. */
export function classNamed<Make>(table: ClassTable<Make>, className: string, family: string): Make {
  const make = Object.hasOwn(table, className) ? table[className] : undefined;
  if (!make) throw new Error(`No ${family} class "${className}": add it to the fight's table`);
  return make;
}
