// The caster leaps into the middle of a party, strikes and leaps back.
import type { Dictionary } from "#game_core/fight/dictionary";
import { callFunc, delayTime, sequence } from "#platform/actions/actions";
import type { Point } from "#platform/geometry";
import { shake } from "../../client/effects/shake";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { StrikeWay } from "../animations/strike_way";
import type { UnitObject } from "../objects/unit_object";
import { framesOf, partOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { LEAP_SECONDS } from "./attack_melee";
import { StagedAbility } from "./staged_ability";

/** Fraction of the scene's width by which the caster lands left of the party's middle. */
const LEFT_OF_MIDDLE = 0.125;
/**
 * Layer for the leap there; the leap back passes the caster's defaultLayer instead.
 */
const MIDDLE_ROW_LAYER = 3;

/**
 * The delay in seconds counts from the entry into the "attack" state, not from the landing.
 */
const FIRE = { delay: 0.4, scale: 1.4, fade: 0.05, anchorX: 0.3, anchorY: 0.1 };

export class AreaMelee extends StagedAbility {
  /**
   * Only the first target is kept busy until the strike, although the leap aims at the middle of
   * them all.
   */
  protected override readonly holdsAll = false;

  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster } = use;
    // The moves below take way.from and way.to while the list is being built, before start runs.
    // So find has to fill these same points in place; new point objects would never reach the
    // moves.
    const way = new StrikeWay();
    const start = () => {
      const middle = Utils.getPartyCenterInWorldSpace(use.units);
      // In a scene 1000 px wide this shifts the point 125 px to the left; the fire is placed at
      // the shifted point too.
      middle.x -= LEFT_OF_MIDDLE * (caster.__scene?.width ?? 0);
      way.find(caster, middle);
      // Names the state outright instead of using use.animation, so that the wait for "attack"
      // below matches the trigger.
      use.begin("attack");
      const fire = partOf(use.self, "hell_fire");
      if (fire) {
        const listener = caster.getUnitNode()?.getStateListener();
        listener?.wait("attack", () => AreaMelee.buildHellfireAnimation(fire, caster, middle));
      }
      // The blow frees the held target but does not set isComplete, so the leap back waits for the
      // end of the animation.
      use.onBlow(() => use.strike());
      use.endWithAnimation();
    };
    return [
      exec(onStarted),
      exec(start),
      move(caster, way.from, way.to, LEAP_SECONDS, MIDDLE_ROW_LAYER, true),
      use.completion(),
      move(caster, way.to, way.from, LEAP_SECONDS, caster.defaultLayer, true),
    ];
  }

  /** The ground cracks, fire breaks out before and behind the attacker, and the field shakes. */
  static buildHellfireAnimation(record: Dictionary, attacker: UnitObject, position: Point): void {
    const root = attacker.__scene?.getGameObjectsRootNode();
    if (!root) return;
    const add = (key: string, delta: number, order: number) => {
      const scale = FIRE.scale * Utils.getScaleFactor();
      const look = { resId: framesOf(record, key), scale, angle: 0, delta, iterations: 1 };
      const fire = new SpriteAnimation(look, FIRE.fade);
      fire.setAnchorPoint(FIRE.anchorX, FIRE.anchorY);
      fire.setPosition(position);
      root.addChild(fire, order);
    };
    const burn = () => {
      // The attacker's layer is read when the delay is over: on layer 3 the back fire gets order 2
      // and the front fire 3.
      add("crash_resource_id", 0.1, -1);
      add("back_fire_resource_id", 0.12, attacker.__layer - 1);
      add("front_fire_resource_id", 0.14, attacker.__layer);
      attacker.__player
        .getFight()
        .getGameObjectsLayer()
        .runAction(shake(1, 25, 30));
    };
    root.runAction(sequence(delayTime(FIRE.delay), callFunc(burn)));
  }
}
