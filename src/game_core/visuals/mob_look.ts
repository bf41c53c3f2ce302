import type { AttackType } from "../model/enums";
import type { UnitLook } from "./unit_look";

/** One look and the mobs that share it. */
export interface MobLook extends UnitLook {
  mobs: readonly string[];
  /** Set where the look needs it, whatever the mob's own record says. */
  attackType?: AttackType;
}
