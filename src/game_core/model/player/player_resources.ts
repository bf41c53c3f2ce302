/** The account's level, currencies and energies. */
export class PlayerResources {
  static readonly maxEnergy = 999;

  level = 0;
  /** Account experience toward the next level. */
  reputation = 0;
  softCurrency = 0;
  hardCurrency = 0;
  pvpRating = 0;
  pveEnergy = PlayerResources.maxEnergy;
  /** Up to here the energy refills by itself. */
  pveEnergyMaxValue = PlayerResources.maxEnergy;
  /** Milliseconds for one point. */
  pveEnergyRestoreTime = 0;
  /** Server instant in milliseconds; null while the energy is full. */
  declare pveEnergyRestoreStartTime?: number | null;
  /** Hard currency for a refill. */
  pveEnergyRestoreCost = 0;
  pvpEnergy = PlayerResources.maxEnergy;
  pvpEnergyMaxValue = PlayerResources.maxEnergy;
  pvpEnergyRestoreTime = 0;
  declare pvpEnergyRestoreStartTime?: number | null;
  /** Spelled so on the wire. */
  pvpEneregyRestoreCost = 0;
}
