// What is stored of one player. It is kept as JSON: places that may be empty hold null there.
import type { PvpMatchAnswer } from "#game_core/proto/api";

export interface HeroState {
  readonly instanceId: number;
  readonly heroId: string;
  level: number;
  /** Gathered within the level. */
  exp: number;
  /** Item ids by equipment slot. */
  slots: (number | null)[];
  training?: TrainingRun | undefined;
}

export interface TrainingRun {
  startedAt: number;
  endsAt: number;
  /** Over; the level rises when the player has seen it. */
  isDone?: boolean;
  /** Hard currency for skipping the whole of it. */
  skipCost: number;
}

export interface EnergyState {
  value: number;
  /** The point that is being refilled counts from here; nothing runs at the maximum. */
  restoresSince?: number | undefined;
}

export interface ItemState {
  uid: string;
  rank: number;
}

export interface PassedPoint {
  uid: string;
  /** Mission points only. */
  stars?: number | undefined;
}

export interface PointAddress {
  arcUid: string;
  pointUid: string;
}

/** A mission under way. */
export interface MissionRun extends PointAddress {
  id: number;
  /** Hero ids in the order of their places, a guest last. */
  team: string[];
  finishedFights: string[];
  stars: number;
  /** JSON of the health that enemies keep from fight to fight. */
  enemyHealth?: string | undefined;
  /** Joined during the mission and stays when it is won. */
  guest?: HeroState | undefined;
}

export interface OpenFight {
  id: number;
  fightUid: string;
  /** Consumable ids taken along. */
  slots: (string | null)[];
}

export interface DailyMission {
  id: number;
  type: number;
  target: number;
  /** Level that counts, for the types that ask for one. */
  level?: number | undefined;
  status: "running" | "done" | "collected";
  progress: number;
  expiresAt: number;
  reward: { hard?: number; softCurrency?: number; consumableUid?: string };
}

export interface ArenaMatch {
  id: number;
  opponentId: number;
  skipPrice: number;
  /** As it was shown: the opponent may change meanwhile. */
  opponent: PvpMatchAnswer["opponent"];
}

export interface OpenArenaFight extends Pick<OpenFight, "id" | "slots"> {
  matchId: number;
  opponentId: number;
  startedAt: number;
}

export interface PlayerState {
  name: string;
  avatarUrl: string;
  /** The portal or phone system of his last login, as the client named it. */
  platform?: string | undefined;
  /** The language of that portal or phone: "ru", "en_US". */
  locale?: string | undefined;
  level: number;
  /** Account experience within the level. */
  reputation: number;
  soft: number;
  hard: number;
  energy: { pve: EnergyState; pvp: EnergyState };
  rating: number;
  lastArenaFightAt?: number | undefined;
  heroes: HeroState[];
  /** Hero ids by place. */
  team: (string | null)[];
  pvpTeam: (string | null)[];
  equippedConsumables: (string | null)[];
  consumables: Record<string, number>;
  /** All owned items by id, worn or not. */
  items: Record<number, ItemState>;
  /** Ids of the items that nobody wears, in the order they came. */
  inventory: number[];
  /** Passed points by opened arc. */
  arcs: Record<string, PassedPoint[]>;
  currentPoint?: PointAddress | undefined;
  run?: MissionRun | undefined;
  fight?: OpenFight | undefined;
  /** Given again when the same result is sent twice. */
  lastFightAnswer?: { id: number; fields: object } | undefined;
  /** The opponent who was offered, until he is fought or skipped. */
  match?: ArenaMatch | undefined;
  /** Apart from the campaign's: each may be under way in a tab of its own. */
  arenaFight?: OpenArenaFight | undefined;
  lastArenaAnswer?: { id: number; fields: object } | undefined;
  /** When made-up players next answer his request to join, or ask to join his clan. */
  clanNewsAt?: number | undefined;
  dailyMissions: DailyMission[];
  /** When each offer that has begun for him ends, by uid. One that is bought ends with that. */
  offerEnds?: Record<string, number> | undefined;
  tutorials: Record<string, string>;
  /** Events for the next answer, as they travel. */
  events: string[];
}
