import type { CharacterClassEnum } from "../enums";
import type { AttributeMap } from "./attribute";
import type { CharacterClass } from "./character_class";
import type { Hero } from "./hero";
import { Modifier, type ModifierType } from "./modifier";

/** What a hero of the owning class gains while a team mate of another class fights beside it. */
export class SynergyDescription {
  sourceClass: CharacterClass;
  targetClassId: CharacterClassEnum;
  modifier: Modifier;

  constructor(
    sourceClass: CharacterClass,
    targetClassId: CharacterClassEnum,
    statId: string,
    value: number,
    type: ModifierType,
  ) {
    this.sourceClass = sourceClass;
    this.targetClassId = targetClassId;
    this.modifier = new Modifier(type, statId, value);
  }

  getModifier(): Modifier {
    return this.modifier;
  }

  /** A stat that the unit lacks stays without the bonus. */
  applyModifier(attributes: AttributeMap): void {
    attributes.get(this.modifier.statId)?.addModifier(this.modifier);
  }

  isTarget(hero: Hero): boolean {
    return hero.getClazz()?.id === this.targetClassId;
  }
}
