/*
 * Plays a unit's coming or going as an animation state instead of a movement. After the delay the
 * sequence waits until the unit is idle, starts the state and holds until the idle callback sets
 * `isDone`; only then is the unit freed.
 */
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { Point } from "#platform/geometry";
import type { IAction } from "../actions/action";
import { delay as pause } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { ITransferActionBuilder } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { arrival } from "./transfer_move_action_builder";

/** The unit comes up or vanishes on the spot, by an animation of its own. */
export class TransferAnimActionBuilder implements ITransferActionBuilder {
  build(
    unit: UnitObject,
    delay: number,
    from: Point,
    to: Point,
    layer: number,
    onEnd?: () => void,
  ): IAction {
    // Towards the middle of the field is "in".
    const isComing = unit.partyId === PartyLeft ? to.x > from.x : to.x < from.x;
    let isDone = false;
    const start = () => {
      showNode(unit, true);
      // For the left party, a way from x 0 to x 200 plays "in" at 200. The way back plays "out" at
      // 200 too, and the node is hidden afterwards.
      unit.setPosition(isComing ? to : from);
      unit.setLayer(layer);
      unit.evokeAnimState(isComing ? "in" : "out");
      unit.waitIdleAndExec(() => {
        isDone = true;
        showNode(unit, isComing);
      });
    };
    return sequence([
      pause(delay),
      wait(() => unit.getCurrentAnimState() !== "idle"),
      exec(start),
      wait(() => !isDone),
      arrival(unit, onEnd),
    ]);
  }
}

function showNode(unit: UnitObject, visible: boolean): void {
  const node = unit.getUnitNode();
  if (node) node.visible = visible;
}
