export const QuorVeshBossUid = "alien_quorVesh";
export const TurretUid = "alien_robotTurret";
export const EnergyCellUid = "alien_robotEnergyCell";
/** Holds the numbers of the first fight in its stats; never fights. */
export const ShieldConfigUid = "alien_shield_fightConfig";
