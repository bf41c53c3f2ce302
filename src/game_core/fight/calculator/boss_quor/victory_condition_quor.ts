/*
 * Reads the state of the boss's shield to decide the fight. Defeat is tested first, so an empty
 * left side loses even if the shield is gone as well.
 */
import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import { SkillQuorBossShieldDamagable } from "../../runtime/skills/skill_quor_boss_shield";
import type { IVictoryCondition } from "../i_victory_condition";
import { QuorVeshBossUid } from "./quor_units";

/** Won when the boss's shield is gone: the boss himself gets away. */
export class VictoryConditionQuor implements IVictoryCondition {
  check({ field, skillsManager }: Calculator): FightResult {
    if (field.left.isEmpty()) return FightResult.Defeat;
    const boss = field.right.units.find((unit) => unit?.getId() === QuorVeshBossUid);
    // A boss who is no longer on the field counts as beaten, just like a dead one.
    if (!boss || boss.isDead()) return FightResult.Victory;
    const skills = skillsManager.getSkillForUnit(boss) ?? [];
    const shield = skills.find((skill) => skill instanceof SkillQuorBossShieldDamagable);
    // Only a shield that is found and used up wins; a boss without this skill keeps the fight
    // going.
    return shield && shield.getShieldValue() <= 0 ? FightResult.Victory : FightResult.Continues;
  }
}
