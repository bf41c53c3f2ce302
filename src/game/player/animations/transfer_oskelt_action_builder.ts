// A claw of the three-headed boss brings the unit.
import { AnimationStateListener } from "../../../engine/anim/animation_state_listener";
import type { Point } from "../../../platform/geometry";
import { Utils } from "../../client/fight/utils";
import { game } from "../../globals";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { ITransferActionBuilder } from "../fight_tables";
import { loadAnimationController } from "../load_animation_controller";
import type { UnitObject } from "../objects/unit_object";
import { Skeleton } from "../skeleton";
import { arrival } from "./transfer_move_action_builder";

/** The mob whose model plays the claw. */
const CLAW_MOB = "poloz_oskelt_head1";
const CLAW_SCALE = 0.14;
/** px */
const CLAW_HEIGHT = 100;
const SECONDS_TO_DROP = 0.5;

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
    const { skeleton, controller, listener } = this.__createClaw();
    let isDone = false;
    const strike = () => {
      root.addChild(skeleton, layer);
      skeleton.setPosition(to.x, to.y + CLAW_HEIGHT);
      skeleton.visible = true;
      controller.setCurrentState("ability");
      listener.wait("idle", () => {
        isDone = true;
        skeleton.visible = false;
      });
    };
    return sequence([
      pause(delay),
      exec(strike),
      pause(SECONDS_TO_DROP),
      exec(() => {
        unit.setPosition(to);
        unit.setLayer(layer);
      }),
      wait(() => !isDone),
      exec(() => skeleton.removeFromParent()),
      arrival(unit, onEnd),
    ]);
  }

  /** Hidden; loaded with the command, so that the blow itself is not late. */
  __createClaw() {
    const mob = game.MobDatabase.getMob(CLAW_MOB);
    if (!mob) throw new Error(`No mob "${CLAW_MOB}" in the mob database`);
    const model = Utils.getMobModelResId(mob.getMeshResourceId() ?? "");
    const skeleton = Skeleton.load(model, CLAW_SCALE);
    skeleton.setScale(Utils.getScaleFactor());
    const controller = loadAnimationController(
      Utils.getAnimControllerResId(mob.getAnimationSetId() ?? ""),
    );
    const listener = new AnimationStateListener();
    skeleton.setAnimationController(controller);
    controller.addStateListener(listener);
    skeleton.setSkin("default");
    skeleton.visible = false;
    return { skeleton, controller, listener };
  }
}
