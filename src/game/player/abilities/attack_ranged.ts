// The caster shoots from where it stands; the look comes from the ability, not from its weapon.
import type { Dictionary } from "../../../game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { Parallel } from "../actions/parallel";
import type { IAbilityActionBuilder, TargetUnit } from "../fight_tables";
import { Flare } from "../flare";
import { showHitEffect } from "../hit_effects";
import { MuzzleFlash } from "../muzzle_flash";
import type { UnitObject } from "../objects/unit_object";
import { Projectile } from "../projectile";
import { partOf } from "../visual_record";
import { AbilityUse, unitsOf } from "./ability_use";

export class AttackRanged implements IAbilityActionBuilder {
  build(
    caster: UnitObject,
    targets: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    const use = new AbilityUse(caster, unitsOf(targets), visuals, abilityId);
    const first = targets[0]!.unit;
    const projectiles = partOf(visuals, "projectiles");
    const flare = partOf(visuals, "flare");
    const muzzle = partOf(visuals, "muzzle");
    const flights = new Parallel();
    const land = () => {
      use.isComplete = true;
      use.strike();
      if (use.target) showHitEffect(first, use.target);
    };
    const start = () => {
      use.begin();
      // Only now: shots that the caster still fires from before must not land this ability's damage.
      caster.spawnProjectile.disconnectAll();
      if (projectiles) {
        Projectile.createProjectilesActions(projectiles, caster, targets, flights);
      } else if (flare) {
        Flare.createFlare(flare, caster, [{ unit: first, uid: undefined }]);
      }
      if (muzzle) MuzzleFlash.create(caster, muzzle);
      use.onBlow(land);
      if (!projectiles) use.endWithAnimation();
      onStarted?.();
    };
    return use.play([exec(start), flights, use.completion()]);
  }
}
