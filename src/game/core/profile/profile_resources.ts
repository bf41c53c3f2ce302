// The account's currencies, energies and level as the last answer gave them. One record a login, changed in
// place: services hold on to it.
import { Event } from "#engine/events/event";
import { PlayerResources } from "#game_core/model/player/player_resources";
import type { ResourcesAnswer } from "#game_core/proto/api";

export class ProfileResources extends PlayerResources {
  readonly updated = new Event();
  /** Hard currency for a refill. */
  pvpEnergyRestoreCost = 0;
  reputationToRankUp = 0;

  /** Leaves the account level alone: it rises when the player is told of it. */
  update(answer: Partial<ResourcesAnswer>): void {
    const { energyPvE, energyPvP, currencySoft, currencyHard, level: _, ...sameNames } = answer;
    const renamed = {
      pveEnergy: energyPvE,
      pvpEnergy: energyPvP,
      softCurrency: currencySoft,
      hardCurrency: currencyHard,
    };
    for (const [key, value] of Object.entries({ ...renamed, ...sameNames })) {
      // Only what the record has: an answer must not add to it.
      if (value !== undefined && (Object.hasOwn(this, key) || START_TIMES.has(key))) {
        Object.assign(this, { [key]: value });
      }
    }
    this.updated.notify();
  }

  /** With the first answer of a login. */
  load(answer: Partial<ResourcesAnswer>): void {
    if (answer.level !== undefined) this.level = answer.level;
    this.update(answer);
  }

  /** From 0 to 1; the highest rank has nothing left to earn. */
  getRankProgress(): number {
    return this.reputationToRankUp > 0 ? this.reputation / this.reputationToRankUp : 1;
  }

  /**
   * Counts up what has been refilled between the two instants (server ms), as the server does it: a point
   * each time the restore time has gone by once more since the start.
   */
  refill(kind: "pve" | "pvp", from: number, to: number): void {
    const start = this[`${kind}EnergyRestoreStartTime`];
    const restoreTime = this[`${kind}EnergyRestoreTime`];
    const max = this[`${kind}EnergyMaxValue`];
    const energy = this[`${kind}Energy`];
    if (typeof start !== "number" || restoreTime <= 0 || energy >= max) return;
    const pointsAt = (time: number) => Math.floor(Math.max(0, time - start) / restoreTime);
    const refilled = Math.min(max, energy + Math.max(0, pointsAt(to) - pointsAt(from)));
    this[`${kind}Energy`] = refilled;
    if (refilled === max) this[`${kind}EnergyRestoreStartTime`] = null;
  }
}

/** Without a value, and so without a place in the record, until the first answer. */
const START_TIMES: ReadonlySet<string> = new Set([
  "pveEnergyRestoreStartTime",
  "pvpEnergyRestoreStartTime",
]);
