import { AnimationController } from "#engine/anim/animation_controller";
import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Assets } from "#engine/resources/assets";
import { Utils } from "../client/fight/utils";

/** A new controller at every call; `assetId` names its file. */
export function loadAnimationController(assetId: string): AnimationController {
  return new ObjectSerializer().deserialize(Assets.load(assetId), AnimationController);
}

/** As the records of heroes and mobs name it: "heroes/AnimationController_hero.json". */
export function loadAnimationSet(animationSetId: string | null | undefined): AnimationController {
  return loadAnimationController(Utils.getAnimControllerResId(animationSetId ?? ""));
}
