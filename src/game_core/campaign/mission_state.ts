/** A mission under way. */
export class MissionState {
  finishedFightsUids: string[] = [];
  earnedStarsAmount = 0;
  declare missionUid: string;
  /** The server's id of this run. */
  declare missionId: number | string;
  /** JSON object from unit id to the health, 0 to 1, that the fight before left; bosses go on from it. */
  declare state?: string | null;
}
