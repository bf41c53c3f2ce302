// Effects that the simulation puts on a unit: particles at a bone, or pictures in turn.

import type { Dictionary } from "#game_core/fight/dictionary";
import { makeParticles } from "../../client/effects/fight_assets";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import { playSoundOf } from "../hit_effects";
import { animationOf, needText } from "../visual_record";
import type { UnitObject } from "./unit_object";

/** Above the unit's picture and all that hangs on it. */
const LOCAL_ORDER = 99;

/**
 * Needs a model with the named bone: a unit without a node and a node without that bone fail the
 * same check and throw.
 */
export function playParticles(unit: UnitObject, args: Dictionary): void {
  playSoundOf(args);
  const boneId = needText(args, "bone_id");
  const node = unit.getUnitNode();
  if (!node?.getBone(boneId)) {
    throw new Error(`Unit #${unit.__objectId} has no bone "${boneId}" for its particles`);
  }
  const particles = makeParticles(needText(args, "particles_id"));
  particles.setPosition(node.getBonePosition(boneId, true));
  // No reference to the emitter is kept here, so it has to take itself off the node when it has
  // finished.
  particles.autoRemoveOnFinish = true;
  node.addChild(particles);
}

export function playSpritesheet(unit: UnitObject, args: Dictionary): void {
  const effect = new SpriteAnimation(animationOf(args, { scale: 1, iterations: -1 }));
  effect.setScale(Utils.getScaleFactor());
  const isLocal = args.get("local")?.asBoolean() ?? false;
  effect.setPosition(unit.getBonePosition(needText(args, "bone_id"), isLocal));
  // A local effect hangs on the node and moves with it; any other goes to the field's root and
  // stays where the bone was at this moment.
  if (isLocal) unit.getUnitNode()?.addChild(effect, LOCAL_ORDER);
  else unit.__scene?.getGameObjectsRootNode().addChild(effect, unit.__layer);
  const id = args.getString("id");
  if (id === undefined) return;
  // An id names one effect per unit, so a second one replaces the first instead of lying over it.
  unit.__spritesheetEffects.get(id)?.removeFromParent();
  unit.__spritesheetEffects.set(id, effect);
}
