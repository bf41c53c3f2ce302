// Bombs rain on the other party's half of the field, three for each target.

import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft, PartyRight } from "#game_core/fight/fight_constants";
import {
  callFunc,
  delayTime,
  fadeIn,
  moveTo,
  removeSelf,
  scaleTo,
  sequence,
  spawn,
} from "#platform/actions/actions";
import { easeCubicIn } from "#platform/actions/easing";
import type { Point } from "#platform/geometry";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import { loadPicture } from "../../client/effects/fight_assets";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import type { PartySlot } from "../player";
import { framesOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

/**
 * Counts entries of the target list, so a unit that is aimed at twice draws six bombs.
 */
const BOMBS_PER_TARGET = 3;
/** px above the lower edge. */
const LOWEST_FALL = 50;
/** px from a bomb's fall point to where it comes from. */
const OFFSET = { x: 500, y: 800 };
/**
 * The same for bomb and shadow, which is what makes them arrive together.
 */
const FALL_SECONDS = 0.75;
const FRAME_SECONDS = 0.08;
const BOMB_SCALE = 0.7;
const SHADOW_SCALE = 2;
const EXPLOSION_FADE_SECONDS = 0.1;
/** Over all rows of units. */
const TOP_ORDER = 5.5;

/**
 * One planned fall, worked out in full before any node is made; the bomb, its shadow and its
 * explosion all read from it.
 */
interface Bomb {
  to: Point;
  /** Smaller towards the top, where it falls farther away. */
  scale: number;
  delay: number;
  order: number;
}

export class AttackBombardment extends StagedAbility {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    // Runs with the last bomb, so the held units stay busy through the whole rain. The caster may
    // go free earlier, since the end of its animation also sets isComplete.
    const land = () => {
      use.strike();
      use.isComplete = true;
    };
    const start = () => {
      use.begin();
      use.onBlow(() => this.beginBombardment(use, land));
      use.endWithAnimation();
    };
    return [exec(onStarted), exec(start), use.completion()];
  }

  /** `onLast` runs when the last bomb lands. */
  private beginBombardment({ caster, units, self, target }: AbilityUse, onLast: () => void): void {
    const scene = caster.__scene;
    // Thrown inside the onBlow handler, which logs the error, strikes and completes the use, so
    // the fight does not hang.
    if (!scene || !target) throw new Error("A bombardment needs a field and explosions");
    const { random } = platform;
    const enemyId = caster.partyId === PartyLeft ? PartyRight : PartyLeft;
    const slots = caster.__player.__parties[enemyId] ?? [];
    // Sum of the gaps so far, each from 0.2 to 0.4 seconds. Two targets give six bombs and five
    // gaps, so the last bomb sets off after 1 to 2 seconds and lands 0.75 seconds later.
    let delay = 0;
    const bombs = Array.from({ length: BOMBS_PER_TARGET * units.length }, (): Bomb => {
      const depth = random();
      // In a scene of 1000 by 600 px, bombs on the right party fall at x from 500 to 1000. A depth
      // of 0.5 gives y = 50 + 0.5 * 250 = 175 and a scale of 0.85.
      const to = {
        x: ((enemyId === PartyLeft ? 0 : 1) + random()) * (scene.width / 2),
        y: LOWEST_FALL + depth * (scene.height / 2 - LOWEST_FALL),
      };
      const bomb = {
        to,
        scale: 0.7 + 0.3 * (1 - depth),
        delay,
        order: AttackBombardment.calcBombZOrder(to.y / scene.height, slots),
      };
      delay += 0.2 + 0.2 * random();
      return bomb;
    });
    const root = scene.getGameObjectsRootNode();
    bombs.forEach((bomb, index) => {
      const onFall = () => {
        // Delays only grow and all falls take equally long, so the last index is also the last to
        // land. The strike comes before the explosion is built and does not depend on it.
        if (index === bombs.length - 1) onLast();
        const explosion = this.buildExplosion(target);
        explosion.setPosition(bomb.to);
        explosion.setScale(bomb.scale * Utils.getScaleFactor());
        root.addChild(explosion, bomb.order);
      };
      root.addChild(makeBomb(self, bomb, onFall), bomb.order);
      root.addChild(makeShadow(bomb), -1);
    });
  }

  private buildExplosion(record: Dictionary): SpriteAnimation {
    const resId = framesOf(record);
    const look = { resId, scale: 1, angle: 0, delta: FRAME_SECONDS, iterations: 1 };
    return new SpriteAnimation(look, EXPLOSION_FADE_SECONDS);
  }

  /** Over the rows that stand behind the fall point, under those before it; `y` is a fraction. */
  static calcBombZOrder(y: number, slots: readonly PartySlot[]): number {
    // Fall point and slots are compared as fractions of the height. If slots of layers 3 and 5 lie
    // below the point, the result is min(5.5, 2.5, 4.5) = 2.5, half a step under the nearer row;
    // with no such slot it stays 5.5.
    const before = slots.filter(({ position }) => position.y < y);
    return Math.min(TOP_ORDER, ...before.map(({ defaultLayer }) => defaultLayer - 0.5));
  }
}

function makeBomb(self: Dictionary, bomb: Bomb, onFall: () => void): SpriteAnimation {
  const factor = Utils.getScaleFactor();
  const scale = BOMB_SCALE * factor;
  const node = new SpriteAnimation({
    resId: framesOf(self),
    scale,
    angle: 0,
    delta: FRAME_SECONDS,
  });
  // The middle of the left edge is the point of the picture that travels to the fall point.
  node.setAnchorPoint(0, 0.5);
  // About -58 degrees, the slope of the path; the factor below scales both offsets alike and so
  // leaves this angle valid.
  node.rotation = (-Math.atan2(OFFSET.y, OFFSET.x) * 180) / Math.PI;
  node.setPosition(bomb.to.x + OFFSET.x * factor, bomb.to.y + OFFSET.y * factor);
  node.setScale(bomb.scale);
  node.runAction(
    sequence(
      delayTime(bomb.delay),
      moveTo(FALL_SECONDS, bomb.to.x, bomb.to.y),
      callFunc(onFall),
      removeSelf(),
    ),
  );
  return node;
}

/** It shrinks and darkens while its bomb comes down. */
function makeShadow(bomb: Bomb): Sprite {
  const shadow = new Sprite(loadPicture(Utils.getShadowResId()));
  shadow.setPosition(bomb.to);
  shadow.setScale(SHADOW_SCALE * bomb.scale);
  shadow.opacity = 0;
  // Waits as long as its bomb does. Only the scaling is eased: for a bomb scale of 0.85 it goes
  // from 1.7 to 0.85, slowly at first, while the fade-in runs evenly.
  shadow.runAction(
    sequence(
      delayTime(bomb.delay),
      spawn(easeCubicIn(scaleTo(FALL_SECONDS, bomb.scale)), fadeIn(FALL_SECONDS)),
      removeSelf(),
    ),
  );
  return shadow;
}
