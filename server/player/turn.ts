// One request of one player while it is being handled: the rules change `player` in place, and what they
// leave is stored before the answer goes out.
import type { SpecialOfferRecord } from "#game_core/proto/api";
import type { Random } from "#game_core/random";
import { Refusal } from "../request/refusal";
import type { Settings } from "../settings";
import type { Store } from "../store/store";
import { energyRules } from "../world/account_levels";
import type { World } from "../world/world";
import { refillEnergy } from "./energy";
import { PlayerRecords } from "./player_records";
import type { HeroState, PlayerState } from "./player_state";
import { settleTraining } from "./training_run";

/** What all requests have in common. */
export interface Surroundings {
  readonly store: Store;
  readonly world: World;
  readonly settings: Settings;
  readonly random: Random;
  /** ms since 1970. */
  now(): number;
}

export class Turn {
  readonly records: PlayerRecords;
  readonly store: Store;
  readonly world: World;
  readonly settings: Settings;
  readonly random: Random;
  /** Whether the answer has to carry the daily missions. */
  showsDailyMissions = false;
  /** The offers that the answer tells of. */
  offerNews: SpecialOfferRecord[] = [];

  constructor(
    surroundings: Surroundings,
    readonly playerId: number,
    readonly player: PlayerState,
    readonly now: number,
  ) {
    ({
      store: this.store,
      world: this.world,
      settings: this.settings,
      random: this.random,
    } = surroundings);
    this.records = new PlayerRecords(player, this.world);
    this.settle();
  }

  /**
   * Does what time alone has brought. A time may have been noted while the clock was ahead: whoever waits for one
   * first holds it to the latest that it can be now.
   */
  settle(): void {
    const { player, now } = this;
    for (const kind of ["pve", "pvp"] as const) {
      refillEnergy(player.energy[kind], energyRules(kind, player.level), now);
    }
    for (const hero of player.heroes) settleTraining(hero, now);
  }

  get unlocks() {
    return this.world.unlocksAt(this.player.level);
  }

  heroByInstance(instanceId: number): HeroState {
    const hero = this.player.heroes.find((owned) => owned.instanceId === instanceId);
    if (!hero) throw new Refusal("NOT_FOUND");
    return hero;
  }

  hero(heroId: string): HeroState | undefined {
    return this.player.heroes.find((owned) => owned.heroId === heroId);
  }
}
