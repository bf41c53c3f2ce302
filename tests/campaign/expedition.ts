// Plays a mission's fights with what an account has. The account stays as it is.
import type { FightInfo } from "#game_core/campaign/fight_info";
import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import type { Mission } from "#game_core/campaign/mission";
import { MissionState } from "#game_core/campaign/mission_state";
import type { Calculator } from "#game_core/fight/calculator";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { TeamMember } from "#game_core/fight/team_member";
import type { Balance } from "#game_core/model/balance";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import { SynergyAux } from "#game_core/model/units/synergy_aux";
import type { Random } from "#game_core/random";
import type { Turn } from "#server/player/turn";
import { playPlan } from "../fight/play_fight";
import type { Hand } from "./hands";
import { meetsForemother, TEAM_SIZE } from "./teams";

/** Her fog counts frames, so these must be as short as a screen's. */
const FOREMOTHER_STEP = { stepSeconds: 1 / 60 };
/**
 * Share of full health; exactly half already brings the helpers.
 */
const HELP_AT_HEALTH = 0.5;

export interface Party {
  heroIds: readonly string[];
  /** By slot. */
  runes: readonly string[];
  hand: Hand;
}

export interface FightOutcome {
  isWon: boolean;
  /** On the fight's own line. */
  seconds: number;
  /** Runes that are left after it. */
  stock: ReadonlyMap<string, number>;
  /** Whether a hero's entrance came about. */
  wasHelped: boolean;
}

/**
 * Fights are played in order, and two things pass from one to the next: the stock of runes, and a
 * mission state with the finished fights and the enemies' health.
 */
export class Expedition {
  constructor(
    private readonly balance: Balance,
    private readonly turn: Turn,
    private readonly mission: Mission,
    private readonly party: Party,
  ) {}

  /** Up to the first fight that is lost. */
  play(random: Random): FightOutcome[] {
    const outcomes: FightOutcome[] = [];
    const state = new MissionState();
    // A new map, so runes used up here stay in the account until someone reports the fights.
    let stock: FightOutcome["stock"] = new Map(Object.entries(this.turn.player.consumables));
    for (const fight of this.mission.fights) {
      const outcome = this.fight(fight, state, stock, random);
      outcomes.push(outcome);
      // The lost fight stays in the list as its last entry. A mission is therefore won when every
      // outcome is, whatever the length of the list.
      if (!outcome.isWon) break;
      ({ stock } = outcome);
      // Must follow the fight: `fight` takes its own number from this list, so with two finished
      // the next is number 3.
      state.finishedFightsUids.push(fight.uid);
    }
    return outcomes;
  }

  private fight(
    fightInfo: FightInfo,
    missionState: MissionState,
    before: FightOutcome["stock"],
    random: Random,
  ): FightOutcome {
    const [left, right] = [new Team(), new Team()];
    const [starters, helpers] = this.lineUp(missionState.finishedFightsUids.length + 1);
    for (const member of this.members(starters)) left.add(member);
    for (const [slot, id] of this.party.runes.entries()) {
      // A rune that has run out keeps its slot with a count of 0, so the others do not move up.
      left.setConsumablesToSlot(id, before.get(id) ?? 0, slot);
    }
    for (const { id, levelId, power } of fightInfo.enemies ?? []) {
      const state = new MobState(id, levelId, power);
      right.add(TeamMember.fromCampaignFightMob(state, this.balance.mobs));
    }
    // Copied so that the previous outcome keeps its own counts. Consumables that were not taken
    // along pass through unchanged.
    const stock = new Map(before);
    let wasHelped = false;
    const onStep = (calc: Calculator) => {
      if (wasHelped || helpers.length === 0) return;
      // Watches the first starter only. If no unit stands in that place, 1 is assumed and nobody
      // comes.
      if ((calc.field.left.getUnit(0)?.getNormalizedHealth() ?? 1) > HELP_AT_HEALTH) return;
      wasHelped = true;
      for (const [index, member] of this.members(helpers).entries()) {
        // Helpers take the places behind the starters: three starters and a guest put him at 3,
        // while a team that joins a lone guest gets 1, 2 and 3.
        calc.addUnitToFight(member, PartyLeft, starters.length + index, { isNewUnit: true });
      }
    };
    const onEnd = (calc: Calculator) => {
      // Written into the shared mission state, which the next fight's plan receives.
      missionState.state = healthLeft(calc);
      for (const { consumable, number } of calc.field.left.consumables) {
        if (consumable) stock.set(consumable.id, number);
      }
    };
    // For other missions the condition is false, and spreading false adds nothing, so `playPlan`
    // keeps its own step.
    const manner = { hand: this.party.hand, ...(meetsForemother(this.mission) && FOREMOTHER_STEP) };
    const plan = { fightInfo, missionState, left, right };
    const { result, seconds } = playPlan(plan, this.balance, random, { onStep, onEnd }, manner);
    // Any result but "victory" counts as a defeat and ends the mission.
    return { isWon: result === "victory", seconds, stock, wasHelped };
  }

  /** Who begins that fight, and who comes when the first of them is half beaten. */
  private lineUp(number: number): [PlayerHero[], PlayerHero[]] {
    const { turn } = this;
    // Each id in the party must belong to a hero of the account.
    const team = this.party.heroIds.map((id) => turn.records.hero(turn.hero(id)!));
    const joining = this.mission.rewards.account.unlockedHero;
    // Once the account has the hero, there is no guest, so a mission repeated for practice is
    // fought by the team alone.
    if (!joining?.unlockType || turn.hero(joining.uid)) return [team, []];
    const guest = new PlayerHero(joining.uid, joining.level);
    const { fightId, unlockType } = joining.unlockType;
    // In the mission's other fights the guest walks along from the start, but last in line: a team
    // that already has `TEAM_SIZE` heroes leaves him out.
    if (number !== fightId) return [[...team, guest].slice(0, TEAM_SIZE), []];
    const isAlone = unlockType === HeroUnlockType.HeroUnlockTypeBeforeTeam;
    // Either the guest begins and the whole team comes to his aid, or the other way round.
    return isAlone ? [[guest], team] : [team, [guest]];
  }

  private members(team: readonly PlayerHero[]): TeamMember[] {
    const { heroes, items } = this.balance;
    const ids = team.map(({ heroId }) => heroId);
    const synergies = new SynergyAux(heroes);
    // Synergies are counted within the given group. Starters and helpers are built in separate
    // calls, so neither adds to the other's.
    return team.map((hero) =>
      TeamMember.fromPlayerHero(hero, heroes, items, synergies.querySynergyOfTeamMember(hero, ids)),
    );
  }
}

/** A boss that escapes comes back with its wounds. */
function healthLeft(calc: Calculator): string {
  const health = calc.fightAI.unitsRight.map((unit) => [unit.getId(), unit.getNormalizedHealth()]);
  // Keyed by unit id, for example {"boss":0.4}. Of several units with the same id, the last one's
  // health remains.
  return JSON.stringify(Object.fromEntries(health));
}
