/*
 * Follows one counted object through two pools that overlap, down to its last reference.
 */
import { expect, test } from "vitest";
import { startHeadlessPlatform } from "#platform/platform";
import { AutoreleasePool } from "./autorelease_pool";
import { RefCounted } from "./ref_counted";

test("a pool gives back what was autoreleased while it was the newest", () => {
  startHeadlessPlatform().log.level = "off";
  const old = new AutoreleasePool();
  // The count is 1 + 2 = 3, and the old pool owes one release.
  const effect = new RefCounted().retain().retain().autorelease();
  const next = new AutoreleasePool();
  // The new pool owes two; the count itself stays at 3 until a pool is drained.
  effect.autorelease().autorelease();
  // A new screen is built before the old one goes.
  old.release();
  expect([effect.retainCount(), AutoreleasePool.current()]).toEqual([2, next]);
  next.release();
  expect(effect.retainCount()).toBe(0);
  expect(() => effect.release()).toThrow();
  expect(() => AutoreleasePool.current()).toThrow("No active AutoreleasePool");
});
