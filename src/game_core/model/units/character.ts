/*
 * Extends the unit description with an id, a hero class, visuals and two attack sounds. Hero
 * stores its characters by this id, so one built without an argument is what getDefaultCharacter()
 * finds.
 */
import type { CharacterClass } from "./character_class";
import { UnitDescription } from "./unit_description";
import { VisualsConfiguration } from "./visuals_configuration";

/** One variant of a hero with its levels, abilities and looks. */
export class Character extends UnitDescription {
  static readonly DEFAULT_CHARACTER = "default";

  id: string;
  /**
   * Both places are null until setAttackSoundResourceId fills them by index.
   */
  override attackSoundsResourcesIds: (string | null)[] = [null, null];
  override skinId = "default";
  visuals = new VisualsConfiguration();
  declare clazz?: CharacterClass;

  constructor(id: string = Character.DEFAULT_CHARACTER) {
    super();
    this.id = id;
  }

  getClazz(): CharacterClass | undefined {
    return this.clazz;
  }

  setClazz(clazz: CharacterClass | undefined): void {
    this.clazz = clazz;
  }

  setAttackSoundResourceId(index: number, id: string): void {
    this.attackSoundsResourcesIds[index] = id;
  }
}
