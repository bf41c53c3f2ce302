import type { FightTables } from "../../fight_tables";
import { ForemotherUnitObject } from "./foremother_unit_object";
import { GrauselUnitObject } from "./grausel_unit_object";
import { HatchwayPlayerObject } from "./hatchway_player_object";
import { OskeltUnitObject } from "./oskelt_unit_object";
import { ReactorGuardUnitObject } from "./reactor_guard_unit_object";
import { TentacleUnitObject } from "./tentacle_unit_object";

/** By the class name in "bind_unit". */
export const BOSS_OBJECTS: Omit<FightTables["units"], "UnitObject"> = {
  OskeltUnitObject,
  GrauselUnitObject,
  TentacleUnitObject,
  ForemotherUnitObject,
  ReactorGuardUnitObject,
};

/** By the class name in "add_custom_object". */
export const CUSTOM_OBJECTS: FightTables["customObjects"] = { HatchwayPlayerObject };
