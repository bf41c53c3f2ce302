// Three small tasks a day, new ones at midnight (UTC).

import { Feature } from "#game_core/model/enums";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { FIRST_HERO } from "../player/new_player";
import type { DailyMission, PlayerState } from "../player/player_state";
import { addConsumable } from "../player/stock";
import type { Turn } from "../player/turn";
import { Refusal } from "../request/refusal";

const DAY_MS = 86_400_000;
/** The first missions of the story have enough to tell. */
const FIRST_LEVEL = 2;

/** Types as the client knows them; it has a text for each. */
export const DailyMissionType = {
  WinMissions: 1,
  UpgradeItems: 2,
  WinArenaFights: 3,
  UseConsumables: 5,
  FindAlly: 6,
  ShowPower: 7,
  ReachLevel: 8,
} as const;
type DailyMissionType = (typeof DailyMissionType)[keyof typeof DailyMissionType];

interface Task {
  type: DailyMissionType;
  /** What the account must have opened to do it. */
  feature?: Feature;
  target: number;
  /** Level that counts. */
  level?: (turn: Turn) => number;
  /** For tasks that are done once and for all: how far the player is. One that he has done isn't given. */
  reached?: (player: PlayerState) => number;
  reward: (player: PlayerState) => DailyMission["reward"];
}

/** Called so in the client's texts. */
const SHOW_OF_POWER = "arc01_step005_point001";
const ALL_STARS = 3;
const LEVEL_TO_REACH = 4;

const TASKS: readonly Task[] = [
  {
    type: DailyMissionType.WinMissions,
    target: 3,
    level: (turn) => Math.max(1, highestMissionLevel(turn) - 2),
    reward: () => ({ hard: 5 }),
  },
  {
    type: DailyMissionType.UpgradeItems,
    feature: Feature.ItemUpgrade,
    target: 1,
    level: lowestItemLevel,
    reward: ({ level }) => ({ softCurrency: 100 * level }),
  },
  {
    type: DailyMissionType.WinArenaFights,
    feature: Feature.Arena,
    target: 3,
    reward: () => ({ hard: 5 }),
  },
  {
    type: DailyMissionType.UseConsumables,
    target: 2,
    reward: () => ({ consumableUid: "xpSphere_200" }),
  },
  {
    type: DailyMissionType.FindAlly,
    target: 1,
    reached: ({ heroes }) => heroes.filter(({ heroId }) => heroId !== FIRST_HERO).length,
    reward: () => ({ hard: 10 }),
  },
  {
    type: DailyMissionType.ShowPower,
    target: 1,
    reached: ({ arcs }) =>
      Object.values(arcs)
        .flat()
        .filter(({ uid, stars = 0 }) => uid === SHOW_OF_POWER && stars >= ALL_STARS).length,
    reward: () => ({ hard: 10 }),
  },
  {
    type: DailyMissionType.ReachLevel,
    target: LEVEL_TO_REACH,
    reached: ({ level }) => level,
    reward: () => ({ hard: 10 }),
  },
];

/** Gives new ones when their day has come, and sees which have been reached. */
export function settleDailyMissions(turn: Turn): void {
  const { player, now } = turn;
  for (const mission of player.dailyMissions) {
    mission.expiresAt = Math.min(mission.expiresAt, nextMidnight(now));
  }
  const isOver = player.dailyMissions.every(({ expiresAt }) => expiresAt <= now);
  if (isOver && player.level >= FIRST_LEVEL) {
    player.dailyMissions = newMissions(turn);
    turn.showsDailyMissions = true;
  }
  for (const mission of player.dailyMissions) {
    const task = TASKS.find(({ type }) => type === mission.type);
    if (task?.reached) advance(turn, mission, task.reached(player));
  }
}

function nextMidnight(now: number): number {
  return (Math.floor(now / DAY_MS) + 1) * DAY_MS;
}

