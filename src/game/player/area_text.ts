import type { Color } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { LabelNode } from "#platform/text/label_node";
import { loadPicture } from "../client/effects/fight_assets";
import { textOf } from "../core/l10n/get_string";

const BRACKET_SCALE = 0.7;

/** "Apply to Group" between four corner brackets; a tap on it counts for the whole group. */
export function makeAreaText(color: Color, bracketResId: string, onTap: () => void): SceneNode {
  const root = new SceneNode();
  const label = new LabelNode(textOf("fight_apply_aoe"), "Arimo-BoldItalic", 40, color);
  label.onTouchEnded(onTap);
  root.addChild(label);
  const { width, height } = label;
  for (const [sideX, sideY] of [
    [-1, 1],
    [1, 1],
    [1, -1],
    [-1, -1],
  ] as const) {
    // The picture shows the upper left corner.
    const bracket = new Sprite(loadPicture(bracketResId));
    bracket.setScale(BRACKET_SCALE);
    bracket.flippedX = sideX > 0;
    bracket.flippedY = sideY < 0;
    bracket.setPosition((sideX * width) / 2, (sideY * height) / 2);
    root.addChild(bracket, sideX < 0 && sideY > 0 ? 1 : 0);
  }
  return root;
}
