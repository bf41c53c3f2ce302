import type { FightInfo } from "#game_core/campaign/fight_info";
import type { Mission } from "#game_core/campaign/mission";
import type { MissionsDatabase } from "#game_core/model/databases/missions_database";

const RANDOM_ENCOUNTER = "random_encounter";

/** Finds the fight that the server has named: the one that was due, or a random encounter in its place. */
export class FightsDatabase {
  constructor(
    private readonly fightIndex: number,
    private readonly mission: Mission,
    private readonly missions: MissionsDatabase,
  ) {}

  get(uid?: string): FightInfo | undefined {
    const expected = this.mission.fights[this.fightIndex];
    if (!uid || uid === expected?.uid) return expected;
    return this.missions.getMission(RANDOM_ENCOUNTER)?.fights.find((fight) => fight.uid === uid);
  }
}
