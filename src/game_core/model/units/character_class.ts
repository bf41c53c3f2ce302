import type { CharacterClassEnum } from "../enums";
import { ModifierType } from "./modifier";
import { SynergyDescription } from "./synergy_description";

/** One of the six hero classes. Its synergies name it again, so it can't be written as a text. */
export class CharacterClass {
  id: CharacterClassEnum;
  iconRes: string;
  synergies: SynergyDescription[] = [];

  constructor(id: CharacterClassEnum, iconRes: string) {
    this.id = id;
    this.iconRes = iconRes;
  }

  getSynergies(): SynergyDescription[] {
    return this.synergies;
  }

  addSynergy(
    targetClassId: CharacterClassEnum,
    statId: string,
    value: number,
    type: ModifierType = ModifierType.Increase,
  ): void {
    this.synergies.push(new SynergyDescription(this, targetClassId, statId, value, type));
  }
}
