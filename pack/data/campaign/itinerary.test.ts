/*
 * Checks the place found for a point, by a rule over the points of all acts and by samples at the
 * edges of a station.
 */
import { expect, test } from "vitest";
import { fights } from "../../places/fights/fights";
import { ACTS } from "./acts";
import { placeOf } from "./itinerary";
import { layOut } from "./map";

test("no point plays in a place that only comes with a later act", () => {
  const bundleOf = (uid: string) =>
    fights.find(({ path }) => path === `${placeOf(uid)}.jpg`)!.bundle;
  // Bundles compare as text, so a place passes if its bundle sorts no later than the act's own,
  // such as "arcs_arc03_fight" for arc03.
  const tooEarly = ACTS.flatMap((act) =>
    layOut(act).filter(({ uid }) => bundleOf(uid) > `arcs_${act.id}_fight`),
  );
  expect(tooEarly.map(({ uid }) => uid)).toEqual([]);
});

test.each([
  ["the point before a change", "arc03_step001_point003", "north_pass"],
  ["the point of a change", "arc03_step001_point004", "north_harbour"],
  ["a later step", "arc03_step002_point001", "north_harbour"],
  ["a branch, like its root", "arc03_step007_point006c", "north_pass"],
  ["the end of the story", "arc07_step009_point001", "light_stairs"],
])("%s has its place", (_what, uid, place) => {
  expect(placeOf(uid)).toBe(place);
});
