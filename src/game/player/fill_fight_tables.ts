// Enters everything that data names into the fight's tables; called once at the start.
import { ABILITY_BUILDERS } from "./abilities/ability_builders";
import {
  ATTACK_BUILDERS,
  DIRECTION_BUILDERS,
  TRANSFER_BUILDERS,
} from "./animations/attack_builders";
import { addToFightTables, type FightTables } from "./fight_tables";
import { BOSS_OBJECTS, CUSTOM_OBJECTS } from "./objects/special/special_objects";
import { UnitObject } from "./objects/unit_object";
import { WEAPON_CONTROLLERS } from "./objects/weapon_controllers";

/**
 * Typed as the full `FightTables`, not a partial one, so a template name without an entry fails to
 * compile.
 */
const TABLES: FightTables = {
  attacks: ATTACK_BUILDERS,
  transfer: TRANSFER_BUILDERS,
  direction: DIRECTION_BUILDERS,
  abilities: ABILITY_BUILDERS,
  weapons: WEAPON_CONTROLLERS,
  units: { UnitObject, ...BOSS_OBJECTS },
  customObjects: CUSTOM_OBJECTS,
};

/**
 * Until this has run, every lookup in `fightTables` finds nothing. Entries added earlier under the
 * same names are replaced.
 */
export function fillFightTables(): void {
  addToFightTables(TABLES);
}
