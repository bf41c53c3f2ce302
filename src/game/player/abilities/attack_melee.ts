// The caster jumps to its target, strikes and jumps back.
import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { callFunc, delayTime, moveBy, sequence } from "#platform/actions/actions";
import { platform } from "#platform/platform";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { IN_FRONT } from "../animations/melee_attack_action_builder";
import { StrikeWay } from "../animations/strike_way";
import { burstOnModel, playSoundOf } from "../hit_effects";
import type { UnitObject } from "../objects/unit_object";
import { anchorOf, animationOf, need, partOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

/** Of the way there, and of the way back. */
export const LEAP_SECONDS = 0.24;
const SPLASH_FADE_SECONDS = 0.05;
/**
 * Seconds are for one direction, so down and up take 0.1 together; the delay counts from the
 * moment the splash appears.
 */
const JOLT = { delay: 0.09, seconds: 0.05, height: 50 };

export class AttackMelee extends StagedAbility {
  /**
   * Further targets, if there are any, are not kept busy: the leap, the strike and the effects
   * concern the first one.
   */
  protected override readonly holdsAll = false;

  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster } = use;
    const unit = use.units[0]!;
    // Filled by start, yet its points are handed to the moves before that, so find must change
    // them in place.
    const way = new StrikeWay();
    // Leaves isComplete to the end of the animation, so the caster does not leap back in mid-blow.
    // The burst needs a bone to sit on; the sound is played with or without one.
    const land = () => {
      use.strike();
      if (!use.target) return;
      if (use.target.exists("bone_id")) burstOnModel(unit, use.target);
      playSoundOf(use.target);
    };
    const start = () => {
      way.find(caster, unit.getPosition());
      use.begin();
      const hit = partOf(use.self, "hit");
      if (hit) {
        const listener = caster.getUnitNode()?.getStateListener();
        // Waits for the very state that begin() has just triggered, whichever animation the
        // visuals name.
        listener?.wait(use.animation, () => AttackMelee.buildHitAnimation(hit, caster));
      }
      use.onBlow(land);
      use.endWithAnimation();
    };
    const begin = [exec(onStarted), exec(start)];
    // A caster that aims at itself has nowhere to leap. The list then ends without waiting for
    // completion, while the blow and the end of the animation are still handled by what start has
    // set up.
    if (caster.getObjectId() === unit.getObjectId()) return begin;
    return [
      ...begin,
      move(caster, way.from, way.to, LEAP_SECONDS, unit.defaultLayer + IN_FRONT, true),
      use.completion(),
      move(caster, way.to, way.from, LEAP_SECONDS, caster.defaultLayer, true),
    ];
  }

  /** A splash at the caster's feet, under which the whole scene jolts. */
  static buildHitAnimation(hit: Dictionary, attacker: UnitObject): void {
    const root = attacker.__scene?.getGameObjectsRootNode();
    if (!root) return;
    const look = animationOf(hit);
    look.scale *= Utils.getScaleFactor();
    const { x, y } = anchorOf(hit);
    // Runs after the record's delay and reads the caster's position and layer only then, so the
    // splash appears where the caster has got to by that time.
    const show = () => {
      const splash = new SpriteAnimation(look, SPLASH_FADE_SECONDS);
      const isMirrored = attacker.partyId !== PartyLeft;
      splash.setFlippedX(isMirrored);
      // Mirroring the picture moves its anchor as well: an x of 0.3 becomes 0.7 for a caster of
      // the right party.
      splash.setAnchorPoint(isMirrored ? 1 - x : x, y);
      splash.setPosition(attacker.getBonePosition("ch_attach_shadow"));
      root.addChild(splash, attacker.__layer);
      const { delay, seconds, height } = JOLT;
      platform.director
        .getRunningScene()
        ?.runAction(
          sequence(delayTime(delay), moveBy(seconds, 0, -height), moveBy(seconds, 0, height)),
        );
    };
    root.runAction(sequence(delayTime(need(hit, "delay").asNumber()), callFunc(show)));
  }
}
