/*
 * Keeps character classes by enumeration value. Nothing is checked on adding, unlike the databases
 * that go through addEntry, and an id not yet added is answered with undefined.
 */
import { EnumValueMap } from "../../serialization/enum_value_map";
import type { CharacterClassEnum } from "../enums";
import type { CharacterClass } from "../units/character_class";

export class CharacterClassesDatabase {
  classes = new EnumValueMap<CharacterClassEnum, CharacterClass>();

  add(clazz: CharacterClass): void {
    this.classes.set(clazz.id, clazz);
  }

  getClass(id: CharacterClassEnum): CharacterClass | undefined {
    return this.classes.get(id);
  }
}
