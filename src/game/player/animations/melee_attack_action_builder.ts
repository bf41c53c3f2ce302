// The attacker jumps to its target, strikes and jumps back.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Sound } from "#game_core/model/enums";
import type { Point } from "#platform/geometry";
import { Config } from "../../core/config";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAttackActionBuilder } from "../fight_tables";
import { UnitObject } from "../objects/unit_object";
import { onNext } from "../on_next";
import { StrikeWay } from "./strike_way";

/** Over its target, under whoever stands in the next row. */
export const IN_FRONT = 0.01;

/**
 * The animation and the jumps run side by side: the blow lands when `dealDamage` is notified, and
 * the way back starts only when the jump there is over and the attacker is idle. The target is
 * freed by the blow, the attacker at the very end.
 */
export class MeleeAttackActionBuilder implements IAttackActionBuilder {
  build(
    attacker: UnitObject,
    target: UnitObject,
    damageHandler: (() => void) | undefined,
    animTriggerId: string,
  ): IAction {
    const way = new StrikeWay();
    // Filled in by `start` and not replaced: the moves below already hold this object and read it
    // at every update.
    const home: Point = { x: 0, y: 0 };
    let isIdle = false;
    let hasLanded = false;

    const land = () => {
      hasLanded = true;
      attacker.__attackSoundHitPlayer.play();
      target.setBusy(false);
      damageHandler?.();
    };
    const start = () => {
      // Looked up after the wait, since either unit may have moved by then.
      way.find(attacker, target.getPosition());
      Object.assign(home, attacker.__defaultPosition);
      UnitObject.setGroupBusy([attacker, target], true);
      attacker.evokeAnimTrigger(animTriggerId);
      attacker.waitIdleAndExec(() => {
        isIdle = true;
        // A blow that the animation does not report lands with its end.
        if (!hasLanded) attacker.dealDamage.notify();
      });
      // Taken once, so a second report of the same animation does not hurt again.
      onNext(attacker.dealDamage, land);
    };
    const turn = wait(() => UnitObject.isGroupBusy([attacker, target]));
    const release = exec(() => attacker.setBusy(false));
    // Striking oneself needs no way there or back; the unit is freed in the frame after the start,
    // without waiting for the blow.
    if (attacker.getObjectId() === target.getObjectId()) {
      return sequence([turn, exec(start), release]);
    }
    const jump = Config.MELEE_JUMP_DURATION;
    return sequence([
      turn,
      exec(start),
      exec(() => new AudioPlayer(Sound.Jump).play()),
      move(attacker, way.from, way.to, jump, target.defaultLayer + IN_FRONT, true),
      wait(() => !isIdle),
      move(attacker, way.to, home, jump, attacker.defaultLayer, true),
      release,
    ]);
  }
}
