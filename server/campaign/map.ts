// What the player can reach on the maps, and what passing a point brings.

import type { Point } from "#game_core/campaign/point";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import type { UnlockedHeroAnswer } from "#game_core/proto/api";
import { newHero } from "../player/new_player";
import type { HeroState, PassedPoint, PointAddress } from "../player/player_state";
import type { Turn } from "../player/turn";
import { Refusal } from "../request/refusal";

/** The point when the player can play it: the arc's first, a passed one, or one that a passed one leads to. */
export function playablePoint(turn: Turn, { arcUid, pointUid }: PointAddress): Point {
  const passed = openedArc(turn, arcUid);
  const points = turn.world.points.getPoints(arcUid);
  const point = points.find(({ uid }) => uid === pointUid);
  if (!point) throw new Refusal("NOT_FOUND");
  const isPassed = (uid: string) => passed.some((state) => state.uid === uid);
  const isOpen =
    point === points[0] ||
    isPassed(pointUid) ||
    points.some(({ uid, nextPointsUids }) => nextPointsUids.includes(pointUid) && isPassed(uid));
  if (!isOpen) throw new Refusal("NOT_ALLOWED");
  return point;
}

function openedArc({ player }: Turn, arcUid: string): PassedPoint[] {
  const passed = Object.hasOwn(player.arcs, arcUid) ? player.arcs[arcUid] : undefined;
  if (!passed) throw new Refusal("NOT_FOUND");
  return passed;
}

export function isPassed(turn: Turn, { arcUid, pointUid }: PointAddress): boolean {
  return openedArc(turn, arcUid).some(({ uid }) => uid === pointUid);
}

/** Stars only ever rise. Returns the arc that has opened with it, which was closed until now. */
export function markPassed(
  turn: Turn,
  { arcUid, pointUid }: PointAddress,
  stars?: number,
): string | undefined {
  const { player, world } = turn;
  const passed = openedArc(turn, arcUid);
  const before = passed.find(({ uid }) => uid === pointUid);
  if (!before) passed.push({ uid: pointUid, ...(stars === undefined ? {} : { stars }) });
  else if (stars !== undefined) before.stars = Math.max(before.stars ?? 0, stars);
  player.currentPoint = { arcUid, pointUid };

  const nextArc = world.arcOpenedBy.get(pointUid);
  if (nextArc === undefined || Object.hasOwn(player.arcs, nextArc)) return undefined;
  player.arcs[nextArc] = [];
  return nextArc;
}

/** The hero joins for good and takes the first free place; one who is there already only shows himself. */
export function grantHero(turn: Turn, { uid, level }: UnlockedHero): UnlockedHeroAnswer {
  const { player } = turn;
  let hero = turn.hero(uid);
  if (!hero) {
    const guest = player.run?.guest;
    hero = guest?.heroId === uid ? guest : makeHero(turn, uid, level);
    player.heroes.push(hero);
    takeFreePlace(player.team, uid);
  }
  const { instanceId, levelId, power, exp, availableSlotsNumber } = turn.records.hero(hero);
  return { id: uid, instanceId, level: levelId, power, xp: exp, slots: availableSlotsNumber };
}

export function makeHero({ store }: Turn, uid: string, level: number): HeroState {
  return newHero(store.nextId("hero"), uid, level);
}

export function takeFreePlace(team: (string | null)[], heroId: string): void {
  const place = team.indexOf(null);
  if (place >= 0 && !team.includes(heroId)) team[place] = heroId;
}
