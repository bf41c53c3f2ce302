/*
 * Runs `PageFiles` in Node against a stubbed `fetch` whose content type can be switched during the
 * test, to check that an HTML page in place of a sound makes the load wait instead of fail.
 */
import { setImmediate } from "node:timers/promises";
import { expect, test, vi } from "vitest";
import { startHeadlessPlatform } from "../platform";
import { PageFiles } from "./page_files";

test("the page of a network that wants a login is no sound: that comes after the login", async () => {
  let type = "audio/mpeg";
  vi.stubGlobal("window", globalThis);
  vi.stubGlobal("fetch", async () => new Response(type, { headers: { "content-type": type } }));
  const { loader, log, step } = startHeadlessPlatform(undefined, new PageFiles());
  log.level = "off";
  const run = async () => {
    for (let frame = 0; frame < 200; frame += 1) {
      step(0.1);
      // The download settles through promises, so each frame must also yield to the event loop.
      await setImmediate();
    }
  };
  loader.load("first.mp3");
  await run();
  type = "text/html; charset=utf-8";
  const failures: string[][] = [];
  loader.load("late.mp3", undefined, (failed) => failures.push(failed));
  await run();
  expect([failures, loader.isHeldUp]).toEqual([[], true]);
  type = "audio/mpeg";
  await run();
  expect(failures).toEqual([[]]);
  expect(loader.getContent("late.mp3")).toEqual(new TextEncoder().encode(type));
});
