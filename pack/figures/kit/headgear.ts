// What human heads wear.

import type { Shape } from "../../art/path";
import { EMPTY } from "./drawing";
import type { Layers } from "./hair";
import { HATS } from "./hats";
import { HELMETS } from "./helmets";

export interface Headgear extends Layers {
  /** Shadow that the brim drops on the forehead. */
  shade?: Shape;
  /** Nothing of face and hair can be seen. */
  closed?: boolean;
}

export const HEADGEAR = {
  none: { back: EMPTY, front: EMPTY },
  ...HATS,
  ...HELMETS,
} satisfies Record<string, Headgear>;

export type HeadgearId = keyof typeof HEADGEAR;
