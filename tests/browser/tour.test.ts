// All stops are checked in Node; here two subjects are really drawn, with the browser's own text.
import { expect, onTestFinished, test } from "vitest";
import { LOOKS } from "../play/tour/looks";
import { openTour } from "../play/tour/open_tour";

test("the tour of the fight has no flaw in a page", async () => {
  const pictures: string[] = [];
  const tour = await openTour(["fight"], (path) => pictures.push(path));
  onTestFinished(tour.close);
  for (const route of tour.routes) expect(await tour.walk(...route, LOOKS[1])).toEqual([]);
  expect(pictures).toContain("build/tour/fight-victory-ru-1024.png");
});

test("a new guest taps his way through all tutorials in a page", async () => {
  const tour = await openTour(["tutorials"]);
  onTestFinished(tour.close);
  for (const route of tour.routes) expect(await tour.walk(...route, LOOKS[0])).toEqual([]);
}, 300_000);
