// The boss's head slides to its target, threatens it for a moment, strikes and slides back.
import type { IAction } from "../actions/action";
import { delay } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { move } from "../actions/move_action";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAttackActionBuilder } from "../fight_tables";
import { UnitObject } from "../objects/unit_object";
import { onNext } from "../on_next";
import { StrikeWay } from "./strike_way";

const SLIDE_SECONDS = 0.24;
const THREAT_SECONDS = 1;
/** Gap to the target, as a share of the width that its model declares. */
const GAP_SHARE = 0.14;

export class MeleeOskeltAttachActionBuilder implements IAttackActionBuilder {
  build(
    attacker: UnitObject,
    target: UnitObject,
    damageHandler: (() => void) | undefined,
    _animTriggerId: string,
  ): IAction {
    const way = new StrikeWay();
    let hasLanded = false;
    const land = () => {
      hasLanded = true;
      attacker.__attackSoundHitPlayer.play();
      target.setBusy(false);
      damageHandler?.();
    };
    const start = () => {
      const width = target.getUnitNode()?.getSkeleton().width ?? 0;
      way.find(attacker, target.getPosition(), width * GAP_SHARE);
      UnitObject.setGroupBusy([attacker, target], true);
      attacker.evokeAnimState("attack_ready");
      onNext(attacker.dealDamage, land);
    };
    const end = () => {
      attacker.evokeAnimState("idle");
      // A blow that the animation does not report lands with its end.
      if (!hasLanded) attacker.dealDamage.notify();
      // Last: whoever waits for the head starts its next animation at once.
      attacker.setBusy(false);
    };
    return sequence([
      wait(() => UnitObject.isGroupBusy([attacker, target])),
      exec(start),
      move(attacker, way.from, way.to, SLIDE_SECONDS, target.defaultLayer),
      delay(THREAT_SECONDS),
      exec(() => attacker.evokeAnimState("attack_finish")),
      move(attacker, way.to, way.from, SLIDE_SECONDS, attacker.defaultLayer),
      exec(end),
    ]);
  }
}
