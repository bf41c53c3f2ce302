// Plays pictures one after another, for ever or a number of times.

import type { ValueArray } from "#game_core/fight/value_array";
import { animate, callFunc, fadeOut, repeatForever, sequence } from "#platform/actions/actions";
import type { Color, Point, Size } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "./fight_assets";

const PICTURE_ORDER = 9999;

export interface SpriteAnimationRecord {
  /** Asset ids of the frames, without endings. */
  resId: ValueArray;
  scale: number;
  /** Degrees */
  angle: number;
  /** Seconds per frame */
  delta: number;
  /** Below 1 or absent: until its owner removes it. */
  iterations?: number | undefined;
}

export class SpriteAnimation extends SceneNode {
  private readonly sprite: Sprite;

  /** After the last run the picture fades for `fadetime` seconds; then `onFinish`, and the node goes. */
  constructor(visuals: SpriteAnimationRecord, fadetime = 0, onFinish?: () => void) {
    super();
    const { resId, scale, angle, delta, iterations = 0 } = visuals;
    const frames = resId.impl.map((id) => loadPicture(id.asString()));
    const [first] = frames;
    if (!first) throw new Error("A sprite animation needs at least one frame");
    this.sprite = new Sprite(first);
    this.sprite.setScale(scale);
    this.sprite.rotation = angle;
    this.sprite.runAction(
      iterations > 0
        ? sequence(
            animate(frames, delta, iterations),
            fadeOut(fadetime),
            callFunc(() => {
              onFinish?.();
              this.removeFromParent();
            }),
          )
        : repeatForever(animate(frames, delta)),
    );
    this.addChild(this.sprite, PICTURE_ORDER);
  }

  setFlippedX(flipped: boolean): void {
    this.sprite.flippedX = flipped;
  }

  setFlippedY(flipped: boolean): void {
    this.sprite.flippedY = flipped;
  }

  setAnchorPoint(x: number | Point, y = 0): void {
    const anchor = typeof x === "number" ? { x, y } : x;
    this.setAnchor(anchor.x, anchor.y);
    this.sprite.setAnchor(anchor.x, anchor.y);
  }

  setColor(color: Color): void {
    this.color = color;
    this.sprite.color = color;
  }

  /** That of the frame shown. */
  override getContentSize(): Size {
    return this.sprite?.getContentSize() ?? super.getContentSize();
  }
}
