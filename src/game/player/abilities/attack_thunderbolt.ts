// Lightning strikes each target, and the field shakes.
import type { ValueArray } from "#game_core/fight/value_array";
import { shake } from "../../client/effects/shake";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { delay } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { burstOnModel, playSoundOf } from "../hit_effects";
import type { UnitObject } from "../objects/unit_object";
import { framesOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

/** Seconds from the bolt to its damage. */
const DAMAGE_DELAY = 0.2;
/**
 * The largest scale caps the stretch before the factor for big bolts is applied, so a big bolt can
 * reach 0.8 * 1.5 = 1.2.
 */
const BOLT = { delta: 0.08, fade: 0.1, largestScale: 0.8, tint: { r: 220, g: 220, b: 220 } };
const FRONT_ROW_LAYER = 5;
/** Of bolts in the front row, and of one that strikes alone. */
const BIG = 1.5;

export class AttackThunderbolt extends StagedAbility {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster, units } = use;
    const frames = framesOf(use.self);
    const start = () => {
      use.begin();
      // Completion lets the step list go on to the delay and the damage. Should building the bolts
      // fail, onBlow has already struck, and the strike in land then does nothing.
      use.onBlow(() => {
        use.isComplete = true;
        AttackThunderbolt.buildThunderbolt(units, frames);
      });
      use.endWithAnimation();
    };
    const land = () => {
      use.strike();
      const { target } = use;
      if (target) {
        playSoundOf(target);
        // The list may name a unit more than once, and it then bursts once for each entry; those
        // already dead are passed over.
        for (const unit of units) if (!unit.isDead()) burstOnModel(unit, target);
      }
      caster.__player
        .getFight()
        .getGameObjectsLayer()
        .runAction(shake(1, 35, 20));
    };
    // The delay stands after completion, so the caster is already free when the damage and the
    // shaking come.
    return [exec(onStarted), exec(start), use.completion(), delay(DAMAGE_DELAY), exec(land)];
  }

  /** One for each living model, however many of its parts are aimed at. */
  static buildThunderbolt(units: readonly UnitObject[], frames: ValueArray): void {
    // Two parts of one model count as a single unit here, which then gets the big bolt of a lone
    // target. Dead units still count towards the number, though they get no bolt.
    const struck = [...new Set(units)];
    for (const unit of struck) {
      const scene = unit.__scene;
      if (!scene || unit.isDead()) continue;
      const { delta, fade, largestScale, tint } = BOLT;
      const look = { resId: frames, scale: 1, angle: 0, delta, iterations: 1 };
      const bolt = new SpriteAnimation(look, fade);
      const feet = unit.getBonePosition("ch_attach_shadow");
      const { height } = bolt.getContentSize();
      const isInFront = unit.__layer === FRONT_ROW_LAYER;
      // Stretches the bolt from the feet to the scene's upper edge. With a height of 600, feet at
      // 150 and a bolt of 500 px this is 0.9, capped to 0.8 below. A picture without height takes
      // the cap and avoids a division by zero.
      const reach = height > 0 ? (scene.height - feet.y) / height : largestScale;
      const size = isInFront || struck.length === 1 ? BIG : 1;
      bolt.setScale(Math.min(reach, largestScale) * size * Utils.getScaleFactor());
      // The lower end is the anchor, so scaling lets the bolt grow upwards and keeps its foot on
      // the unit.
      bolt.setAnchorPoint(0.5, 0);
      bolt.setPosition(feet);
      bolt.setFlippedX(isInFront);
      bolt.setColor(tint);
      scene.getGameObjectsRootNode().addChild(bolt, unit.__layer);
    }
  }
}
