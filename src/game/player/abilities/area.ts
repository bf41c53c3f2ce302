// Strikes a whole party: the effect shows in its middle, where shots fly to as well.

import type { Dictionary } from "#game_core/fight/dictionary";
import type { Point } from "#platform/geometry";
import { makeParticles } from "../../client/effects/fight_assets";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { Parallel } from "../actions/parallel";
import { playSoundOf } from "../hit_effects";
import type { UnitObject } from "../objects/unit_object";
import { Projectile } from "../projectile";
import { animationOf, needText, partOf } from "../visual_record";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

/** Fraction of the scene's height by which the effect lies above the middle of the slots. */
const EFFECT_HEIGHT = 0.1;

export class Area extends StagedAbility {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster, targets } = use;
    const projectiles = partOf(use.visuals, "projectiles");
    const flights = new Parallel();
    const { x, y } = Utils.getPartyCenter(use.units);
    const center = { x, y: y + EFFECT_HEIGHT };
    const land = () => {
      use.strike();
      if (use.target) showInMiddle(caster, use.target, center);
    };
    const start = () => {
      use.begin();
      // What an earlier attack left behind must not answer this ability's shots.
      caster.spawnProjectile.disconnectAll();
      if (projectiles) {
        const { width = 0, height = 0 } = caster.__scene ?? {};
        const place = { x: center.x * width, y: center.y * height };
        Projectile.createProjectilesActions(projectiles, caster, targets, flights, place);
      }
      use.onBlow(() => {
        if (projectiles) use.isComplete = true;
        land();
      });
      // The group's first member only waits for the others.
      use.endWithAnimation(() => flights.getActionsLength() > 1);
    };
    return [exec(onStarted), exec(start), flights, use.completion()];
  }
}

/** `center` is in fractions of the scene's size. */
function showInMiddle(caster: UnitObject, record: Dictionary, center: Point): void {
  const scene = caster.__scene;
  if (!scene) return;
  const type = record.getString("type") ?? "particles";
  if (type === "particles") {
    playSoundOf(record);
    const particles = makeParticles(needText(record, "particles_id"));
    particles.autoRemoveOnFinish = true;
    particles.setNormalizedPosition(center.x, center.y);
    scene.addChild(particles);
  } else if (type === "spritesheet") {
    const look = animationOf(record, { scale: 1, delta: 0.1, iterations: -1 });
    const animation = new SpriteAnimation(look);
    animation.setPosition(center.x * scene.width, center.y * scene.height);
    scene.getGameObjectsRootNode().addChild(animation, 1);
  }
}
