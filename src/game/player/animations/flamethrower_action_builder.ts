// One flame or beam, stretched from the muzzle to the target.
import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { SpriteAnimation, type SpriteAnimationRecord } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { delay } from "../actions/delay_action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAttackActionBuilder, TargetUnit } from "../fight_tables";
import { MUZZLE_BONE } from "../muzzle_flash";
import { UnitObject } from "../objects/unit_object";
import { anchorOf, animationOf, need, partOf } from "../visual_record";
import { FLAME_FADE_SECONDS, splashOnEntry } from "./ranged_attack_action_builder";

/** From the flame's start to the damage. */
export const FLAME_DAMAGE_DELAY = 0.2;

export interface FlameVisuals extends SpriteAnimationRecord {
  anchor: Point;
  /** It follows the muzzle. */
  snapToBone: boolean;
}

/**
 * The start step triggers the animation, whose shot event lights the flame; damage follows a fixed
 * time later, and both units stay busy until the flame has burnt out. The steps and the event
 * callbacks talk to each other only through the two flags in `build`.
 */
export class FlamethrowerActionBuilder implements IAttackActionBuilder {
  build(
    attacker: UnitObject,
    target: UnitObject,
    damageHandler: (() => void) | undefined,
    animTriggerId: string,
  ): IAction {
    // The record is read while the action is built, so a unit without one fails here, before
    // anything is queued or marked busy.
    const record = attacker.visuals.attack.ranged;
    if (!record) throw new Error(`Unit #${attacker.__objectId} has no flame`);
    const flame = readFlame(record);
    const splash = partOf(record, "spawn");
    // The waits below poll these flags; they belong to this one attack.
    let hasStarted = false;
    let hasEnded = false;

    const fire = () => {
      // Set before the flame is built: if that fails, the damage still comes and the fight goes
      // on.
      hasStarted = true;
      FlamethrowerActionBuilder.buildFlame(
        flame,
        attacker,
        { unit: target, uid: undefined },
        () => {
          hasEnded = true;
        },
      );
    };
    const start = () => {
      UnitObject.setGroupBusy([attacker, target], true);
      attacker.evokeAnimTrigger(animTriggerId);
      if (splash) splashOnEntry(attacker, "attack", splash);
      // Listeners left from an earlier attack would otherwise fire along with this one.
      attacker.spawnProjectile.disconnectAll();
      attacker.spawnProjectile.connect(fire);
      // An animation that reports no shot must not hold up the fight.
      attacker.waitIdleAndExec(() => {
        if (!hasStarted) fire();
      });
    };
    const land = () => {
      attacker.__attackSoundHitPlayer.play();
      // From the damage on, further shot events of this animation light no new flame.
      attacker.spawnProjectile.disconnectAll();
      damageHandler?.();
      attacker.dealDamage.notify();
    };
    // Damage lands at least 0.2 s after the shot event, not after the start of the animation. The
    // release comes last and waits for the flame, so a long flame holds both units longer than the
    // blow needs.
    return sequence([
      wait(() => UnitObject.isGroupBusy([attacker, target])),
      exec(start),
      wait(() => !hasStarted),
      delay(FLAME_DAMAGE_DELAY),
      exec(land),
      wait(() => !hasEnded),
      exec(() => UnitObject.setGroupBusy([target, attacker], false)),
    ]);
  }

  /** The flame's far end stays where the target was hit; `onFinish` runs when it has burnt out. */
  static buildFlame(
    visuals: FlameVisuals,
    caster: UnitObject,
    target: TargetUnit,
    onFinish: () => void,
  ): void {
    try {
      addFlame(visuals, caster, target, onFinish);
    } catch (error) {
      // A picture that is missing must not hold up the fight.
      platform.log.error(`No flame from unit #${caster.__objectId}: ${error}`);
      // Without this call `hasEnded` would stay false, and the sequence would wait forever with
      // both units busy.
      onFinish();
    }
  }

  /** Both points in scene coordinates. */
  static flameUpdateTransform(
    flame: SpriteAnimation,
    from: Point,
    to: Point,
    initialScale = 1,
  ): void {
    const dx = to.x - from.x;
    const dy = to.y - from.y;
    flame.setPosition(from);
    // Rotation runs clockwise while `atan2` runs counterclockwise, hence the negated dy: a target
    // up and to the right at dx = 100, dy = 100 gives -45 degrees.
    flame.rotation = (Math.atan2(-dy, dx) * 180) / Math.PI;
    const { width } = flame.getContentSize();
    // Only the length is stretched: a picture 100 wide over a distance of 200 gets a `scaleX` of
    // 2. A width of 0 is skipped to avoid dividing by it, and an initial scale of 0 counts as 1.
    if (width > 0) flame.scaleX = (Math.hypot(dx, dy) / width) * (initialScale || 1);
  }
}

export function readFlame(record: Dictionary): FlameVisuals {
  return {
    ...animationOf(record),
    anchor: anchorOf(record),
    snapToBone: need(record, "snap_to_bone").asBoolean(),
  };
}

function addFlame(
  visuals: FlameVisuals,
  caster: UnitObject,
  { unit, uid }: TargetUnit,
  onFinish: () => void,
): void {
  const place = FlamethrowerActionBuilder.flameUpdateTransform;
  // A function, because the muzzle moves with the animation, while the hit point below is read
  // once and stays fixed.
  const muzzle = () => caster.getBonePosition(MUZZLE_BONE);
  const body = unit.getProjectileHitPosition(uid, unit.getBonePosition("ch_attach_body"), false);
  const flame = new SpriteAnimation(visuals, FLAME_FADE_SECONDS, onFinish);
  place(flame, muzzle(), body, visuals.scale);
  const isMirrored = caster.partyId !== PartyLeft;
  const { x, y } = visuals.anchor;
  flame.scaleY *= Utils.getScaleFactor();
  flame.setFlippedY(isMirrored);
  // The flipped picture needs its anchor mirrored too: 0.2 becomes 0.8, and 0.5 stays as it is.
  flame.setAnchorPoint(x, isMirrored ? 1 - y : y);
  if (visuals.snapToBone) {
    flame.schedule(() => {
      // The flame may outlast the caster's model; it then stays where it was last placed.
      if (caster.hasModel()) place(flame, muzzle(), body);
    });
  }
  // Drawn at the layer of the target, not of the caster.
  caster.__scene?.getGameObjectsRootNode().addChild(flame, unit.__layer);
}
