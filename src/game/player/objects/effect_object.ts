// One status effect while it lasts: a sound, icons on the panels of those it lies on, and particles.

import { engine } from "#engine/globals";
import type { CommandArguments } from "#game_core/fight/commands_queue";
import type { Dictionary } from "#game_core/fight/dictionary";
import type { ParticleSystem } from "#platform/particles/particle_system";
import { platform } from "#platform/platform";
import { makeParticles } from "../../client/effects/fight_assets";
import { Utils } from "../../client/fight/utils";
import type { TargetUnit } from "../fight_tables";
import { playSoundOf } from "../hit_effects";
import type { Player } from "../player";
import { needText } from "../visual_record";
import { PlayerObject } from "./player_object";

/**
 * Keeps the particles together with their target, so that a template can pass over units that have
 * died.
 */
interface Emitter {
  target: TargetUnit;
  particles: ParticleSystem;
}

interface EffectTemplate {
  onTick(emitters: readonly Emitter[]): void;
  onRemove(emitters: readonly Emitter[]): void;
}

const isAlive = ({ target }: Emitter) => !target.unit.isDead();

/**
 * Emission ends, but particles already in the air live out their time, and the node then removes
 * itself.
 */
function stop({ particles }: Emitter): void {
  particles.autoRemoveOnFinish = true;
  particles.stopSystem();
}

/**
 * Added blank, filled by apply, stirred by any number of ticks and ended by remove. What a tick
 * and the end do to the particles is up to the template named in the visuals.
 */
export class EffectObject extends PlayerObject {
  static readonly templates: ReadonlyMap<string, EffectTemplate> = new Map([
    [
      // Bursts each time the effect acts.
      "tick",
      {
        onTick: (emitters: readonly Emitter[]) => {
          for (const { particles } of emitters.filter(isAlive)) particles.resetSystem();
        },
        onRemove: (emitters: readonly Emitter[]) => emitters.filter(isAlive).forEach(stop),
      },
    ],
    [
      // Runs until the effect ends.
      "loop",
      { onTick: () => {}, onRemove: (emitters: readonly Emitter[]) => emitters.forEach(stop) },
    ],
  ]);

  /**
   * Undefined before apply and again after finalize. Other effects compare it with their own to
   * learn whether an icon is still needed.
   */
  private effectId: string | undefined;
  private targets: TargetUnit[] = [];
  private template: EffectTemplate | undefined;
  private emitters: Emitter[] = [];

  constructor(objectId: string) {
    super(objectId);
    this.registerCommandHandlers<"effect">({
      apply: (player, args) => this.apply(player, args),
      tick: () => this.template?.onTick(this.emitters),
      remove: (player) => this.remove(player),
    });
  }

  /**
   * Clears just what the icon check of other effects reads. The template and emitters stay,
   * because remove still uses them after calling this.
   */
  override finalize(): void {
    this.effectId = undefined;
    this.targets = [];
  }

  private apply(player: Player, args: CommandArguments["apply"]): void {
    this.effectId = args.effect_id;
    this.targets = player.extractObjects(args.targets);
    const { visuals } = args;
    // The targets are recorded even so; the effect merely has nothing to show or play.
    if (!visuals) return;
    playSoundOf(visuals);
    const iconId = visuals.getString("icon_id");
    if (iconId) {
      for (const { unit, uid } of this.targets) {
        unit.getStatusBar(uid)?.addEffectIcon(args.effect_id, iconId);
      }
    }
    this.startTemplate(visuals);
  }

  private startTemplate(visuals: Dictionary): void {
    this.template = EffectObject.templates.get(visuals.getString("template") ?? "");
    // A missing or unknown template means no particles, and the ids below, which a template does
    // require, are then not asked for.
    if (!this.template) return;
    const particlesId = needText(visuals, "particles_id");
    const boneId = needText(visuals, "bone_id");
    // Targets that got no particles are left out, so the emitters may be fewer than the targets.
    this.emitters = this.targets.flatMap((target) => {
      const particles = EffectObject.attachParticles(particlesId, target, boneId);
      return particles ? [{ target, particles }] : [];
    });
  }

  /** Equal effects on a unit share an icon, which the last of them takes away. */
  private remove(player: Player): void {
    // Taken out before finalize empties the fields. This object is still in the player's map, so
    // without finalize it would find itself below and the icon would never go.
    const { effectId, targets } = this;
    this.finalize();
    // Collects the panels on which an equal effect still lies. Panels are compared, not uids,
    // because two uids may lead to the same one. With effects 8 and 9 on one panel, the end of 8
    // finds the panel through 9 and keeps the icon; the end of 9 finds none and removes it.
    const marked = [...player.__objectMap.values()].flatMap((other) =>
      other instanceof EffectObject && other.effectId === effectId
        ? other.targets.map(({ unit, uid }) => unit.getStatusBar(uid))
        : [],
    );
    for (const { unit, uid } of targets) {
      const panel = unit.getStatusBar(uid);
      if (effectId && !marked.includes(panel)) panel?.removeEffectIcon(effectId);
    }
    this.template?.onRemove(this.emitters);
  }

  /** Undefined when the particle file is missing or the unit has left. */
  static attachParticles(
    particlesId: string,
    { unit, uid }: TargetUnit,
    boneId: string,
  ): ParticleSystem | undefined {
    const assetId = `${particlesId}.plist`;
    // A missing file costs a log line and the particles only; sound and icons have been dealt with
    // before.
    if (!engine.assets.getUrl(assetId)) {
      platform.log.log(`failed to load particle system with id ${particlesId}`);
      return undefined;
    }
    if (!unit.hasModel()) return undefined;
    const particles = makeParticles(assetId);
    const bone = unit.getBonePosition(boneId, true);
    particles.setPosition(unit.getProjectileHitPosition(uid, bone, true));
    particles.setScale(Utils.getScaleFactor());
    unit.getUnitNode()?.addChild(particles, 1);
    return particles;
  }
}
