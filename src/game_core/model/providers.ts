// The lookups through which fight, rules and screens reach the catalogue. The databases and the
// player's item collection implement them; an id that is not held gives nothing.
import type { Arc } from "../campaign/arc";
import type { Dialog } from "../campaign/dialog";
import type { Mission } from "../campaign/mission";
import type { Point } from "../campaign/point";
import type { Ability } from "../fight/composite/ability";
import type { ConsumableDescription } from "./items/consumable_description";
import type { Item } from "./items/item";
import type { AbilityDescription } from "./units/ability_description";
import type { Hero } from "./units/hero";
import type { Mob } from "./units/mob";
import type { SkillDescription } from "./units/skill_description";

export interface IAbilityProvider {
  /** A new fight ability at every call. */
  getAbility(id: string): Ability | undefined;
  getAbilityDescription(id: string): AbilityDescription | undefined;
}

export interface IConsumableProvider {
  getConsumable(id: string): ConsumableDescription | undefined;
}

export interface IDialogProvider {
  getDialog(id: string): Dialog | undefined;
}

export interface IHeroProvider {
  getHero(id: string): Hero | undefined;
}

export interface IItemProvider {
  getItem(id: number): Item | undefined;
}

export interface IMobProvider {
  getMob(id: string): Mob | undefined;
}

export interface ISkillProvider {
  /** Skills have no levels: the second argument is not looked at. */
  getSkill(id: string, level?: number): SkillDescription | undefined;
}

export interface IArcProvider {
  getArc(id: string): Arc | undefined;
  getArcs(): Arc[];
}

export interface IPointsProvider {
  getPoints(arcUid: string): Point[];
  getParticularPoint(arcUid: string, pointUid: string): Point | undefined;
}

export interface IMissionsProvider {
  getMission(uid: string): Mission | undefined;
}
