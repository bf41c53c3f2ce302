// Enters everything that data names into the fight's tables; called once at the start. Attack, transfer
// and ability builders, boss objects and the hatch are entered here, too.
import { addToFightTables } from "./fight_tables";
import { UnitObject } from "./objects/unit_object";
import { WEAPON_CONTROLLERS } from "./objects/weapon_controllers";

export function fillFightTables(): void {
  addToFightTables({ weapons: WEAPON_CONTROLLERS, units: { UnitObject } });
}
