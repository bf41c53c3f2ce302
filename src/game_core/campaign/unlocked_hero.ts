import type { HeroUnlockType } from "./hero_unlock_type";

/** A hero that joins the player with a mission. */
export class UnlockedHero {
  /** Hero id. */
  declare uid: string;
  declare level: number;
  declare instanceId: number | string;
  /** Absent: the hero joins after the mission. */
  declare unlockType?: HeroUnlockType | null;
}
