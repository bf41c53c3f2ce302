// The attacker shoots from where it stands.
import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { callFunc, delayTime, sequence as timed } from "#platform/actions/actions";
import { SpriteAnimation } from "../../client/effects/sprite_animation";
import { Utils } from "../../client/fight/utils";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { Parallel } from "../actions/parallel";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAttackActionBuilder } from "../fight_tables";
import { Flare } from "../flare";
import { showHitEffect } from "../hit_effects";
import { MUZZLE_BONE, MuzzleFlash } from "../muzzle_flash";
import { UnitObject } from "../objects/unit_object";
import { Projectile } from "../projectile";
import { anchorOf, animationOf, partOf } from "../visual_record";

/**
 * Name of the schedule on the attacker's node that keeps a splash at its bone. All splashes share
 * it, so one such schedule runs on a node at a time.
 */
const SNAP = "splash_snap_update";
/** Seconds in which a flame or a splash vanishes. */
export const FLAME_FADE_SECONDS = 0.05;

/**
 * Builds one sequence: wait until both units are free, start the attack, let the flights pass,
 * wait for the landing, free both. The landing arrives as the attacker's `dealDamage`, whoever
 * notifies it: the animation, the flare or the idle fallback in `start`.
 */
export class RangedAttackActionBuilder implements IAttackActionBuilder {
  build(
    attacker: UnitObject,
    target: UnitObject,
    damageHandler: (() => void) | undefined,
    animTriggerId: string,
  ): IAction {
    const { projectiles } = attacker;
    const { muzzle, flare, target: hitEffect } = attacker.visuals.attack;
    const targets = [{ unit: target, uid: undefined }];
    // Already a step of the sequence while still empty; `start`, the step before it, hands it to
    // the projectiles.
    const flights = new Parallel();
    let hasLanded = false;

    const land = () => {
      hasLanded = true;
      attacker.__attackSoundHitPlayer.play();
      // Later shots of the volley report their landing, too: it must reach nobody.
      attacker.dealDamage.disconnectAll();
      damageHandler?.();
      if (hitEffect) showHitEffect(target, hitEffect);
    };
    const start = () => {
      UnitObject.setGroupBusy([attacker, target], true);
      attacker.evokeAnimTrigger(animTriggerId);
      attacker.waitIdleAndExec(() => {
        // Without projectiles the damage may never be reported, for example when a blow cuts the
        // animation off. The return to idle then counts as the landing; otherwise the last wait
        // would not end and both units would stay busy.
        if (!projectiles && !hasLanded) attacker.dealDamage.notify();
      });
      // What an earlier attack left behind must not answer this one's shots.
      attacker.spawnProjectile.disconnectAll();
      if (muzzle) MuzzleFlash.create(attacker, muzzle);
      if (projectiles) {
        const splash = partOf(projectiles, "spawn");
        // The trigger "on_attack" gives the state "attack".
        if (splash) splashOnEntry(attacker, animTriggerId.replace("on_", ""), splash);
        Projectile.createProjectilesActions(projectiles, attacker, targets, flights);
      } else if (flare) {
        Flare.createFlare(flare, attacker, targets);
      }
      // `land` disconnects every listener, so each attack has to connect it anew.
      attacker.dealDamage.connect(land);
    };
    return sequence([
      wait(() => UnitObject.isGroupBusy([attacker, target])),
      exec(start),
      flights,
      wait(() => !hasLanded),
      exec(() => UnitObject.setGroupBusy([target, attacker], false)),
    ]);
  }

  /** Pictures at the muzzle that go with the first shot, or lead up to it ("delayed_start"). */
  static buildSpawnAnim(splash: Dictionary, attacker: UnitObject): void {
    const node = attacker.getUnitNode();
    const animation = node?.getSkeleton().getCurrent(0)?.animation;
    // An event that the animation lacks adds nothing to the list. The check below therefore keeps
    // `Math.min` from an empty list, for which it gives Infinity.
    const reported = ["ch_event_animate_weapon", "ch_event_deal_damage"].flatMap(
      (event) => animation?.getFirstEventTime(event) ?? [],
    );
    if (!node || reported.length === 0) return;
    const firstEvent = Math.min(...reported);
    const look = animationOf(splash);
    look.scale *= Utils.getScaleFactor();
    const leadsUp = splash.get("delayed_start")?.asBoolean() ?? false;
    // With the first event at 0.5 s, a splash of 4 frames of 0.1 s that leads up to it starts at
    // 0.1 s. One of 8 frames would have to start at -0.3 s and starts at 0 instead.
    const delay = leadsUp ? Math.max(0, firstEvent - look.resId.length() * look.delta) : firstEvent;
    const boneId = splash.getString("source_bone_id") ?? MUZZLE_BONE;

    const show = () => {
      const root = attacker.__scene?.getGameObjectsRootNode();
      if (!root) return;
      const picture = new SpriteAnimation(look, FLAME_FADE_SECONDS, () => node.unschedule(SNAP));
      const isMirrored = attacker.partyId !== PartyLeft;
      const { x, y } = anchorOf(splash);
      // Flipping upside down and turning by 180 degrees together mirror left and right. The flip
      // also turns the anchor over: a y of 0.3 becomes 0.7.
      picture.setFlippedY(isMirrored);
      picture.rotation = isMirrored ? 180 : 0;
      picture.setAnchorPoint(x, isMirrored ? 1 - y : y);
      const snap = () => picture.setPosition(node.getBonePosition(boneId, false));
      // Placed once by hand, so that it does not appear elsewhere before the schedule first runs.
      snap();
      node.unschedule(SNAP);
      node.schedule(snap, 0, Number.POSITIVE_INFINITY, 0, SNAP);
      root.addChild(picture, attacker.__layer);
    };
    node.runAction(timed(delayTime(delay), callFunc(show)));
  }
}

/** Shows the splash once the model enters the state: only then its animation is known. */
export function splashOnEntry(attacker: UnitObject, state: string, splash: Dictionary): void {
  const listener = attacker.getUnitNode()?.getStateListener();
  listener?.wait(state, () => RangedAttackActionBuilder.buildSpawnAnim(splash, attacker));
}