function newMissions(turn: Turn): DailyMission[] {
  const { player, store, now, random, unlocks } = turn;
  const possible = TASKS.filter(
    ({ feature, reached, target }) =>
      !(feature && unlocks.isFeatureLocked(feature)) && (reached?.(player) ?? 0) < target,
  );
  const chosen = possible
    .map((task) => ({ task, place: random() }))
    .sort((a, b) => a.place - b.place)
    .slice(0, unlocks.getDailyMissionsSlotsNumber())
    .map(({ task }) => task);
  return chosen.map(({ type, target, level, reward }) => ({
    id: store.nextId("dailyMission"),
    type,
    target,
    level: level?.(turn),
    status: "running",
    progress: 0,
    expiresAt: nextMidnight(now),
    reward: reward(player),
  }));
}

/** Something was done; `level` is that of the mission or of the item. */
export function countForDailyMissions(
  turn: Turn,
  type: DailyMissionType,
  { amount = 1, level = Number.POSITIVE_INFINITY } = {},
): void {
  // What ends after midnight counts for the new day. The very first tasks wait for the end of the request.
  if (turn.player.dailyMissions.length > 0) settleDailyMissions(turn);
  for (const mission of turn.player.dailyMissions) {
    if (mission.type === type && level >= (mission.level ?? 0)) {
      advance(turn, mission, mission.progress + amount);
    }
  }
}

function advance(turn: Turn, mission: DailyMission, progress: number): void {
  if (mission.status !== "running" || progress <= mission.progress) return;
  mission.progress = Math.min(progress, mission.target);
  if (mission.progress === mission.target) mission.status = "done";
  turn.showsDailyMissions = true;
}

/** A second tap gets nothing more. */
export function collectDailyMission(
  turn: Turn,
  { id }: { id: number },
): { rewards: { account: Partial<api.AccountRewardsAnswer> } } {
  const { player } = turn;
  const mission = player.dailyMissions.find((mission) => mission.id === id);
  if (!mission) throw new Refusal("NOT_FOUND");
  if (mission.status === "collected") return { rewards: { account: {} } };
  if (mission.status !== "done") throw new Refusal("NOT_ALLOWED");
  mission.status = "collected";
  turn.showsDailyMissions = true;
  const { hard = 0, softCurrency = 0, consumableUid } = mission.reward;
  player.hard += hard;
  player.soft += softCurrency;
  if (consumableUid) addConsumable(player, consumableUid, 1);
  return { rewards: { account: { consumables: consumablesOf(mission) } } };
}

/** All of them: the client takes one that is missing for gone. */
export function dailyMissionsAnswer({ dailyMissions }: PlayerState): api.DailyMissionRecord[] {
  const statuses = { running: 0, done: 1, collected: 3 };
  return dailyMissions.map((mission) => {
    const { hard, softCurrency } = mission.reward;
    const consumables = consumablesOf(mission);
    return {
      id: mission.id,
      type: mission.type,
      params: { n1: mission.target, ...(mission.level ? { n2: mission.level } : {}) },
      status: statuses[mission.status],
      progress: mission.progress,
      expiresAt: SerializationService.serialize(new Date(mission.expiresAt)),
      rewards: { account: { hard, softCurrency, consumables } },
    };
  });
}

function consumablesOf({ reward: { consumableUid } }: DailyMission): api.ConsumableRewardAnswer[] {
  return consumableUid ? [{ consumableUid, amount: 1 }] : [];
}

/** Of those that can get better: he is asked for nothing that he has long outgrown and used up. */
function lowestItemLevel({ player, records }: Turn): number {
  const levels = Object.keys(player.items).flatMap((id) => {
    const item = records.item(Number(id));
    return item && item.rank < item.maxRank ? (item.description.requiredLevel ?? 1) : [];
  });
  return levels.length > 0 ? Math.min(...levels) : 1;
}

function highestMissionLevel({ player, world }: Turn): number {
  const levels = Object.values(player.arcs)
    .flat()
    .map(({ uid }) => world.missions.getMission(uid)?.level ?? 0);
  return Math.max(0, ...levels);
}
