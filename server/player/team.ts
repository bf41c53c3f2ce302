/*
 * Checks the wanted heroes and then stores them as the campaign team; all checks come before the
 * one assignment, so a refusal leaves the old team.
 */
import { Refusal } from "../request/refusal";
import { isTraining } from "./training_run";
import type { Turn } from "./turn";

const TEAM_SIZE = 3;

/** This one is the enemy there. */
export const HERO_AGAINST_HIMSELF = { missionUid: "arc04_step010_point003", heroId: "quor_base" };

/** Makes the heroes the campaign team when they are free to go. */
export function chooseTeam(turn: Turn, heroIds: readonly string[], missionUid: string): void {
  const isFree = (heroId: string) => {
    const hero = turn.hero(heroId);
    return hero !== undefined && !isTraining(hero);
  };
  // A set drops repeats: the same hero twice gives size 1 against length 2.
  const isWhole = heroIds.length > 0 && new Set(heroIds).size === heroIds.length;
  const { missionUid: hisMission, heroId: himself } = HERO_AGAINST_HIMSELF;
  if (!isWhole || !heroIds.every(isFree)) throw new Refusal("NOT_ALLOWED");
  if (missionUid === hisMission && heroIds.includes(himself)) throw new Refusal("NOT_ALLOWED");
  // One hero becomes that id and two nulls.
  turn.player.team = Array.from({ length: TEAM_SIZE }, (_, place) => heroIds[place] ?? null);
}
