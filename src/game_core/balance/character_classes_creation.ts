// The six classes of heroes. Each gains from the next two, so together they form a ring.

import { CharacterClassesDatabase } from "../model/databases/character_classes_database";
import { CharacterClassEnum } from "../model/enums";
import { CharacterClass } from "../model/units/character_class";
import { ModifierType } from "../model/units/modifier";

type Synergy = [stat: string, value: number, type?: ModifierType];

interface ClassRow {
  icon: number;
  /** What a hero gains beside one of the next class, and beside one of the class after that. */
  synergies: [Synergy, Synergy];
}

const CLASSES: Record<CharacterClassEnum["name"], ClassRow> = {
  Class1: {
    icon: 4,
    synergies: [
      ["ability_power", 0.05],
      ["health", 0.03],
    ],
  },
  Class2: {
    icon: 2,
    synergies: [
      ["critical", 0.03, ModifierType.Flat],
      ["critical", 0.03, ModifierType.Flat],
    ],
  },
  Class3: {
    icon: 5,
    synergies: [
      ["health", 0.03],
      ["health", 0.03],
    ],
  },
  Class4: {
    icon: 1,
    synergies: [
      ["ability_power", 0.05],
      ["ability_power", 0.05],
    ],
  },
  Class5: {
    icon: 3,
    synergies: [
      ["attack", 0.03],
      ["attack", 0.03],
    ],
  },
  Class6: {
    icon: 6,
    synergies: [
      ["health", 0.03],
      ["attack", 0.03],
    ],
  },
};

export class CharacterClassesCreation {
  static buildDatabase(): CharacterClassesDatabase {
    const database = new CharacterClassesDatabase();
    const ring = CharacterClassEnum.values;
    for (const id of ring) {
      const { icon, synergies } = CLASSES[id.name];
      const clazz = new CharacterClass(id, `textures_ui:ico_class_${icon}`);
      synergies.forEach(([stat, value, type], index) => {
        const partner = ring[(id.index + 1 + index) % ring.length]!;
        clazz.addSynergy(partner, stat, value, type);
      });
      database.add(clazz);
    }
    return database;
  }
}
