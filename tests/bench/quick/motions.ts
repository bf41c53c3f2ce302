// What keeps a screen busy frame after frame. Each returns the ms of the frames in which it really went on.
import { InventoryWidget } from "#game/client/ui/items/inventory_widget";
import { game } from "#game/globals";
import { openMap } from "../../play/campaign_map";
import { castAbility, FULL_FIGHT, openFight, unitsOf } from "../../play/fights";
import type { Visitor } from "../../play/visitor";
import { openCollection } from "../../play/wardrobe";
import type { Stopwatch } from "./stopwatch";

/**
 * The visitor plays the motion, and the stopwatch collects the ms of the frames that the motion
 * lets count.
 */
type Motion = (visitor: Visitor, stopwatch: Stopwatch) => Promise<number[]>;

/**
 * Used at both ends: the bench's player gets this many items, and the list motion refuses to
 * measure fewer.
 */
export const ITEMS = 500;
/**
 * Only flings that moved something are counted, so those that hit an end and turn round come on
 * top.
 */
const FLINGS = 16;
const FIGHTS = 3;
const HEROES = 3;
const SECONDS_BETWEEN_CASTS = 2;

/**
 * With `satisfies` the three keys stay literal, so a caller can only ask for a motion that exists.
 */
export const MOTIONS = { map, list, fight } satisfies Record<string, Motion>;

/** The longest road, to its end and back. */
async function map(visitor: Visitor, stopwatch: Stopwatch): Promise<number[]> {
  const arcs = game.ArcDatabase.getArcs();
  const longest = arcs.reduce((one, other) =>
    other.pointsUids.length > one.pointsUids.length ? other : one,
  );
  const { scrollWidget } = await openMap(visitor, longest.id);
  await visitor.settle();
  const place = () => Math.abs(scrollWidget.__offset.x);
  // The resting place is read here, before the first fling, so frames that stand still before or
  // between flings are left out.
  return stopwatch.record(changes(place), () =>
    flingToAndFro(visitor, place, (way) => visitor.fling({ x: 683, y: 300 }, { x: way * 500 })),
  );
}

async function list(visitor: Visitor, stopwatch: Stopwatch): Promise<number[]> {
  await openCollection(visitor);
  const panel = visitor.find(
    { where: (widget) => widget instanceof InventoryWidget },
    InventoryWidget,
  );
  const count = panel.__list.__rows.flatMap(({ records }) => records).length;
  if (count < ITEMS) throw new Error(`The list has only ${count} items`);
  const grid = panel.__inventoryScroll;
  const middle = visitor.centreOf(grid);
  const place = () => grid.scrolled;
  return stopwatch.record(changes(place), () =>
    flingToAndFro(visitor, place, (way) => visitor.fling(middle, { y: way * 250 })),
  );
}

/** Each hero casts once; frames count while all six stand. The first fight counts too, in which all is new. */
async function fight(visitor: Visitor, stopwatch: Stopwatch): Promise<number[]> {
  const times: number[] = [];
  for (let round = 0; round < FIGHTS; round++) {
    const scene = await openFight(visitor, FULL_FIGHT);
    const allStand = () => unitsOf(scene).length === 2 * HEROES;
    const play = async () => {
      // The first caster moves on by one each round: 0, 1, 2, then 1, 2, 0, then 2, 0, 1. Once a
      // unit has fallen no frame counts, so casting stops too.
      for (let slot = 0; slot < HEROES && allStand(); slot++) {
        await castAbility(visitor, scene, (slot + round) % HEROES);
        await visitor.wait(SECONDS_BETWEEN_CASTS);
      }
    };
    times.push(...(await stopwatch.record(allStand, play)));
  }
  return times;
}

/** Turns round where a fling has moved nothing. */
async function flingToAndFro(
  visitor: Visitor,
  place: () => number,
  fling: (way: number) => Promise<void>,
): Promise<void> {
  // Starts with way -1. A fling at an end leaves the place as it was, so it turns the way and
  // isn't counted. If the very first moves nothing, the motion can't be measured, and it throws.
  for (let done = 0, way = -1; done < FLINGS; ) {
    const before = place();
    await fling(way);
    await visitor.wait(0.8);
    if (place() !== before) done++;
    else if (done > 0) way = -way;
    else throw new Error("A fling moves nothing");
  }
}

/**
 * Keeps the last reading between calls, so it must be asked once a frame. Readings of 0, 0, 12, 12
 * after a start at 0 give no, no, yes, no.
 */
function changes(read: () => number): () => boolean {
  let last = read();
  return () => {
    const before = last;
    last = read();
    return last !== before;
  };
}
