/** A loot container. */
export class Chest {
  static readonly RARITY_COMMON = "common";
  static readonly RARITY_RARE = "rare";
  static readonly RARITY_EPIC = "epic";

  /**
   * `declare` creates no field, so a new chest has no `uid` until one is assigned.
   */
  declare uid: string;
}
