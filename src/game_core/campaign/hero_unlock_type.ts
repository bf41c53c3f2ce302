/** When and how a hero joins during a mission. */
export class HeroUnlockType {
  /** The team fights first, the hero is added to it. */
  static readonly HeroUnlockTypeAfterTeam = 1;
  /** The hero fights alone first, the team is added. */
  static readonly HeroUnlockTypeBeforeTeam = 2;

  /** Number of the mission's fight, from 1. */
  declare fightId: number;
  declare unlockType: 1 | 2;
  /** Played when the hero joins. */
  declare dialogId: string;
}
