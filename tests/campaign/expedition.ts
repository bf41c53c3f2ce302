// Sends teams into missions and counts what comes back.

import type { FightInfo } from "#game_core/campaign/fight_info";
import type { Mission } from "#game_core/campaign/mission";
import { MissionState } from "#game_core/campaign/mission_state";
import type { Calculator } from "#game_core/fight/calculator";
import { TeamMember } from "#game_core/fight/team_member";
import type { Balance } from "#game_core/model/balance";
import { AttackType } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import { SynergyAux } from "#game_core/model/units/synergy_aux";
import { type Random, seededRandom } from "#game_core/random";
import type { World } from "#pack/data/world";
import { HERO_AGAINST_HIMSELF } from "#server/player/team";
import { makeFightBalance } from "../fight/fight_balance";
import { playPlan } from "../fight/play_fight";
import type { Standing } from "./career";

const TEAM_SIZE = 3;

/** Out of reach for blades and fists most of the time, as the talks before her say. */
const FOREMOTHER = /^cx_foremother/;

export interface Tally {
  won: number;
  /** Fights won without losing a hero. */
  stars: number;
  /** Of all fights together. */
  seconds: number;
}

export class Expedition {
  private readonly balance: Balance;
  private readonly worn = new Map<number, Item>();
  private readonly synergies: SynergyAux;

  constructor(world: World) {
    const { worn } = this;
    this.balance = makeFightBalance(world.mobs, { getItem: (id) => worn.get(id) });
    this.synergies = new SynergyAux(this.balance.heroes);
  }

  /** One entry a fight. Each run draws other heroes; a lost fight does not end the mission. */
  visit(mission: Mission, standing: Standing, runs: number): Tally[] {
    const tallies = mission.fights.map((): Tally => ({ won: 0, stars: 0, seconds: 0 }));
    for (let run = 0; run < runs; run++) {
      const random = seededRandom(run);
      const heroes = this.chooseHeroes(mission, standing, random);
      const state = new MissionState();
      for (const [index, fight] of mission.fights.entries()) {
        this.play(fight, state, this.makeTeam(heroes, standing), random, tallies[index]!);
        state.finishedFightsUids.push(fight.uid);
      }
    }
    return tallies;
  }

  private chooseHeroes(mission: Mission, { heroes }: Standing, random: Random): string[] {
    const needsRanged = mission.fights.some(({ enemies }) =>
      enemies?.some(({ id }) => FOREMOTHER.test(id)),
    );
    const isMelee = (id: string) =>
      this.balance.heroes.getHero(id)?.getDefaultCharacter()?.getAttackType() === AttackType.Melee;
    const { missionUid, heroId } = HERO_AGAINST_HIMSELF;
    const free = heroes.filter(
      (id) => !(needsRanged && isMelee(id)) && !(mission.uid === missionUid && id === heroId),
    );
    const guest = mission.rewards.account.unlockedHero;
    if (guest?.unlockType) free.push(guest.uid);
    const count = Math.min(TEAM_SIZE, free.length);
    return Array.from(
      { length: count },
      () => free.splice(Math.floor(random() * free.length), 1)[0]!,
    );
  }

  private makeTeam(heroIds: readonly string[], { level, equipment }: Standing): Team {
    const { heroes, items } = this.balance;
    const team = new Team();
    this.worn.clear();
    for (const [index, id] of heroIds.entries()) {
      const hero = new PlayerHero(id, level);
      for (const [slot, item] of (equipment[index] ?? []).entries()) {
        this.worn.set(item.id, item);
        hero.addItem(item.id, slot);
      }
      const synergies = this.synergies.querySynergyOfTeamMember(hero, heroIds);
      team.add(TeamMember.fromPlayerHero(hero, heroes, items, synergies));
    }
    return team;
  }

  private play(
    fightInfo: FightInfo,
    missionState: MissionState,
    left: Team,
    random: Random,
    tally: Tally,
  ): void {
    const right = new Team();
    for (const { id, levelId, power } of fightInfo.enemies ?? []) {
      const state = new MobState(id, levelId, power);
      right.add(TeamMember.fromCampaignFightMob(state, this.balance.mobs));
    }
    const plan = { fightInfo, missionState, left, right };
    const { result, seconds } = playPlan(plan, this.balance, random, {
      onEnd: (calc) => {
        missionState.state = healthLeft(calc);
        if (calc.fightAI.unitsLeft.every((hero) => !hero.isDead())) tally.stars++;
      },
    });
    tally.seconds += seconds;
    if (result === "victory") tally.won++;
  }
}

/** A boss that escapes comes back with its wounds. */
function healthLeft(calc: Calculator): string {
  const health = calc.fightAI.unitsRight.map((unit) => [unit.getId(), unit.getNormalizedHealth()]);
  return JSON.stringify(Object.fromEntries(health));
}
