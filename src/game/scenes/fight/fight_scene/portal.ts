// The gate at the enemies' edge through which minions come.
import { units } from "#engine/units";
import { removeSelf, scaleTo, sequence } from "#platform/actions/actions";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";

/** Units step out between both halves: these lie below and above all their layers. */
const BEHIND_ALL_UNITS = 0;
const BEFORE_ALL_UNITS = 6;
const CLOSING_SECONDS = 1;

export class Portal {
  private readonly halves: readonly Sprite[];

  constructor(field: SceneNode) {
    this.halves = [
      addHalf(field, "fight:portal_back.png", 0.6, BEHIND_ALL_UNITS),
      addHalf(field, "fight:portal_front.png", 0.75, BEFORE_ALL_UNITS),
    ];
  }

  close(): void {
    for (const half of this.halves) {
      half.runAction(sequence(scaleTo(CLOSING_SECONDS, 0), removeSelf()));
    }
  }
}

function addHalf(field: SceneNode, assetId: string, opacity: number, order: number): Sprite {
  const half = new Sprite(loadPicture(assetId));
  half.setScale(units.map("0.55vh") / (half.width || 1), units.map("0.9vh") / (half.height || 1));
  half.setPosition(units.map("0.97vw"), units.map("0.5vh"));
  half.opacity = 255 * opacity;
  field.addChild(half, order);
  return half;
}
