/*
 * Lets a unit jump from one point to the other with a sound, once the delay has passed. The
 * closing step is a function of its own, which the builders that play an animation or a boss's
 * head use as well.
 */
import { AudioPlayer } from "#engine/audio/audio_player";
import { Sound } from "#game_core/model/enums";
import type { Point } from "#platform/geometry";
import { Config } from "../../core/config";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { sequence } from "../actions/sequence";
import type { ITransferActionBuilder } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";

/** The unit jumps there. */
export class TransferMoveActionBuilder implements ITransferActionBuilder {
  build(
    unit: UnitObject,
    delay: number,
    from: Point,
    to: Point,
    layer: number,
    onEnd?: () => void,
  ): IAction {
    return sequence([
      pause(delay),
      exec(() => new AudioPlayer(Sound.Jump).play()),
      move(unit, from, to, Config.JUMP_IN_DURATION, layer, true),
      arrival(unit, onEnd),
    ]);
  }
}

/** The end of every transfer. */
export function arrival(unit: UnitObject, onEnd: (() => void) | undefined): IAction {
  return exec(() => {
    // Freed before the callback, so that `onEnd` may already start something that waits for this
    // unit.
    unit.setBusy(false);
    onEnd?.();
  });
}
