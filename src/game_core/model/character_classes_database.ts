/*
 * Keeps character classes under their own enumeration value, so a lookup needs the shared value
 * itself and not its name as a string.
 */
import { EnumValueMap } from "../serialization/enum_value_map";
import type { CharacterClass } from "./character_class";
import type { CharacterClassEnum } from "./enums";

export class CharacterClassesDatabase {
  classes = new EnumValueMap<CharacterClassEnum, CharacterClass>();

  add(clazz: CharacterClass): void {
    this.classes.set(clazz.id, clazz);
  }

  getClass(id: CharacterClassEnum): CharacterClass | undefined {
    return this.classes.get(id);
  }
}
