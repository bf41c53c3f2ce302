import type { FightInfo } from "#game_core/campaign/fight_info";

export interface WalkingHero {
  id: string;
  isMob: false;
  level: number;
}

/** One fight of the campaign that is to be played. */
export class AutoWalkthroughFight {
  missionUid = "";
  repetitions = 1;
  /** Filled once the fight's screen runs. */
  heroes: WalkingHero[] = [];

  constructor(public fightInfo?: FightInfo) {}
}
