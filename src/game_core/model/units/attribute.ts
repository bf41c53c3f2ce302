import { IntMap } from "../../serialization/int_map";
import { type Modifier, ModifierType } from "./modifier";

/** The live value of one stat of one unit, with the modifiers that lie on it. */
export class Attribute {
  baseValue: number;
  /** By modifier type; the three lists always exist. */
  modifiers: IntMap<Modifier[]>;

  constructor(baseValue?: number | null) {
    this.baseValue = baseValue ?? 0;
    this.modifiers = new IntMap(Object.values(ModifierType).map((type) => [type, []]));
  }

  getBaseValue(): number {
    return this.baseValue;
  }

  setBaseValue(value: number): void {
    this.baseValue = value;
  }

  addModifier(modifier: Modifier): void {
    this.listOf(modifier.type).push(modifier);
  }

  /** Takes away that very object, once. */
  removeModifier(modifier: Modifier): void {
    const list = this.listOf(modifier.type);
    const index = list.indexOf(modifier);
    if (index >= 0) list.splice(index, 1);
  }

  /** Neither clamped nor rounded: decreases beyond 1 turn the sign. */
  eval(): number {
    const flat = this.sum(ModifierType.Flat, this.baseValue, 1);
    return flat * this.sum(ModifierType.Increase, 1, 1) * this.sum(ModifierType.Decrease, 1, -1);
  }

  private sum(type: ModifierType, start: number, sign: 1 | -1): number {
    let total = start;
    for (const modifier of this.listOf(type)) total += sign * modifier.value;
    return total;
  }

  private listOf(type: ModifierType): Modifier[] {
    const list = this.modifiers.get(type);
    if (!list) throw new Error(`Modifier type ${type} does not exist: use 1, 2 or 3`);
    return list;
  }
}

/** The attributes of one unit by stat id. */
export type AttributeMap = Map<string, Attribute>;
