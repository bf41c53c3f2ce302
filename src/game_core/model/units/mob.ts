import type { UnitSpecies } from "../enums";
import { UnitDescription } from "./unit_description";
import type { VisualsConfiguration } from "./visuals_configuration";

/** One kind of enemy. */
export class Mob extends UnitDescription {
  declare id: string;
  nameKey = "";
  descriptionKey = "";
  strengthsKey = "";
  weaknessKey = "";
  override attackSoundsResourcesIds: (string | null)[] = [];
  declare species?: UnitSpecies;
  declare mainWeaponModelResourceId?: string | null;
  declare secondWeaponModelResourceId?: string | null;
  /** Names of the builders that animate the two weapons. */
  declare weaponControllerMain?: string | null;
  declare weaponControllerAdditional?: string | null;
  /** Whether the fight introduces the mob when the player first meets it. */
  declare announceable?: boolean;
  /** Attached when the balance is loaded; not part of the data. */
  declare visuals?: VisualsConfiguration;

  constructor(id?: string) {
    super();
    if (id !== undefined) this.id = id;
  }

  getMainWeaponModelResourceId(): string | null | undefined {
    return this.mainWeaponModelResourceId;
  }

  getSecondWeaponModelResourceId(): string | null | undefined {
    return this.secondWeaponModelResourceId;
  }

  getMainWeaponController(): string | null | undefined {
    return this.weaponControllerMain;
  }

  getAdditionalWeaponController(): string | null | undefined {
    return this.weaponControllerAdditional;
  }
}
