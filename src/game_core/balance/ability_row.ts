// What the catalogue states of one ability.
import type { ABILITY_CLASSES } from "../fight/abilities/ability_classes";
import type { IAbilityPrecondition } from "../fight/abilities/precondition/i_ability_precondition";
import type { DamageType, EffectTarget, Target } from "../model/enums";
import type { Look } from "../visuals/look";
import type { EffectId } from "./effects";

export interface AbilityRow {
  /** Asset id. */
  icon: string;
  /** Seconds of fight time. */
  cooldown: number;
  rage: number;
  target: Target;
  /** Absent where nothing is damaged. */
  damageType?: DamageType;
  /** Strikes its targets one after another instead of all at once. */
  oneByOne?: true;
  class: AbilityClassName;
  /** Damage or healing of one target. */
  formula?: string;
  effects?: readonly EffectId[];
  /** Whom the effects land on, where that is not what they say themselves. */
  effectsOn?: EffectTarget;
  /** Numbers "n1" to "n6" that the formula and the effects name, and settings of the class. */
  properties?: Look;
  /** The id when absent. */
  nameKey?: string;
  /** The name key and "_description" when absent; null: the ability is described nowhere. */
  descriptionKey?: string | null;
  /** Fires once by itself, `delay` seconds after the unit entered the fight. */
  timer?: { delay: number; disable_autoattacks: boolean };
  precondition?: new () => IAbilityPrecondition;
  /** Absent for an ability that only offers others. */
  look?: AbilityLook;
}

export interface AbilityLook {
  /** The caster. */
  unit: { template: AbilityTemplate } & Look;
  projectiles?: Look;
  /** On whoever is hit. */
  target?: Look;
  muzzle?: Look;
  flare?: Look;
}

/** "MultipleCasting" is no class of the fight: it offers the abilities under "uids". */
export type AbilityClassName = keyof typeof ABILITY_CLASSES | "MultipleCasting";

/** Animations of a whole cast, as the presentation builds them. */
export type AbilityTemplate =
  | "area"
  | "area_melee"
  | "area_solvane"
  | "attack"
  | "attack_bombardment"
  | "attack_flamethrower"
  | "attack_melee"
  | "attack_orveil"
  | "attack_ranged"
  | "attack_ranged_aim"
  | "attack_thunderbolt"
  | "empty"
  | "use";
