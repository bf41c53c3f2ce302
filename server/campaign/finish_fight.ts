// The end of a campaign fight. The fight itself runs in the client, so its verdict is believed; what it is
// worth is decided here.

import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import type { Mission } from "#game_core/campaign/mission";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { Player } from "#game_core/model/player/player";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { countForDailyMissions, DailyMissionType } from "../account/daily_missions";
import type { MissionRun, PointAddress } from "../player/player_state";
import { settleStock } from "../player/stock";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { isPassed, makeHero, markPassed, takeFreePlace } from "./map";
import { endRun } from "./missions";
import { missionState } from "./progress_records";
import { earnExperience, rewardDefeat, rewardVictory } from "./rewards";

export interface FightEnd extends PointAddress {
  id: number;
  victory: boolean;
  consumableInventory: ReadonlyMap<string, number>;
  /** Base64 of a JSON object: health of the enemies that keep it. */
  missionState: string;
  heroesStates: ReadonlyMap<string, { storage: number }>;
}

type FightEndAnswer = Omit<Fields<api.FinishFightAnswer>, "account">;

export function finishFight(turn: Turn, end: FightEnd): FightEndAnswer {
  const { player, world } = turn;
  if (player.lastFightAnswer?.id === end.id) return player.lastFightAnswer.fields as FightEndAnswer;
  const { run, fight } = player;
  const mission = run && world.missions.getMission(run.pointUid);
  if (!mission || fight?.id !== end.id) return unknownFight(turn, end);

  player.fight = undefined;
  const amount = settleStock(player, fight.slots, end.consumableInventory);
  countForDailyMissions(turn, DailyMissionType.UseConsumables, { amount });
  const fields = end.victory ? winFight(turn, mission, run, end) : loseFight(turn, mission, run);
  player.lastFightAnswer = { id: end.id, fields };
  return fields;
}

function winFight(turn: Turn, mission: Mission, run: MissionRun, end: FightEnd): FightEndAnswer {
  run.finishedFights.push(mission.fights[run.finishedFights.length]!.uid);
  const isUnharmed = run.team.every(
    (_, place) => (end.heroesStates.get(`health_${place}`)?.storage ?? 0) > 0,
  );
  if (isUnharmed || isRescue(turn, mission, run)) run.stars++;
  run.enemyHealth = readEnemyHealth(end.missionState);
  if (run.finishedFights.length < mission.fights.length) {
    welcomeGuest(turn, mission, run);
    return { missionState: serialized(run) };
  }
  const isFirstVictory = !isPassed(turn, run);
  const rewards = rewardVictory(turn, mission, run.team, isFirstVictory);
  const nextArcUid = markPassed(turn, run, run.stars);
  endRun(turn);
  countForDailyMissions(turn, DailyMissionType.WinMissions, { level: mission.level });
  return {
    missionState: serialized(run),
    finishMissionResult: { victory: true, rewards, nextArcUid },
  };
}

function loseFight(turn: Turn, mission: Mission, run: MissionRun): FightEndAnswer {
  const rewards = rewardDefeat(turn, mission, run.team);
  endRun(turn);
  return { missionState: serialized(run), finishMissionResult: { victory: false, rewards } };
}

/** The hero who showed himself in the fight that was just won. */
function guestOfLastFight(turn: Turn, mission: Mission, run: MissionRun): UnlockedHero | undefined {
  const joining = mission.rewards.account.unlockedHero;
  const isNew = joining && !turn.hero(joining.uid);
  return isNew && joining.unlockType?.fightId === run.finishedFights.length ? joining : undefined;
}

/** The guest began alone: the places of the field were not the team's, and tell nothing of it. */
function isRescue(turn: Turn, mission: Mission, run: MissionRun): boolean {
  const kind = guestOfLastFight(turn, mission, run)?.unlockType?.unlockType;
  return kind === HeroUnlockType.HeroUnlockTypeBeforeTeam;
}

/** Some heroes join during the mission and fight on with the team. */
function welcomeGuest(turn: Turn, mission: Mission, run: MissionRun): void {
  const joining = guestOfLastFight(turn, mission, run);
  if (!joining) return;
  run.guest = makeHero(turn, joining.uid, joining.level);
  // One who has to sit out the other fights must not be missed in them.
  if (run.team.length < Player.teamSize) run.team.push(joining.uid);
  takeFreePlace(turn.player.team, joining.uid);
}

/** Ended elsewhere, or long ago: the client returns to the map with what the server knows. */
function unknownFight(turn: Turn, end: FightEnd): FightEndAnswer {
  const team = turn.player.team.filter((heroId) => heroId !== null);
  const ended = { id: 0, pointUid: end.pointUid, finishedFights: [], stars: 0 };
  return {
    missionState: serialized(ended),
    finishMissionResult: {
      victory: false,
      rewards: { heroes: { units: earnExperience(turn, team, 0) } },
    },
  };
}

function serialized(run: Parameters<typeof missionState>[0]): string {
  return SerializationService.serialize(missionState(run));
}

/** Goes to the next fight as it came, when it is what it should be. */
function readEnemyHealth(base64: string): string | undefined {
  try {
    const health: unknown = JSON.parse(Buffer.from(base64, "base64").toString("utf8"));
    if (typeof health !== "object" || health === null || Array.isArray(health)) return undefined;
    const isHealth = (value: unknown) => typeof value === "number" && value >= 0 && value <= 1;
    return Object.values(health).every(isHealth) ? JSON.stringify(health) : undefined;
  } catch {
    return undefined;
  }
}
