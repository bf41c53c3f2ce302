// Puts a human head together: hair behind, face, beard, hair, headgear.

import type { Ink } from "../../art/ink";
import type { HeadDrawing } from "./drawing";
import { drawFace, type FaceOptions } from "./face";
import { BEARDS, type BeardId, HAIR, type HairId } from "./hair";
import { HEADGEAR, type Headgear, type HeadgearId } from "./headgear";
import type { Look } from "./look";

export interface HumanHead extends FaceOptions {
  hair?: HairId;
  beard?: BeardId;
  gear?: HeadgearId;
  /** Worn below the headgear: an eye patch, goggles. */
  also?: HeadgearId;
}

const SHADE = "#5a3a78";

/**
 * Headgear is looked up first, as it decides whether a face is drawn at all; a missing hair,
 * beard, `gear` or `also` falls back to the "none" entry of its table.
 */
export function humanHead(ink: Ink, look: Look, head: HumanHead): HeadDrawing {
  const gear: Headgear = HEADGEAR[head.gear ?? "none"];
  // Closed headgear stands for the whole head: face, hair, beard and `also` are skipped, so those
  // options have no effect with it.
  if (gear.closed) return { back: gear.back(ink, look), front: gear.front(ink, look) };
  const hair = HAIR[head.hair ?? "none"];
  const also = HEADGEAR[head.also ?? "none"];
  // A burning colour in the look wins over one in `head`; the spread makes a copy, so the caller's
  // options stay unchanged.
  const face = look.burning ? { ...head, burning: look.burning } : head;
  // Handed to drawFace and not joined at the end, so that it stays under beard, hair and gear.
  const shade = gear.shade ? ink.fill(gear.shade, SHADE, 0.42) : "";
  return {
    back: gear.back(ink, look) + hair.back(ink, look),
    front: [
      drawFace(ink, look.skin, head.brow ?? look.hair, face, shade),
      BEARDS[head.beard ?? "none"](ink, look),
      hair.front(ink, look),
      also.front(ink, look),
      gear.front(ink, look),
    ].join(""),
  };
}
