/*
 * Checks on a headless platform that image loads answer only after the call has returned and that
 * one URL means one texture. The clock moves only with `advanceMs`, so the state before and after
 * a picture's arrival can be compared.
 */
import { expect, test } from "vitest";
import type { Texture } from "../drawing/texture";
import { startHeadlessPlatform } from "../platform";

test("every image load answers once: twice asked for, held, missing, and without a URL", () => {
  const { textures, files, advanceMs, log } = startHeadlessPlatform();
  log.level = "off";
  files.setPicture("a.png", 64, 32);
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
  // Just "first" and "again", which shared one fetch, are answered by now; the other three wait
  // for the clock, even the held picture that needs no download.
  expect(answers).toHaveLength(2);
  advanceMs(1);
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
  files.setPicture("late.png", 10, 20);
  const texture = textures.addImage("late.png");
  expect(texture.width).toBe(0);
  advanceMs(1);
  expect([texture.width, texture.height]).toEqual([10, 20]);
  expect(textures.addImage("late.png")).toBe(texture);
});
