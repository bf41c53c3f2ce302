/*
 * Lets a unit jump to a new place and face another way, after an optional delay. The jump and the
 * timed turn run side by side, and the arrival step follows once both are done.
 */
import type { Point } from "#platform/geometry";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { parallel } from "../actions/parallel";
import { sequence } from "../actions/sequence";
import type { IDirectionActionBuilder } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { arrival } from "./transfer_move_action_builder";

/**
 * Half of it, 0.2 s, is when the jump is highest and the layer changes; the turn follows one frame
 * later, because a sequence runs one step a frame.
 */
const JUMP_SECONDS = 0.4;

/** The unit turns at the top of a jump. */
export class ChangeDirActionBuilder implements IDirectionActionBuilder {
  build(
    unit: UnitObject,
    delay: number,
    from: Point,
    to: Point,
    layer: number,
    direction: number,
    onEnd?: () => void,
  ): IAction {
    return sequence([
      pause(delay),
      parallel([
        sequence([pause(JUMP_SECONDS / 2), exec(() => unit.setDirection(direction))]),
        move(unit, from, to, JUMP_SECONDS, layer, true),
      ]),
      arrival(unit, onEnd),
    ]);
  }
}
