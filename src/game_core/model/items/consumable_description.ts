/*
 * Describes one kind of consumable: its texts, targeting, price, pictures and tuning values. The
 * constructor sets only the id; a declared field does not exist on the object until a setter or an
 * assignment fills it, so a getter called earlier returns undefined even where its type promises a
 * value. The setters check nothing. How many of the consumable are held is kept elsewhere, in
 * ConsumableInventory, under the same id.
 */
import type { CostType, DamageType, Target } from "../enums";
import { PropertyMap, type PropertyValue } from "../property_map";
import type { VisualMap } from "../units/visual_map";

/** One kind of consumable: a rune for fights or an experience sphere. */
export class ConsumableDescription {
  static readonly CostTypeHard = 1;
  static readonly CostTypeSoft = 2;

  id: string;
  /** Localization key of the name. */
  declare consumableName: string;
  /** Localization key of the description. */
  declare description: string;
  /** Localization key of the effect line. */
  declare propertyDesc: string;
  /** Name of the fight's class that performs it; "SphereExp" marks experience spheres. */
  declare consumableClassName: string;
  declare targetingType: Target;
  /** Only of a consumable that deals damage. */
  declare damageType?: DamageType | null;
  /**
   * The setter takes only a string, so by type null can come only from a direct assignment;
   * undefined means that nothing was ever assigned.
   */
  declare affectFormula?: string | null;
  declare properties: PropertyMap;
  declare visuals?: VisualMap;
  declare smallIconResourceId: string;
  declare bigIconResourceId: string;
  declare soundResourceId?: string | null;
  /** Hard currency for one. */
  declare cost: number;
  /**
   * Optional although the cost is not, so a reader has to expect a price without a currency.
   */
  declare costType?: CostType;
  /** Account level from which it can be bought and used. */
  declare requiredAccLvl: number;
  /** Carried; nothing reads it. */
  declare chargeTime?: number;

  constructor(id: string) {
    this.id = id;
  }

  getId(): string {
    return this.id;
  }

  /**
   * Changes this object only: a map that holds it under the old id is not updated.
   */
  setId(id: string): void {
    this.id = id;
  }

  getConsumableName(): string {
    return this.consumableName;
  }

  setConsumableName(key: string): void {
    this.consumableName = key;
  }

  getDescription(): string {
    return this.description;
  }

  setDescription(key: string): void {
    this.description = key;
  }

  getPropertyDescription(): string {
    return this.propertyDesc;
  }

  setPropertyDescription(key: string): void {
    this.propertyDesc = key;
  }

  getConsumableClassName(): string {
    return this.consumableClassName;
  }

  setConsumableClassName(name: string): void {
    this.consumableClassName = name;
  }

  getTargeting(): Target {
    return this.targetingType;
  }

  setTargeting(target: Target): void {
    this.targetingType = target;
  }

  getDamageType(): DamageType | null | undefined {
    return this.damageType;
  }

  setDamageType(type: DamageType): void {
    this.damageType = type;
  }

  getAffectFormula(): string | null | undefined {
    return this.affectFormula;
  }

  setAffectFormula(formula: string): void {
    this.affectFormula = formula;
  }

  getVisuals(): VisualMap | undefined {
    return this.visuals;
  }

  setVisuals(visuals: VisualMap): void {
    this.visuals = visuals;
  }

  getSmallIconResourceId(): string {
    return this.smallIconResourceId;
  }

  setSmallIconResourceId(id: string): void {
    this.smallIconResourceId = id;
  }

  getBigIconResourceId(): string {
    return this.bigIconResourceId;
  }

  setBigIconResourceId(id: string): void {
    this.bigIconResourceId = id;
  }

  getSoundResourceId(): string | null | undefined {
    return this.soundResourceId;
  }

  setSoundResourceId(id: string): void {
    this.soundResourceId = id;
  }

  getCost(): number {
    return this.cost;
  }

  setCost(cost: number): void {
    this.cost = cost;
  }

  getProperties(): PropertyMap {
    return this.properties;
  }

  /**
   * Wraps the very map it is given: later changes by the caller show through getProperties, and a
   * put on that result writes into the caller's map. A second call makes a new wrapper, while a
   * PropertyMap fetched before goes on showing the old map.
   */
  setProperties(map: Map<string, PropertyValue>): void {
    this.properties = new PropertyMap(map);
  }

  getChargeTime(): number | undefined {
    return this.chargeTime;
  }

  setChargeTime(chargeTime: number): void {
    this.chargeTime = chargeTime;
  }
}
