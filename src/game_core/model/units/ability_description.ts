/*
 * Holds the data of one ability: its texts, cost, cooldown, target, damage, effects, and how it is
 * triggered. An instance starts with an id, an empty property map and empty visuals; the other
 * fields come from create() or from the setters. create() covers the rage-cast kind and leaves the
 * name, the class name, the effects and the damage formula to its caller. The accessors pass
 * values through unchanged, except setProperties, which wraps its argument.
 */
import type { EffectDescription } from "../../balance/effect_description";
import { DefaultAbilityPrecondition } from "../../fight/abilities/precondition/default_ability_precondition";
import type { IAbilityPrecondition } from "../../fight/abilities/precondition/i_ability_precondition";
import { AbilityTrigger, AreaAttackType, type DamageType, type Target } from "../enums";
import { PropertyMap, type PropertyValue } from "../property_map";
import { AbilityVisualConfiguration } from "./ability_visual_configuration";

/** One ability as the catalogue states it; a fight works on its own copy. */
export class AbilityDescription {
  id: string;
  properties = new PropertyMap();
  visuals = new AbilityVisualConfiguration();
  /**
   * Fields marked with declare get no initial value, so the key does not exist on the object until
   * it is assigned. This one has a type without undefined, yet it reads as undefined before
   * setNameKey has run, and the same holds for the other required fields declared here.
   */
  declare nameKey: string;
  /** Localization key of the template that the description texts fill. */
  declare descriptionText?: string;
  declare iconResourceId: string;
  /**
   * Set by create() from its rage argument, which comes after the cooldown; both are numbers, so
   * the compiler does not notice a swap.
   */
  declare requiredRage: number;
  /** Seconds of fight time. */
  declare cooldown: number;
  declare target: Target;
  declare damageType?: DamageType;
  declare areaAttackType: AreaAttackType;
  declare damageFormula?: string;
  declare effects?: EffectDescription[];
  /** Name of the fight's class that performs it. */
  declare abilityClassName: string;
  /**
   * Stays absent after a plain construction; only create() fills it in by itself, with Rage.
   */
  declare trigger?: AbilityTrigger;
  /** Timer abilities only: "delay" in seconds, "disable_autoattacks". */
  declare triggerProperties?: Map<string, PropertyValue>;
  declare precondition?: IAbilityPrecondition;

  constructor(id: string) {
    this.id = id;
  }

  /** An ability cast with rage; the catalogue sets the rest. */
  static create(
    id: string,
    iconResourceId: string,
    cooldown: number,
    rage: number,
    target: Target,
    damageType?: DamageType | null,
    areaAttackType?: AreaAttackType | null,
  ): AbilityDescription {
    // The constructor sets nothing but the id, the properties and the visuals, so each required
    // field that create() has a value for is assigned below.
    const description = new AbilityDescription(id);
    description.iconResourceId = iconResourceId;
    description.cooldown = cooldown;
    description.requiredRage = rage;
    description.target = target;
    // Null and undefined both leave the key absent instead of storing null, so getDamageType()
    // returns undefined for an ability without a damage type.
    if (damageType) description.damageType = damageType;
    // Unlike the damage type, this one always ends up with a value: null or a left-out argument
    // becomes AtOnce.
    description.areaAttackType = areaAttackType ?? AreaAttackType.AtOnce;
    description.trigger = AbilityTrigger.Rage;
    // A new object for each ability, so abilities built here do not share a precondition instance.
    description.precondition = new DefaultAbilityPrecondition();
    return description;
  }

  getId(): string {
    return this.id;
  }

  setId(id: string): void {
    this.id = id;
  }

  getNameKey(): string {
    return this.nameKey;
  }

  setNameKey(key: string): void {
    this.nameKey = key;
  }

  getDescriptionText(): string | undefined {
    return this.descriptionText;
  }

  setDescriptionText(key: string): void {
    this.descriptionText = key;
  }

  getIconResourceId(): string {
    return this.iconResourceId;
  }

  setIconResourceId(id: string): void {
    this.iconResourceId = id;
  }

  getRequiredRage(): number {
    return this.requiredRage;
  }

  setRequiredRage(rage: number): void {
    this.requiredRage = rage;
  }

  getCooldown(): number {
    return this.cooldown;
  }

  setCooldown(seconds: number): void {
    this.cooldown = seconds;
  }

  getTarget(): Target {
    return this.target;
  }

  setTarget(target: Target): void {
    this.target = target;
  }

  getDamageType(): DamageType | undefined {
    return this.damageType;
  }

  setDamageType(type: DamageType): void {
    this.damageType = type;
  }

  getAreaAttackType(): AreaAttackType {
    return this.areaAttackType;
  }

  setAreaAttackType(type: AreaAttackType): void {
    this.areaAttackType = type;
  }

  getDamageFormula(): string | undefined {
    return this.damageFormula;
  }

  setDamageFormula(formula: string): void {
    this.damageFormula = formula;
  }

  getEffects(): EffectDescription[] | undefined {
    return this.effects;
  }

  setEffects(effects: EffectDescription[]): void {
    this.effects = effects;
  }

  getAbilityClassName(): string {
    return this.abilityClassName;
  }

  setAbilityClassName(name: string): void {
    this.abilityClassName = name;
  }

  getTrigger(): AbilityTrigger | undefined {
    return this.trigger;
  }

  setTrigger(trigger: AbilityTrigger): void {
    this.trigger = trigger;
  }

  getTriggerProperties(): Map<string, PropertyValue> | undefined {
    return this.triggerProperties;
  }

  setTriggerProperties(properties: Map<string, PropertyValue>): void {
    this.triggerProperties = properties;
  }

  getPrecondition(): IAbilityPrecondition | undefined {
    return this.precondition;
  }

  setPrecondition(precondition: IAbilityPrecondition): void {
    this.precondition = precondition;
  }

  getProperties(): PropertyMap {
    return this.properties;
  }

  setProperties(map: Map<string, PropertyValue>): void {
    // Replaces the whole property map rather than merging into it: keys that were set before and
    // are missing from the new map are gone. A PropertyMap fetched earlier through getProperties()
    // is no longer the ability's.
    this.properties = new PropertyMap(map);
  }
}
