/*
 * Holds the data of one ability as a unit uses it in a fight. The constructor takes every field
 * from the description, and the getters hand them out unchanged. Composite abilities read the
 * charge time, rage and properties from here when they build the variables for their formulas.
 */
import type { EffectDescription } from "../../balance/effect_description";
import type { AbilityTrigger, AreaAttackType, DamageType, Target } from "../../model/enums";
import type { PropertyMap, PropertyValue } from "../../model/property_map";
import type { AbilityDescription } from "../../model/units/ability_description";
import type { AbilityVisualConfiguration } from "../../model/units/ability_visual_configuration";
import type { IAbilityPrecondition } from "../abilities/precondition/i_ability_precondition";

/** A unit's own copy of an ability's description; maps, lists and the precondition are shared. */
export class Ability {
  id: string;
  rage: number;
  /**
   * When a formula context is built, these are merged with the variables of the moment, which win
   * where names are equal.
   */
  properties: PropertyMap;
  /** Seconds of fight time. */
  chargeTime: number;
  target: Target;
  areaAttackType: AreaAttackType;
  iconResourceId: string;
  abilityClassName: string;
  damageType: DamageType | undefined;
  damageFormula: string | undefined;
  /**
   * Undefined when the description names no effects, so check before looping.
   */
  effects: EffectDescription[] | undefined;
  visuals: AbilityVisualConfiguration;
  trigger: AbilityTrigger | undefined;
  triggerProperties: Map<string, PropertyValue> | undefined;
  precondition: IAbilityPrecondition | undefined;

  /**
   * The copy is shallow. Setting chargeTime from 10 to 8 here leaves the description at 10, but a
   * change inside the properties, effects or visuals would show in the description and in every
   * other ability made from it.
   */
  constructor(description: AbilityDescription) {
    this.id = description.id;
    // Two fields change their name on the way: requiredRage becomes rage, and cooldown becomes
    // chargeTime.
    this.rage = description.requiredRage;
    this.properties = description.properties;
    this.chargeTime = description.cooldown;
    this.target = description.target;
    this.areaAttackType = description.areaAttackType;
    this.iconResourceId = description.iconResourceId;
    this.abilityClassName = description.abilityClassName;
    this.damageType = description.damageType;
    this.damageFormula = description.damageFormula;
    this.effects = description.effects;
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

  getChargeTime(): number {
    return this.chargeTime;
  }

  getIconResourceId(): string {
    return this.iconResourceId;
  }

  getProperties(): PropertyMap {
    // This is the shared map itself; treat it as read-only.
    return this.properties;
  }

  getAbilityClassName(): string {
    return this.abilityClassName;
  }

  getTarget(): Target {
    return this.target;
  }

  getDamageType(): DamageType | undefined {
    return this.damageType;
  }

  getDamageFormula(): string | undefined {
    return this.damageFormula;
  }

  getEffects(): EffectDescription[] | undefined {
    return this.effects;
  }
}
