import { Attribute, type AttributeMap } from "./attribute";

/** Of an arena opponent's hero only these travel; the others keep their defaults. */
export const ARENA_STATS = [
  "ability_power",
  "attack",
  "attack_speed",
  "critical",
  "defence",
  "health",
  "priority",
  "rage_income",
  "rage_outcome",
] as const;

/** The stats of a hero character or a mob at one level. */
export class CharacterLevel {
  id: number;
  stats: Map<string, number>;
  /** Heroes only: weight of the ability power in the hero's power. */
  declare abilityValue?: number;
  /** Mobs only. */
  declare power?: number;

  constructor(id: number, stats: ReadonlyMap<string, number>) {
    this.id = id;
    this.stats = new Map(stats);
  }

  /** Start values of a level that is filled stat by stat, such as an arena opponent's. */
  static MakeDefaultStats(): Map<string, number> {
    return new Map([
      ["health", 10],
      ["attack", 1],
      ["defence", 1],
      ["ability_power", 1],
      ["attack_speed", 1],
      ["critical", 0.01],
      ["rage_income", 1],
      ["rage_outcome", 1],
      ["priority", 5],
      ["defence_fire", 0],
      ["defence_electric", 0],
      ["defence_frost", 0],
      ["defence_magic", 0],
      ["defence_poison", 0],
      ["defence_mental", 0],
      ["defence_energy", 0],
      ["defence_shadow", 0],
      ["defence_crystal", 0],
    ]);
  }

  getStatValue(statId: string): number | undefined {
    return this.stats.get(statId);
  }

  setStatValue(statId: string, value: number): void {
    this.stats.set(statId, value);
  }

  /** New attributes at every call: what is added for one fight stays out of the level. */
  makeAttributes(): AttributeMap {
    return new Map([...this.stats].map(([statId, value]) => [statId, new Attribute(value)]));
  }
}
