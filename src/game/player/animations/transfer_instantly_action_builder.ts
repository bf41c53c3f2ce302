/*
 * Puts the unit at its destination in a single step once the delay has passed. `onEnd` comes last,
 * so it finds the unit in place, on its layer and free for the next action.
 */
import type { Point } from "#platform/geometry";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import type { ITransferActionBuilder } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";

/** The unit stands there at once. */
export class TransferInstantlyActionBuilder implements ITransferActionBuilder {
  build(
    unit: UnitObject,
    delay: number,
    _from: Point,
    to: Point,
    layer: number,
    onEnd?: () => void,
  ): IAction {
    return sequence([
      pause(delay),
      exec(() => {
        unit.setPosition(to);
        unit.setLayer(layer);
        unit.setBusy(false);
        onEnd?.();
      }),
    ]);
  }
}
