/*
 * Feeds a pacer ten seconds of computed ticks and counts those it accepts, with no browser or real
 * waiting.
 */
import { expect, test } from "vitest";
import { FramePacer } from "./frame_loop";

test.each([
  { display: "60 Hz, a little uneven", hz: 60, unevenMs: 1, frames: 600 },
  { display: "144 Hz", hz: 144, unevenMs: 0, frames: 600 },
  { display: "30 Hz", hz: 30, unevenMs: 1, frames: 300 },
])("ten seconds at $display bring $frames frames", ({ hz, unevenMs, frames }) => {
  const pacer = new FramePacer();
  let counted = 0;
  for (let tick = 0; tick < hz * 10; tick += 1) {
    // Every odd tick is late: at 60 Hz they fall near 0, 17.7, 33.3 and 51 ms.
    const nowMs = (tick * 1000) / hz + (tick % 2 ? unevenMs : 0);
    if (pacer.isDue(nowMs)) counted += 1;
  }
  expect(Math.abs(counted - frames)).toBeLessThanOrEqual(2);
});
