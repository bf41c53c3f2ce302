// A flame or beam from the caster's muzzle; all targets are hit, the first one is aimed at.
import type { IAction } from "../actions/action";
import { delay } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { wait } from "../actions/wait";
import {
  FLAME_DAMAGE_DELAY,
  FlamethrowerActionBuilder,
  readFlame,
} from "../animations/flamethrower_action_builder";
import { splashOnEntry } from "../animations/ranged_attack_action_builder";
import type { TargetUnit } from "../fight_tables";
import { burstOnModel, playSoundOf } from "../hit_effects";
import { partOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

export class AttackFlamethrower extends StagedAbility {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster } = use;
    const flame = readFlame(use.self);
    const splash = partOf(use.self, "spawn");
    let hasStarted = false;
    const fire = () => {
      if (hasStarted) return;
      hasStarted = true;
      this.aimedAt(use.targets).forEach((target, index) => {
        // The caster goes free with the first flame's end.
        FlamethrowerActionBuilder.buildFlame(flame, caster, target, () => {
          if (index === 0) use.isComplete = true;
        });
      });
    };
    const start = () => {
      use.begin();
      if (splash) splashOnEntry(caster, "attack", splash);
      caster.spawnProjectile.disconnectAll();
      caster.spawnProjectile.connect(fire);
      // An animation that reports no shot must not hold up the fight.
      caster.waitIdleAndExec(fire);
    };
    const land = () => {
      use.strike();
      if (!use.target) return;
      playSoundOf(use.target);
      for (const unit of use.units) burstOnModel(unit, use.target);
    };
    return [
      exec(onStarted),
      exec(start),
      wait(() => !hasStarted),
      delay(FLAME_DAMAGE_DELAY),
      exec(land),
      use.completion(),
    ];
  }

  /** Who gets a flame of its own. */
  protected aimedAt(targets: readonly TargetUnit[]): readonly TargetUnit[] {
    return targets.slice(0, 1);
  }
}
