import type { IMobProvider } from "../../../model/providers";
import { EnergyCellUid, QuorVeshBossUid, ShieldConfigUid, TurretUid } from "./quor_units";

/** The numbers of the first fight, as the mobs of the campaign give them. */
export interface QuorFightConfig {
  turret_level_id: number;
  quor_level_id: number;
  energy_cell_level_id: number;
  /** What one destroyed energy cell takes off the shield. */
  quor_shield_damage: number;
  quor_shield_capacity: number;
  /** Seconds before an energy cell withdraws. */
  energy_cell_life_time: number;
}

export function configure(mobs: IMobProvider): QuorFightConfig {
  const shield = lowestLevel(mobs, ShieldConfigUid);
  return {
    turret_level_id: lowestLevel(mobs, TurretUid).id,
    quor_level_id: lowestLevel(mobs, QuorVeshBossUid).id,
    energy_cell_level_id: lowestLevel(mobs, EnergyCellUid).id,
    quor_shield_damage: shield.getStatValue("attack") ?? 0,
    quor_shield_capacity: shield.getStatValue("health") ?? 0,
    energy_cell_life_time: shield.getStatValue("attack_speed") ?? 0,
  };
}

function lowestLevel(mobs: IMobProvider, mobId: string) {
  const mob = mobs.getMob(mobId);
  const level = mob?.getLevel(Math.min(...mob.levels.keys()));
  if (!level) throw new Error(`Mob "${mobId}" has no level: the fight takes its numbers from it`);
  return level;
}
