import type { ItemDescription } from "../../items/item_description";
import { StatsDatabase } from "../databases/stats_database";
import { Attribute, type AttributeMap } from "../units/attribute";
import type { Modifier } from "../units/modifier";

/** An item that somebody owns, at the upgrade rank it has reached. */
export class Item {
  id: number;
  rank: number;
  description: ItemDescription;
  modifiers: Modifier[] = [];
  declare maxRank: number;
  /** Soft currency paid for selling it. */
  declare sellCost?: number;
  /** Its worth when an upgrade consumes it. */
  declare fusionPoints: number;

  constructor(id: number, rank: number, description: ItemDescription) {
    this.id = id;
    this.rank = rank;
    this.description = description;
  }

  /** A stat that the unit's level does not list starts at its default, so that its bonus counts. */
  applyModifiers(attributes: AttributeMap): void {
    for (const modifier of this.modifiers) {
      let attribute = attributes.get(modifier.statId);
      if (!attribute) {
        attribute = new Attribute(StatsDatabase.getStat(modifier.statId)?.value);
        attributes.set(modifier.statId, attribute);
      }
      attribute.addModifier(modifier);
    }
  }

  /** Description and modifiers are shared from now on. */
  copyStats({ description, modifiers }: Item): void {
    this.description = description;
    this.modifiers = modifiers;
  }

  addModifier(modifier: Modifier): void {
    this.modifiers.push(modifier);
  }

  refreshModifiers(modifiers: readonly Modifier[]): void {
    this.modifiers = [...modifiers];
  }

  getId(): number {
    return this.id;
  }

  getModifiersCount(): number {
    return this.modifiers.length;
  }

  getModifier(index: number): Modifier | undefined {
    return this.modifiers[index];
  }

  getMaxRank(): number {
    return this.maxRank;
  }
}
