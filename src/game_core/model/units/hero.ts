import { Character } from "./character";
import type { CharacterClass } from "./character_class";

/** One collectable hero. */
export class Hero {
  /** The catalogue's last level; the cap that a player meets follows from his account's. */
  static readonly MaxLevel = 50;
  /** Nobody reads it: the fallen learn as much as the others. */
  static readonly DeadHeroExpIncome = 0.15;

  id: string;
  nameKey = "";
  /** Localization key of the hero's story. */
  history = "";
  unlockRequirementsDescription = "";
  pwrHealthCoeff = 1.375;
  characters = new Map<string, Character>();
  declare iconResourceId?: string;

  constructor(id: string) {
    this.id = id;
  }

  getNameKey(): string {
    return this.nameKey;
  }

  setNameKey(key: string): void {
    this.nameKey = key;
  }

  getIconResourceId(): string | undefined {
    return this.iconResourceId;
  }

  setIconResourceId(id: string): void {
    this.iconResourceId = id;
  }

  getHistory(): string {
    return this.history;
  }

  setHistory(key: string): void {
    this.history = key;
  }

  addCharacter(character: Character): void {
    this.characters.set(character.id, character);
  }

  getCharacter(id: string): Character | undefined {
    return this.characters.get(id);
  }

  getDefaultCharacter(): Character | undefined {
    return this.characters.get(Character.DEFAULT_CHARACTER);
  }

  getClazz(): CharacterClass | undefined {
    return this.getDefaultCharacter()?.clazz;
  }
}
