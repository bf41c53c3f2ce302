import { AnimationController } from "../../engine/anim/animation_controller";
import { ObjectSerializer } from "../../engine/reflect/object_serializer";
import { Assets } from "../../engine/resources/assets";

/** A new controller at every call; `assetId` names its file. */
export function loadAnimationController(assetId: string): AnimationController {
  return new ObjectSerializer().deserialize(Assets.load(assetId), AnimationController);
}
