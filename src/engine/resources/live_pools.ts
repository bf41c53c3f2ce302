// The autorelease pools that are not drained yet, oldest first. They are counted objects themselves.
import { assert } from "#platform/assert";
import type { AutoreleasePool } from "./autorelease_pool";

export const livePools: AutoreleasePool[] = [];

export function currentPool(): AutoreleasePool {
  const newest = livePools.at(-1);
  assert(newest, "No active AutoreleasePool");
  return newest;
}
