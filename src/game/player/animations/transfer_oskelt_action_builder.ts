// A head of the three-headed boss comes out of the ground, lets the unit leap out of its mouth and sinks back.
import { AnimationStateListener } from "#engine/anim/animation_state_listener";
import type { Point } from "#platform/geometry";
import { ClippingNode } from "#platform/nodes/clipping_node";
import { Utils } from "../../client/fight/utils";
import { Config } from "../../core/config";
import { game } from "../../globals";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { ITransferActionBuilder } from "../fight_tables";
import { loadAnimationSet } from "../load_animation_controller";
import type { UnitObject } from "../objects/unit_object";
import { Skeleton } from "../skeleton";
import { arrival } from "./transfer_move_action_builder";

const HEAD_MOB = "poloz_oskelt_head1";
const HEAD_SCALE = 0.14;
/** px by which the head stands further back than the unit's place. */
const BEHIND_UNIT = 16;
/** Where the unit leaves the head, seen from the unit's place, in px. */
const MOUTH: Point = { x: -136, y: 190 };
const SECONDS_TO_RISE = 0.5;
/** What is under the floor is not seen: px around the head's foot. */
const ABOVE_FLOOR = { left: -400, right: 400, bottom: -24, top: 700 };

export class TransferOskeltActionBuilder implements ITransferActionBuilder {
  build(
    unit: UnitObject,
    delay: number,
    _from: Point,
    to: Point,
    layer: number,
    onEnd?: () => void,
  ): IAction {
    const root = unit.__scene?.getGameObjectsRootNode();
    if (!root) throw new Error(`Unit #${unit.__objectId} is on no field`);
    const { hole, controller, listener } = this.__createHead();
    const mouth = { x: to.x + MOUTH.x, y: to.y + MOUTH.y };
    let isGone = false;
    const rise = () => {
      root.addChild(hole, layer - 0.5);
      hole.setPosition(to.x, to.y + BEHIND_UNIT);
      hole.visible = true;
      controller.setCurrentState("in");
      listener.wait("idle", sink);
    };
    const sink = () => {
      controller.setCurrentState("out");
      listener.wait("idle", () => {
        isGone = true;
        hole.visible = false;
      });
    };
    return sequence([
      pause(delay),
      exec(rise),
      pause(SECONDS_TO_RISE),
      exec(() => unit.setLayer(layer)),
      move(unit, mouth, to, Config.JUMP_IN_DURATION, layer, true),
      wait(() => !isGone),
      exec(() => hole.removeFromParent()),
      arrival(unit, onEnd),
    ]);
  }

  /** Hidden; loaded with the command, so that the head is not late. */
  __createHead() {
    const mob = game.MobDatabase.getMob(HEAD_MOB);
    if (!mob) throw new Error(`No mob "${HEAD_MOB}" in the mob database`);
    const model = Utils.getMobModelResId(mob.getMeshResourceId() ?? "");
    const skeleton = Skeleton.load(model, HEAD_SCALE);
    skeleton.setScale(Utils.getScaleFactor() * Utils.getCrowdFactor());
    const controller = loadAnimationSet(mob.getAnimationSetId());
    const listener = new AnimationStateListener();
    skeleton.setAnimationController(controller);
    controller.addStateListener(listener);
    skeleton.setSkin("default");
    const { left, right, bottom, top } = ABOVE_FLOOR;
    const hole = new ClippingNode([
      { x: left, y: bottom },
      { x: right, y: bottom },
      { x: right, y: top },
      { x: left, y: top },
    ]);
    hole.addChild(skeleton);
    hole.visible = false;
    return { hole, controller, listener };
  }
}
