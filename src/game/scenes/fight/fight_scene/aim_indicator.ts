// The mark on somebody who can be chosen as a target.
import {
  callFunc,
  delayTime,
  removeSelf,
  repeatForever,
  scaleTo,
  sequence,
} from "#platform/actions/actions";
import { easeSineInOut } from "#platform/actions/easing";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";

const GROW_SECONDS = 0.2;
const BREATH_SECONDS = 2;

const smoothScale = (seconds: number, scale: number) => easeSineInOut(scaleTo(seconds, scale));

export class AimIndicator extends SceneNode {
  private readonly inner: Sprite;
  private readonly outer: Sprite;

  constructor(innerAssetId: string, outerAssetId: string) {
    super();
    this.inner = new Sprite(loadPicture(innerAssetId));
    this.outer = new Sprite(loadPicture(outerAssetId));
    this.addChild(this.inner);
    this.addChild(this.outer);
  }

  /** The two rings appear one after the other and then breathe against each other. */
  born(): void {
    // Stops whatever still runs on the rings, since an old movement would go on changing the scale
    // set here.
    for (const ring of [this.inner, this.outer]) {
      ring.stopAllActions();
      ring.setScale(0);
    }
    this.inner.runAction(smoothScale(GROW_SECONDS, 1));
    // One breath takes four seconds, two towards the given scale and two back to 1.
    const breathe = (scale: number) =>
      repeatForever(sequence(smoothScale(BREATH_SECONDS, scale), smoothScale(BREATH_SECONDS, 1)));
    this.outer.runAction(
      sequence(
        delayTime(GROW_SECONDS),
        smoothScale(GROW_SECONDS, 1),
        callFunc(() => {
          // Both breaths start in this one callback, 0.4 seconds after born, when the outer ring
          // is full too. That keeps them in step: the outer shrinks to 0.9 while the inner grows
          // to 1.1.
          this.outer.runAction(breathe(0.9));
          this.inner.runAction(breathe(1.1));
        }),
      ),
    );
  }

  /** Leaves an empty node. */
  die(): void {
    // The breathing has no end of its own and would work against the shrinking.
    for (const ring of [this.inner, this.outer]) ring.stopAllActions();
    // A function, so that each ring gets actions of its own.
    const vanish = () => [smoothScale(GROW_SECONDS, 0), removeSelf()];
    this.outer.runAction(sequence(...vanish()));
    // The inner ring waits until the outer one has shrunk, and is gone after 0.4 seconds.
    this.inner.runAction(sequence(delayTime(GROW_SECONDS), ...vanish()));
  }
}
