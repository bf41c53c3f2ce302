// An account under the server's own rules, with a clock: it trains as soon as it can, waits when it must, and
// spends no money but what it has won.
import type { Mission } from "#game_core/campaign/mission";
import type { Balance } from "#game_core/model/balance";
import { Feature } from "#game_core/model/enums";
import type { Random } from "#game_core/random";
import { finishFight } from "#server/campaign/finish_fight";
import { startFight, startMission } from "#server/campaign/missions";
import { experienceMissing, levelCap } from "#server/campaign/rewards";
import { levelUpHero, trainHero, useSpheres } from "#server/heroes/heroes";
import { newPlayer } from "#server/player/new_player";
import type { HeroState } from "#server/player/player_state";
import { Turn } from "#server/player/turn";
import { readSettings } from "#server/settings";
import { buyConsumable } from "#server/shop/shop";
import { Store } from "#server/store/store";
import { energyRules } from "#server/world/account_levels";
import { SPHERE } from "#server/world/shop_goods";
import type { World } from "#server/world/world";
import { makeFightBalance } from "../fight/fight_balance";
import { Expedition, type FightOutcome } from "./expedition";
import type { Hand } from "./hands";
import { dress, upgradeOne } from "./outfit";

/** Estimates: animations hold a fight's line, and entrance, result and preview take their time. */
const SHOWN_SLOWER = 1.5;
const SECONDS_A_FIGHT = 8;
const SECONDS_A_MISSION = 15;

/** The most useful first. */
export const RUNES = ["cons_heal_2", "cons_heal_1", "cons_healAll_1", "cons_damageAll_1"];

/** Seconds. */
export interface Spent {
  play: number;
  energy: number;
  training: number;
}

/**
 * Every method works on the one `turn`, and the account's time moves only through `pass`, which
 * replaces that turn. A Turn kept from before a `pass` still shows the old time, so read
 * `this.turn` again afterwards.
 */
export class Career {
  readonly spent: Spent = { play: 0, energy: 0, training: 0 };
  /** Waits of more than a minute; `at` counts the seconds played until then. */
  readonly stops: { at: number; cause: keyof Spent; seconds: number }[] = [];
  turn: Turn;
  private readonly store = new Store();
  private readonly balance: Balance;

  constructor(
    private readonly world: World,
    private readonly random: Random,
  ) {
    this.turn = this.turnAt(0, newPlayer("Ann", "", this.store.nextId("hero")));
    // `getItem` looks up `this.turn` at each call, so this one balance follows every `pass` and
    // also sees the copied account inside `suppose`.
    this.balance = makeFightBalance(world.mobs, { getItem: (id) => this.turn.records.item(id) });
  }

  pass(cause: keyof Spent, seconds: number): void {
    // Play is never a stop, and neither is a wait of exactly 60 seconds.
    if (cause !== "play" && seconds > 60) {
      this.stops.push({ at: this.spent.play, cause, seconds });
    }
    this.spent[cause] += seconds;
    // Turns count in milliseconds. Rounding up keeps a wait from ending a fraction before the
    // moment it was meant to reach.
    this.turn = this.turnAt(this.turn.now + Math.ceil(seconds * 1000), this.turn.player);
  }

  /** Until the team can set out. Who has run out of energy comes back when the bar is full. */
  prepare(team: readonly HeroState[], { energyCost }: Mission): void {
    // Trainings start before the wait for energy, so both run at once and only the rest counts as
    // training. With 10 minutes of training and 7 of energy, 420 seconds go to energy and 180 to
    // training.
    for (const hero of team) this.train(hero);
    const { player, now } = this.turn;
    const { max, restoreMs } = energyRules("pve", player.level);
    const { value, restoresSince = now } = player.energy.pve;
    if (value < energyCost) {
      // The point now being restored has been under way since `restoresSince`, and that time is
      // taken off. With 4 of 30 points, 60 seconds a point and 20 seconds already gone, the wait
      // is 26 * 60 - 20 = 1540 seconds.
      this.pass("energy", (restoresSince + (max - value) * restoreMs - now) / 1000);
    }
    const readyAt = Math.max(...team.map(({ training }) => training?.endsAt ?? 0));
    // Needs `this.turn.now`, as the `now` above is out of date once energy has been waited for. A
    // team without trainings gives a `readyAt` of 0, hence no wait.
    this.pass("training", Math.max(0, readyAt - this.turn.now) / 1000);
    for (const hero of team) if (hero.training) levelUpHero(this.turn, { id: hero.instanceId });
    // Comes after the level-ups, since new levels decide which items fit and how many slots there
    // are, and before the upgrade, which picks among worn items.
    dress(this.turn, team);
    const savings = team.map(({ level }) => this.world.heroLevels.getCost(level + 1));
    // Twice the price of everyone's next level stays untouched. If those cost 100, 150 and 250, an
    // upgrade may use only the gold above 1000. The team must not be empty, as `reduce` has no
    // starting value.
    upgradeOne(this.turn, team, 2 * savings.reduce((sum, cost) => sum + cost));
  }

