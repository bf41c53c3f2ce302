import type { FightTables } from "../fight_tables";
import { Area } from "./area";
import { AreaMelee } from "./area_melee";
import { AreaSolvane } from "./area_solvane";
import { Attack } from "./attack";
import { AttackBombardment } from "./attack_bombardment";
import { AttackFlamethrower } from "./attack_flamethrower";
import { AttackMelee } from "./attack_melee";
import { AttackOrveil } from "./attack_orveil";
import { AttackRanged } from "./attack_ranged";
import { AttackRangedAim } from "./attack_ranged_aim";
import { AttackThunderbolt } from "./attack_thunderbolt";
import { EmptyActionBuilder } from "./empty_action_builder";
import { UseAbilityActionBuilder } from "./use_ability_action_builder";

/** By the "template" of an ability's own visuals. */
export const ABILITY_BUILDERS: FightTables["abilities"] = {
  attack_ranged: new AttackRanged(),
  attack_ranged_aim: new AttackRangedAim(),
  attack_melee: new AttackMelee(),
  attack_thunderbolt: new AttackThunderbolt(),
  attack_orveil: new AttackOrveil(),
  attack_bombardment: new AttackBombardment(),
  attack_flamethrower: new AttackFlamethrower(),
  area: new Area(),
  area_melee: new AreaMelee(),
  area_solvane: new AreaSolvane(),
  attack: new Attack(),
  use: new UseAbilityActionBuilder(),
  empty: new EmptyActionBuilder(),
};
