// What floors are made of.

import type { Material } from "./floor";
import { type Cell, cells, clamp01, noise, scatter, smoothStep } from "./noise";

/**
 * One scratch object for `plates` and `tracks`, so that no object is made for each point. Its
 * values hold until the next call of `cells`, so read them straight away.
 */
const cell: Cell = { border: 0, tint: 0 };

/** Height of a stone with rounded edges; `border` is the distance to its joint. */
const rounded = (border: number, edge: number) => 1 - (1 - clamp01(border / edge)) ** 2;

/** Rows of stones, each row shifted by half a stone. */
export const bricks =
  (ratio = 1, gap = 0.045, edge = 0.12): Material =>
  (across, away, spot) => {
    // `ratio` is the number of rows per unit of `away`: with 2, a stone is 1 wide and 0.5 deep.
    const row = Math.floor(away * ratio);
    const x = across + (row & 1) * 0.5 + scatter(row, 5) * 0.12;
    const column = Math.floor(x);
    const inX = Math.min(x - column, column + 1 - x);
    // Dividing by `ratio` brings the distance back to the units of `across`, so joints are equally
    // wide in both directions.
    const inY = Math.min(away * ratio - row, row + 1 - away * ratio) / ratio;
    // Shifts the border by up to half a gap either way, so that joints are not ruled lines.
    const wobble = (noise(across * 60, away * 60) - 0.5) * gap;
    const border = Math.min(inX, inY) - gap / 2 + wobble;
    spot.joint = 1 - smoothStep(0, gap, border);
    // The product falls off at all four edges and rounds the corners too; the last tenth sets
    // whole stones a little higher or lower.
    spot.height =
      rounded(inX - gap / 2, edge) * rounded(inY - gap / 2, edge) * 0.9 +
      scatter(column, row) * 0.1;
    spot.tint = scatter(column + 31, row - 17);
  };

/** Large square slabs with some cracks. */
export const slabs =
  (gap = 0.02): Material =>
  (across, away, spot) => {
    // Has to run first: it fills the whole spot, and the cracks then only raise the joint it has
    // set.
    bricks(1, gap, gap * 4)(across, away, spot);
    // Close to 0 where the noise passes through 0.5, which happens along thin winding lines: the
    // cracks. `where` then keeps them to patches.
    const crack = Math.abs(noise(across * 42 + 300, away * 42) - 0.5);
    const where = smoothStep(0.62, 0.72, noise(across * 11, away * 11 + 60));
    spot.joint = Math.max(spot.joint, (1 - smoothStep(0.004, 0.02, crack)) * where * 0.8);
  };

/** Rock or dried ground in irregular plates. */
export const plates =
  (gap = 0.05, glowing = 0): Material =>
  (across, away, spot) => {
    // The same bend goes to both coordinates and makes the straight cell borders wavy.
    const bend = noise(across * 24, away * 24) * 0.5;
    cells(across + bend, away + bend, cell, 0.95);
    spot.joint = 1 - smoothStep(gap * 0.25, gap, cell.border);
    spot.height = rounded(cell.border, gap * 3.4);
    spot.tint = cell.tint;
    // Without glow the field is not touched, so it keeps what the caller put there.
    if (glowing > 0) {
      const where = smoothStep(0.5, 0.8, noise(across * 9 + 40, away * 9));
      spot.glow = (1 - smoothStep(0, gap * 1.3, cell.border)) * where * glowing;
    }
  };

/** Earth, grass or snow: soft heaps and small grain. */
export const soil =
  (grain = 0.5, heap = 0.5): Material =>
  (across, away, spot) => {
    // Both noises run faster along `away` than `across`, so the heaps and the grain are wider than
    // they are deep.
    const wide = noise(across * 26, away * 40);
    const fine = noise(across * 130, away * 210);
    spot.height = wide * heap + fine * grain * 0.3;
    spot.tint = wide * 0.6 + fine * 0.4;
  };

/** Boards that run towards the far end. */
export const planks =
  (gap = 0.03, length = 3): Material =>
  (across, away, spot) => {
    const board = Math.floor(across);
    // Each board gets its own shift, so that the ends of neighbouring boards do not line up.
    const along = away / length + scatter(board, 3);
    const piece = Math.floor(along);
    const inX = Math.min(across - board, board + 1 - across);
    // Back from shares of a board to floor units: a tenth of a board of length 3 is 0.3.
    const inY = Math.min(along - piece, piece + 1 - along) * length;
    spot.joint = 1 - smoothStep(gap * 0.4, gap, Math.min(inX, inY * 0.8));
    spot.height = rounded(inX, gap * 3) * rounded(inY, gap * 3);
    // The grain changes ten times faster across the board than along it, and `board * 40` gives
    // neighbours different parts of the noise.
    spot.tint = scatter(board, piece) * 0.6 + noise(across * 90, away * 9 + board * 40) * 0.4;
  };

/** Metal plates with rivets. */
export const metal =
  (gap = 0.018): Material =>
  (across, away, spot) => {
    const [column, row] = [Math.floor(across), Math.floor(away)];
    const [x, y] = [across - column, away - row];
    const border = Math.min(x, 1 - x, y, 1 - y);
    spot.joint = 1 - smoothStep(gap * 0.5, gap, border);
    spot.height = rounded(border, gap * 2.5) * 0.8;
    // Taking the smaller distance to opposite edges folds the plate onto one quarter, so a single
    // distance gives four rivets, 0.09 in from the edges.
    const rivet = Math.hypot(Math.min(x, 1 - x) - 0.09, Math.min(y, 1 - y) - 0.09);
    spot.height += (1 - smoothStep(0.02, 0.035, rivet)) * 0.5;
    spot.tint = scatter(column, row) * 0.5 + noise(across * 50, away * 14) * 0.5;
  };

/** Stones between sleepers and two rails for each track; tracks run towards the far end. */
export const tracks =
  (gauge = 1.5, spacing = 4): Material =>
  (across, away, spot) => {
    // The nearest track; the distances below ignore the side, so one test serves both rails, at
    // 0.75 from the middle for a gauge of 1.5.
    const track = Math.round(across / spacing);
    const x = Math.abs(across - track * spacing);
    const rail = Math.abs(x - gauge / 2);
    const sleeper = away * 1.6 - Math.floor(away * 1.6);
    cells(across * 6, away * 6, cell);
    spot.height = rounded(cell.border, 0.3) * 0.5;
    spot.tint = 0.25 + cell.tint * 0.3;
    spot.joint = (1 - smoothStep(0, 0.12, cell.border)) * 0.6;
    // Sleepers replace the stones over 0.42 of each period of 0.625 and stick out past the rails,
    // to 1.17 for a gauge of 1.5.
    if (x < gauge * 0.78 && sleeper < 0.42) {
      const grain = noise(across * 12, away * 150);
      spot.height = 0.75 + grain * 0.1 - (sleeper < 0.05 || sleeper > 0.37 ? 0.25 : 0);
      spot.tint = 0.85 + grain * 0.15;
      spot.joint = sleeper > 0.37 ? 0.5 : 0.1;
    }
    // Comes last, because rails lie over both stones and sleepers. The band just outside a rail
    // gets a strong joint but keeps its height.
    if (rail < 0.075) {
      spot.height = 1;
      spot.tint = 0;
      spot.joint = 0;
      spot.glow = rail < 0.045 ? 0.55 : 0.1;
    } else if (rail < 0.12) spot.joint = 0.9;
  };
