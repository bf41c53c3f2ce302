/*
 * Copies the fields of an ability description into a flat object with read-only fields. The
 * constructor does all the work, and the getters return the fields unchanged. Nothing here changes
 * during a fight, so running state such as a cooldown's progress has to be kept elsewhere.
 */
import type { EffectDescription } from "../balance/effect_description";
import type { AbilityDescription } from "../model/ability_description";
import type { AbilityVisualConfiguration } from "../model/ability_visual_configuration";
import type { AbilityTrigger, AreaAttackType, DamageType, Target } from "../model/enums";
import type { PropertyMap, PropertyValue } from "../model/property_map";
import type { IAbilityPrecondition } from "./abilities/precondition/i_ability_precondition";

/**
 * A unit's own copy of an ability description. Property map, effects, visuals and precondition are
 * the description's and never changed by a fight.
 */
export class Ability {
  readonly id: string;
  /** Cost, from the party's pool. */
  readonly rage: number;
  /**
   * The same object as in the description: a write to it would reach each ability made from that
   * description.
   */
  readonly properties: PropertyMap;
  /** Cooldown in seconds of fight time. */
  readonly chargeTime: number;
  readonly target: Target;
  readonly areaAttackType: AreaAttackType;
  readonly iconResourceId: string;
  readonly abilityClassName: string;
  readonly damageType: DamageType | undefined;
  /**
   * Kept as a string and evaluated at each use; undefined when the ability has no formula.
   */
  readonly damageFormula: string | undefined;
  /**
   * Never undefined here, unlike in the description, so it can be looped over without a check.
   */
  readonly effects: readonly EffectDescription[];
  readonly visuals: AbilityVisualConfiguration;
  readonly trigger: AbilityTrigger | undefined;
  readonly triggerProperties: ReadonlyMap<string, PropertyValue> | undefined;
  /** Gate of the enemy team's AI. */
  readonly precondition: IAbilityPrecondition | undefined;

  /**
   * Two names change on the way: requiredRage becomes rage and cooldown becomes chargeTime. The
   * other fields keep theirs.
   */
  constructor(description: AbilityDescription) {
    this.id = description.id;
    this.rage = description.requiredRage;
    this.properties = description.properties;
    this.chargeTime = description.cooldown;
    this.target = description.target;
    this.areaAttackType = description.areaAttackType;
    this.iconResourceId = description.iconResourceId;
    this.abilityClassName = description.abilityClassName;
    this.damageType = description.damageType;
    this.damageFormula = description.damageFormula;
    // Only a missing list gets a new empty array; an existing one is shared with the description.
    this.effects = description.effects ?? [];
    this.visuals = description.visuals;
    this.trigger = description.trigger;
    this.triggerProperties = description.triggerProperties;
    this.precondition = description.precondition;
  }

  getId(): string {
    return this.id;
  }

  getRage(): number {
    return this.rage;
  }

  getIconResourceId(): string {
    return this.iconResourceId;
  }

  getAbilityClassName(): string {
    return this.abilityClassName;
  }

  getProperties(): PropertyMap {
    return this.properties;
  }

  getTarget(): Target {
    return this.target;
  }
}
