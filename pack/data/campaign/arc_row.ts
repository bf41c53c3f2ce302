// How the acts are written.
import type { HeroName } from "#game_core/balance/heroes";
import type { MobId } from "#game_core/visuals/mob_looks";
import type { DialogueId } from "../dialogues/dialogue_database";

export interface TalkRow {
  uid: string;
  talk: DialogueId;
}

/** Fights are counted from 1. */
export interface MissionRow {
  uid: string;
  fights: number;
  /** Plays before the first fight. */
  before?: DialogueId;
  /** Plays after a won fight. */
  after?: Readonly<Record<number, DialogueId>>;
  /** Played by the fights themselves, as some bosses' do. */
  during?: readonly DialogueId[];
  /** Joins after the mission. */
  hero?: HeroName;
  /** The hero shows himself in the first fight already, with this talk: he comes to help, or is helped. */
  entrance?: { talk: DialogueId; comes: "after the team" | "before the team" };
  /** Where it is not the mission's own. */
  heroLevel?: number;
  /** Who is cast here, where the mission's name or its talks tell who comes; else whoever lives at that step. */
  kinds?: readonly MobId[];
  /** Chosen by hand, as bosses are; everybody else is cast by strength. */
  enemies?: Readonly<Record<number, readonly MobId[]>>;
  /** Levels that such a fight's enemies stand above the mission. */
  above?: Readonly<Record<number, number>>;
  /**
   * What the preview makes of a boss whose fight follows a script, since his own power tells nothing about it: 1 is
   * a team of that level.
   */
  threat?: number;
}

export type PointRow = TalkRow | MissionRow;

export interface ArcRow {
  id: string;
  /** Levels of the first and the last mission of the road. */
  levels: readonly [number, number];
  /** Enemies by the step from which they appear. */
  kinds?: Readonly<Record<number, readonly MobId[]>>;
  /** Each step has its own enemies alone. */
  isJourney?: boolean;
  /** Of the cast fights, found by playing: at 1 they are won without pressing anything. */
  hardness?: number;
  road: readonly PointRow[];
  /** Blind roads against the dark god's minions, by the point where they leave the road. */
  branches?: Readonly<Record<string, readonly MissionRow[]>>;
  /** Behind a gate that opens at an account rank. */
  side?: { gate: { uid: string; rank: number }; road: readonly PointRow[] };
}
