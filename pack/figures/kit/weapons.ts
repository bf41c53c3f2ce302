// What the near hand holds.

import { BLADES } from "./blades";
import type { Drawing } from "./drawing";
import { GUNS } from "./guns";

export const WEAPONS = { ...BLADES, ...GUNS } satisfies Record<string, Drawing>;
