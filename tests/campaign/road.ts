// Where a player goes next, and what he does when he is beaten.
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import type { MobId } from "#game_core/visuals/mob_looks";
import { isBoss } from "#pack/data/mobs/mob_rows";

/** After so many defeats in a row he plays the last ordinary mission of the road once more. */
export const DEFEATS_TO_GO_BACK = 2;
export const MOST_TRIES = 60;

/** A branch, or the side road behind a gate. */
export const isByway = (uid: string) => /step200|[a-z]$/.test(uid);

export const hasBoss = ({ fights }: Mission) =>
  fights.some(({ enemies }) => enemies?.some(({ id }) => isBoss(id as MobId)));

export const isGoodForPractice = (mission: Mission) => !hasBoss(mission) && !isByway(mission.uid);

/** Among equals the older act first. */
export function easiest(
  open: readonly Point[],
  missions: { getMission(uid: string): Mission | undefined },
): Point | undefined {
  const levelOf = ({ uid }: Point) => missions.getMission(uid)?.level ?? 0;
  return open.toSorted(
    (one, other) => levelOf(one) - levelOf(other) || (one.uid < other.uid ? -1 : 1),
  )[0];
}