  /** How it would go; nothing comes of it. */
  rehearse(team: readonly HeroState[], mission: Mission, hand: Hand): FightOutcome[] {
    const party = { heroIds: team.map(({ heroId }) => heroId), runes: this.runes(), hand };
    return new Expedition(this.balance, this.turn, mission, party).play(this.random);
  }

  /** Whatever `act` does to the account is forgotten afterwards. */
  suppose(act: (turn: Turn) => void): void {
    const { turn } = this;
    // While `act` runs, the copy stands in `this.turn`, so the career's own methods work on it
    // too.
    this.turn = this.turnAt(turn.now, structuredClone(turn.player));
    act(this.turn);
    this.turn = turn;
  }

  /**
   * The whole mission is played first, then told to the server fight by fight. The outcomes end at
   * the first defeat, so no fight is started after a lost one.
   */
  attempt(team: readonly HeroState[], mission: Mission, hand: Hand): FightOutcome[] {
    const outcomes = this.rehearse(team, mission, hand);
    const address = { arcUid: arcOf(mission.uid), pointUid: mission.uid };
    const equippedConsumables = this.runes().map((id, index) => ({ id, index }));
    for (const [index, { isWon, stock, seconds }] of outcomes.entries()) {
      const fight = { ...address, fightUid: mission.fights[index]!.uid, equippedConsumables };
      const { id } =
        index === 0
          ? startMission(this.turn, { team: team.map(({ heroId }) => heroId), fight }).fight
          : startFight(this.turn, fight);
      // Lies between start and finish, so the fight takes time on the server's clock as well. A
      // fight of 40 seconds on its line costs 40 * 1.5 + 8 = 68.
      this.pass("play", seconds * SHOWN_SLOWER + SECONDS_A_FIGHT);
      const end = { victory: isWon, missionState: "", heroesStates: new Map() };
      // Each outcome has its own `stock`, so the server hears what was left after this very fight,
      // not after the mission.
      finishFight(this.turn, { ...address, ...end, id: Number(id), consumableInventory: stock });
    }
    this.pass("play", SECONDS_A_MISSION);
    return outcomes;
  }

  /** One of each kind that has a slot, as far as the crystals go. */
  buyRunes(): void {
    const { player, unlocks } = this.turn;
    if (unlocks.isFeatureLocked(Feature.Runes)) return;
    // Only as many kinds as there are slots are considered, counted from the most useful. One that
    // is too dear is passed over, and the next may still be bought.
    for (const id of this.allowedRunes().slice(0, unlocks.getConsumablesSlotsNumber())) {
      const hard = this.world.consumables.getConsumable(id)!.cost;
      if (player.consumables[id] || player.hard < hard) continue;
      buyConsumable(this.turn, { consumableUid: id, amount: 1, hard });
    }
  }

  close(): void {
    this.store.close();
  }

  private train(hero: HeroState): void {
    const { turn } = this;
    if (hero.level >= levelCap(turn)) return;
    // A sphere is reckoned at 200 experience: 450 missing make 2.25, so 3 spheres. They are used
    // only if they close the whole gap.
    const amount = Math.ceil(experienceMissing(turn, hero) / 200);
    if (amount > 0 && amount <= (turn.player.consumables[SPHERE] ?? 0)) {
      useSpheres(turn, { heroId: hero.instanceId, consumables: [{ uid: SPHERE, amount }] });
    }
    const soft = this.world.heroLevels.getCost(hero.level + 1);
    // Asked anew, because the spheres may just have filled the gap.
    if (experienceMissing(turn, hero) > 0 || soft > turn.player.soft) return;
    trainHero(turn, { id: hero.instanceId, price: { soft, hard: 0 } });
  }

  private runes(): string[] {
    const { player, unlocks } = this.turn;
    // Filtered by what is held before the slots are counted, so a kind that has run out leaves its
    // place to the next in `RUNES`.
    const held = this.allowedRunes().filter((id) => player.consumables[id]);
    return held.slice(0, unlocks.getConsumablesSlotsNumber());
  }

  private allowedRunes(): string[] {
    const { level } = this.turn.player;
    return RUNES.filter((id) => this.world.consumables.getConsumable(id)!.requiredAccLvl <= level);
  }

  private turnAt(now: number, player: Turn["player"]): Turn {
    const { store, world, random } = this;
    const settings = readSettings({});
    // The clock stands still within a turn. The store is shared by all turns, the supposed ones
    // included.
    return new Turn({ store, world, settings, random, now: () => now }, 1, player, now);
  }
}

/**
 * "arc02_05" gives "arc02". The uid must hold an underscore, otherwise just its last character is
 * cut off.
 */
export const arcOf = (uid: string) => uid.slice(0, uid.indexOf("_"));
