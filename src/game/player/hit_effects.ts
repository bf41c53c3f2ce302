// What is seen and heard on a unit that a blow or an ability has reached.

import { AudioPlayer } from "#engine/audio/audio_player";
import type { Dictionary } from "#game_core/fight/dictionary";
import { makeParticles } from "../client/effects/fight_assets";
import { SpriteAnimation } from "../client/effects/sprite_animation";
import { Utils } from "../client/fight/utils";
import type { UnitObject } from "./objects/unit_object";
import { anchorOf, animationOf, needText } from "./visual_record";

/** Particles that also show a lasting effect have no end of their own. */
const LONGEST_BURST_SECONDS = 0.5;

/** Particles or pictures on a bone of the unit, above all that hangs on it. */
export function showHitEffect(unit: UnitObject, record: Dictionary): void {
  const node = unit.getUnitNode();
  if (!node || !unit.hasModel()) return;
  const effect = makeHitEffect(record);
  if (!effect) return;
  effect.setPosition(node.getBonePosition(needText(record, "bone_id"), true));
  node.addChild(effect, node.getSkeleton().order);
}

function makeHitEffect(record: Dictionary) {
  const factor = Utils.getScaleFactor();
  switch (record.getString("type") ?? "particles") {
    case "particles": {
      const particles = makeParticles(needText(record, "particles_id"));
      particles.setScale((record.getNumber("scale") ?? 1) * factor);
      particles.autoRemoveOnFinish = true;
      particles.scheduleOnce(() => particles.stopSystem(), LONGEST_BURST_SECONDS);
      return particles;
    }
    case "spritesheet": {
      const animation = new SpriteAnimation(animationOf(record, { scale: 1, iterations: -1 }));
      animation.setScale(factor);
      animation.setAnchorPoint(anchorOf(record, 0.5));
      return animation;
    }
    default:
      return undefined;
  }
}

/** Particles that are drawn as part of the model: outlined, tinted and mirrored with it. */
export function burstOnModel(unit: UnitObject, record: Dictionary): void {
  const node = unit.getUnitNode();
  if (!node || !unit.hasModel()) return;
  const particles = makeParticles(needText(record, "particles_id"));
  particles.setPosition(node.getBonePosition(needText(record, "bone_id"), true));
  particles.autoRemoveOnFinish = true;
  node.getSkeleton().addChild(particles);
}

export function playSoundOf(record: Dictionary): void {
  const sound = record.getString("sound_res_id");
  if (sound) new AudioPlayer(sound).play();
}
