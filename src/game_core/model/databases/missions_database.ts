/*
 * Indexes a finished list of missions by uid.
 */
import type { Mission } from "../../campaign/mission";
import type { IMissionsProvider } from "../providers";

export class MissionsDatabase implements IMissionsProvider {
  map = new Map<string, Mission>();

  constructor(missions: readonly Mission[]) {
    for (const mission of missions) {
      // Map.set would silently replace the earlier mission, so a repeated uid stops the
      // construction instead.
      if (this.map.has(mission.uid)) {
        throw new Error(`Mission with uid ${mission.uid} already exists`);
      }
      this.map.set(mission.uid, mission);
    }
  }

  getMission(uid: string): Mission | undefined {
    return this.map.get(uid);
  }
}
