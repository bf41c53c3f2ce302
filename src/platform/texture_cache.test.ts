/*
 * Runs the texture cache on a headless platform, where files come from a map and time moves only
 * through `advanceMs`. Both tests look at the state before and after such a step.
 */
import { expect, test } from "vitest";
import { startHeadlessPlatform } from "./platform";
import type { Texture } from "./texture";

/** As much of a PNG file as says its size. */
function pngHead(width: number, height: number): Uint8Array {
  // PNG keeps width at byte 16 and height at byte 20, both big-endian, as DataView writes by
  // default; 24 bytes end right after them.
  const bytes = new Uint8Array(24);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, 0x89504e47);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return bytes;
}

test("every image load answers once: twice asked for, held, missing, and without a URL", () => {
  const { textures, files, advanceMs, log } = startHeadlessPlatform();
  log.level = "off";
  files.set("a.png", pngHead(64, 32));
  const answers: [string, number | undefined][] = [];
  const ask = (name: string, url: string | undefined) =>
    textures.loadImage(url, (texture?: Texture) => answers.push([name, texture?.width]));
  ask("first", "a.png");
  ask("again", "a.png");
  expect(answers).toEqual([]);
  advanceMs(1);
  ask("held", "a.png");
  ask("missing", "b.png");
  ask("none", undefined);
  // Even a held image is not answered inside the call, so only the first two answers are in.
  expect(answers).toHaveLength(2);
  advanceMs(1);
  // Sorted, since the order among different loads is not promised.
  expect(answers.sort()).toEqual([
    ["again", 64],
    ["first", 64],
    ["held", 64],
    ["missing", undefined],
    ["none", undefined],
  ]);
});

test("a picture that nobody preloaded is the same texture before and after it arrives", () => {
  const { textures, files, advanceMs, log } = startHeadlessPlatform();
  log.level = "off";
  files.set("late.png", pngHead(10, 20));
  const texture = textures.addImage("late.png");
  expect(texture.width).toBe(0);
  advanceMs(1);
  expect([texture.width, texture.height]).toEqual([10, 20]);
  expect(textures.addImage("late.png")).toBe(texture);
});
