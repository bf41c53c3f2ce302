// The caster shoots from where it stands; the look comes from the ability, not from its weapon.
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { Parallel } from "../actions/parallel";
import { Flare } from "../flare";
import { showHitEffect } from "../hit_effects";
import { MuzzleFlash } from "../muzzle_flash";
import { Projectile } from "../projectile";
import { partOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

export class AttackRanged extends StagedAbility {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster, targets, visuals } = use;
    const first = use.units[0]!;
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
      onStarted();
    };
    return [exec(start), flights, use.completion()];
  }
}
