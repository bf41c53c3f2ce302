/*
 * Follows health from numbers to picture: healthCellValue and cutIntoCells divide it into cells,
 * HealthBar draws them, and CharacterStatePanel moves its bars over time and lines up effect
 * icons. The test pitch is started anew for each case and supplies the clock that
 * stage.platform.step moves on.
 */
import { beforeEach, expect, test } from "vitest";
import { Attribute } from "#game_core/model/units/attribute";
import { startTestPitch, type TestPitch } from "../testing/test_pitch";
import { cutIntoCells, healthCellValue } from "./health_cells";
import { CharacterStatePanel } from "./visuals/character_state_panel";
import { HealthBar } from "./visuals/health_bar";

let stage: TestPitch;

beforeEach(() => {
  stage = startTestPitch();
});

// Rows without a coefficient pass no average health attribute at all. For the high level only the
// number of cells is fixed, and its last cell may be any number.
test.each([
  { health: 1000, base: 1000, level: 1, cells: 3, last: 0.13 },
  { health: 600, base: 500, coefficient: 2, level: 1, cells: 3, last: 1 / 3 },
  // So little health, or none, still shows a bar.
  { health: 3, base: 1, coefficient: 1, level: 1, cells: 3, last: 1 / 3 },
  { health: 0, base: 0, level: 1, cells: 1, last: 1 },
  { health: 400000, base: 400000, level: 60, cells: 6, last: expect.any(Number) },
])("$health health on level $level make $cells cells", (row) => {
  const { health, base, level, coefficient, cells, last } = row;
  const value = healthCellValue({
    maxHealth: health,
    statHealthBaseValue: base,
    averageHealthAttr: coefficient === undefined ? undefined : new Attribute(coefficient),
    averageLevelId: level,
  });
  const cut = cutIntoCells(health, value);
  expect(cut.cellsAmount).toBe(cells);
  // Plain numbers are compared with a tolerance; the any-number matcher is already one and goes
  // through as it is.
  expect(cut.lastCell).toEqual(typeof last === "number" ? expect.closeTo(last) : last);
});

/** What each cell shows, from 0 to 1. */
function fills(bar: HealthBar, cells: number): number[] {
  // The bar's first child belongs to no cell. After it come three children per cell, the third
  // being the one whose width shows the fill, 16 when full: for the second cell that is index 1 *
  // 3 + 2 = 5.
  const tops = bar.getChildren().slice(1);
  return Array.from({ length: cells }, (_, i) => tops[i * 3 + 2]!.width / 16);
}

// A value below zero shows empty cells, and a count of zero still draws one cell.
test.each([
  { cellsAmount: 5, lastCell: 0.2, value: 0.5, shows: [1, 1, 0.5, 0, 0] },
  { cellsAmount: 3, lastCell: 0.1, value: 0.95, shows: [1, 1, 0.5] },
  { cellsAmount: 1, lastCell: 1, value: 0.4, shows: [0.4] },
  { cellsAmount: 2, lastCell: 0.5, value: -0.1, shows: [0, 0] },
  { cellsAmount: 0, lastCell: 1, value: 1, shows: [1] },
])("$cellsAmount cells at $value show $shows", ({ value, shows, ...cells }) => {
  const bar = new HealthBar(undefined, cells);
  // A new bar is full until setValue is called.
  expect(fills(bar, shows.length)).toEqual(shows.map(() => 1));
  bar.setValue(value);
  expect(fills(bar, shows.length)).toEqual(shows.map((share) => expect.closeTo(share)));
});

// Up to 15 cells the bar grows by 16 a cell, 15 * 16 = 240. Beyond that the width stays and the
// cells get narrower, 16 of them taking 15 each on average, and no more than 20 are drawn.
test.each([
  { cells: 15, drawn: 15, width: 240 },
  { cells: 16, drawn: 16, width: 240 },
  { cells: 30, drawn: 20, width: 240 },
])("$cells cells are drawn as $drawn, $width wide", ({ cells, drawn, width }) => {
  const record = { cellsAmount: cells, lastCell: 0.05 };
  expect(new HealthBar(undefined, record).width).toBeCloseTo(width);
  // The constructor writes the reduced count back into the record it was given, which is why the
  // test keeps hold of it.
  expect(record.cellsAmount).toBe(drawn);
});

// The first run goes from 1 towards 0 and stands at 0.5 after half its time. The second starts
// there, not at 0 or 1, so half its time later it is at 0.5 + 0.5 / 2 = 0.75.
test("a bar runs to its new value in 0.2 s, from where the last change had brought it", () => {
  const panel = new CharacterStatePanel({ cellsAmount: 5, lastCell: 0.2 });
  // The panel has to hang in the scene for the platform's steps to reach it.
  stage.pitch.addChild(panel);
  const bar = panel.attachHealthBar("shield", undefined, { cellsAmount: 1, lastCell: 1 });
  panel.setBarValue("shield", 0);
  stage.platform.step(0.1);
  expect(bar.getValue()).toBeCloseTo(0.5);
  panel.setBarValue("shield", 1);
  stage.platform.step(0.1);
  expect(bar.getValue()).toBeCloseTo(0.75);
  stage.platform.step(0.1);
  expect(bar.getValue()).toBe(1);
});

test("each effect has one icon, and the row closes up when one goes", () => {
  const panel = new CharacterStatePanel({ cellsAmount: 5, lastCell: 0.2 });
  // Children the panel had before are cut off by this count, which leaves the icons in the order
  // they were added.
  const before = panel.getChildren().length;
  const icons = () => panel.getChildren().slice(before);
  // The second "stun" finds its icon already there, so three calls make two icons.
  for (const id of ["stun", "stun", "bleed"]) panel.addEffectIcon(id, `fight:icons/${id}`);
  const [first, second] = icons();
  expect(icons()).toHaveLength(2);
  const x = first!.x;
  expect(second!.x).toBe(x + 16);
  panel.removeEffectIcon("stun");
  // With "stun" gone, "bleed" moves from x + 16 to x.
  expect(icons().map((icon) => icon.x)).toEqual([x]);
});
