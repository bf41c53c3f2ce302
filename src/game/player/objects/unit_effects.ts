// Effects that the simulation puts on a unit: particles at a bone, or pictures in turn.

import { AudioPlayer } from "../../../engine/audio/audio_player";
import type { Dictionary } from "../../../game_core/fight/dictionary";
import { toValueArray } from "../../../game_core/fight/player_utils";
import { makeParticles } from "../../client/effects/fight_assets";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { UnitObject } from "./unit_object";

/** Above the unit's picture and all that hangs on it. */
const LOCAL_ORDER = 99;

export function playParticles(unit: UnitObject, args: Dictionary): void {
  const sound = args.getString("sound_res_id");
  if (sound) new AudioPlayer(sound).play();
  const boneId = required(args, "bone_id");
  const node = unit.getUnitNode();
  if (!node?.getBone(boneId)) {
    throw new Error(`Unit #${unit.__objectId} has no bone "${boneId}" for its particles`);
  }
  const particles = makeParticles(required(args, "particles_id"));
  particles.setPosition(node.getBonePosition(boneId, true));
  particles.autoRemoveOnFinish = true;
  node.addChild(particles);
}

export function playSpritesheet(unit: UnitObject, args: Dictionary): void {
  const frames = args.get("resource_id");
  if (!frames) throw new Error("spritesheet_effect: resource_id is missing");
  const effect = new SpriteAnimation({
    resId: typeof frames.storage === "string" ? toValueArray([frames.storage]) : frames.asArray(),
    scale: args.getNumber("scale") ?? 1,
    angle: args.getNumber("angle") ?? 0,
    delta: args.get("delta")!.asNumber(),
    iterations: args.getNumber("iterations") ?? -1,
  });
  const scale = Utils.getScaleFactor();
  effect.setScale(effect.scaleX * scale, effect.scaleY * scale);
  const isLocal = args.get("local")?.asBoolean() ?? false;
  effect.setPosition(unit.getBonePosition(required(args, "bone_id"), isLocal));
  if (isLocal) unit.getUnitNode()?.addChild(effect, LOCAL_ORDER);
  else unit.__scene?.getGameObjectsRootNode().addChild(effect, unit.__layer);
  const id = args.getString("id");
  if (id === undefined) return;
  unit.__spritesheetEffects.get(id)?.removeFromParent();
  unit.__spritesheetEffects.set(id, effect);
}

function required(args: Dictionary, key: string): string {
  const text = args.getString(key);
  if (text === undefined) throw new Error(`The effect lacks "${key}"`);
  return text;
}
