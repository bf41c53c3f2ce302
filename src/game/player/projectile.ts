// One shot on its way, and the volley of an attack: a shot for each target whenever the weapon fires.
// The last one to land brings the attack's damage.

import type { Dictionary } from "#game_core/fight/dictionary";
import { Utils as Formulas } from "#game_core/formula/utils";
import type { Point } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { ParticleSystem } from "#platform/particles/particle_system";
import { platform } from "#platform/platform";
import { loadPicture, makeParticles } from "../client/effects/fight_assets";
import { SpriteAnimation, type SpriteAnimationRecord } from "../client/effects/sprite_animation";
import { Utils } from "../client/fight/utils";
import type { Parallel } from "./actions/parallel";
import { type Flying, projectile } from "./actions/projectile_action";
import type { TargetUnit } from "./fight_tables";
import { loadAnimationController } from "./load_animation_controller";
import type { UnitObject, WeaponFire } from "./objects/unit_object";
import { Skeleton } from "./skeleton";
import { animationOf, need, needText } from "./visual_record";
import { VolleyWait } from "./volley_wait";

/** Step by which the way ahead is felt for, as a share of the flight. */
const AHEAD = 0.001;
/** How high a lob rises at most, as a share of its way: above that it would leave the screen. */
const HIGHEST_LOB = 0.3;
const HALF_TURN = 180;

export interface ProjectileVisuals extends SpriteAnimationRecord {
  /** One of the kinds below. */
  type: number;
}

export interface ProjectileConfig {
  /** Formulas of `t`, the share of the flight: which share of the way is covered on each axis. */
  funcX: string | undefined;
  funcY: string | undefined;
  /** px per second */
  speed: number;
  /** Degrees at the start. */
  angle: number;
  /** Degrees per second; a shot that does not spin points where it flies. */
  rotationVelocity: number;
  layerCaster: number;
  layerTarget: number;
}

export class Projectile implements Flying {
  static readonly TYPE_UNDEFINED = -1;
  static readonly TYPE_PARTICLE = 0;
  static readonly TYPE_SPRITE = 1;
  static readonly TYPE_SKELETON = 2;
  static readonly TYPE_SPRITESHEET = 3;

  readonly __from: Point;
  readonly __to: Point;
  readonly __speed: number;
  /** Of the weapon fire that launched it. */
  number = 0;
  private readonly node: SceneNode;
  /** Flattens a lob that would rise too high. */
  private readonly flattening: number;

  /** Hidden until it is spawned. The points are in scene coordinates. */
  constructor(
    parent: SceneNode,
    from: Point,
    to: Point,
    private readonly visuals: ProjectileVisuals,
    private readonly config: ProjectileConfig,
  ) {
    this.__from = { ...from };
    this.__to = { ...to };
    this.__speed = config.speed;
    const highest = HIGHEST_LOB * Math.hypot(to.x - from.x, to.y - from.y);
    const rise = this.riseAt(0.5);
    this.flattening = rise > highest ? highest / rise : 1;
    this.node = makeNode(visuals, from.x > to.x);
    this.node.visible = false;
    if (config.angle !== 0) this.node.rotation = config.angle;
    parent.addChild(this.node, config.layerCaster);
  }

  spawn(): void {
    this.node.visible = true;
    if (this.node instanceof ParticleSystem) this.node.resetSystem();
  }

  updatePosition(share: number): void {
    const { node, config } = this;
    const { layerCaster, layerTarget, rotationVelocity } = config;
    const position = this.positionAt(share);
    if (rotationVelocity !== 0) {
      const turned = node.rotation + rotationVelocity * platform.director.getLastFrameInterval();
      node.rotation = Math.abs(turned) >= 2 * HALF_TURN ? 0 : turned;
    } else if (this.pointsAhead()) {
      const next = this.positionAt(share + AHEAD);
      const dx = position.x - next.x;
      const dy = position.y - next.y;
      // A shot that stands still keeps its heading.
      if (dx !== 0 || dy !== 0) node.rotation = (-Math.atan(dy / dx) * HALF_TURN) / Math.PI;
    }
    node.order = Math.floor(between(layerCaster, layerTarget + 1, share));
    node.setPosition(position);
  }

  /** The particles of a trail still live out their lives. */
  remove(): void {
    if (this.node instanceof ParticleSystem) {
      this.node.stopSystem();
      this.node.autoRemoveOnFinish = true;
      return;
    }
    if (this.node instanceof Skeleton) this.node.setAnimationController(undefined);
    this.node.removeFromParent();
  }

  private pointsAhead(): boolean {
    const { type } = this.visuals;
    return type === Projectile.TYPE_SPRITE || type === Projectile.TYPE_SPRITESHEET;
  }

  private positionAt(share: number): Point {
    const { __from: from, __to: to } = this;
    const way = covered(this.config.funcX, share);
    return {
      x: between(from.x, to.x, way),
      y: between(from.y, to.y, way) + this.riseAt(share, way) * this.flattening,
    };
  }

  /**
   * px above the straight line. The formulas tell it as a share of the height between both ends: taken as
   * it is, a lob at somebody higher up would go through the ground. `way` is the share that is covered.
   */
  private riseAt(share: number, way = covered(this.config.funcX, share)): number {
    const height = this.__to.y - this.__from.y;
    return Math.abs(height * (covered(this.config.funcY, share) - way));
  }

  /**
   * Lets every weapon fire of the attacker launch a shot at each target. The shots fly in `group`, which
   * ends once the last has landed; with that landing comes the attacker's `dealDamage`. All shots fly to
   * `position`, a point of the scene, when it is given.
   */
  static createProjectilesActions(
    record: Dictionary,
    attacker: UnitObject,
    targets: readonly TargetUnit[],
    group: Parallel,
    position?: Point,
  ): void {
    const shot = readShot(record);
    const volley = new VolleyWait(attacker, group);
    group.add(volley);
    for (const target of targets) {
      const onHit = ({ number }: Projectile) => {
        if (group.getActionsLength() > 1 && number % 3 === 1) {
          target.unit.triggerOnHit(attacker.weaponType);
        }
      };
      const onLastHit = () => {
        if (group.getActionsLength() > 1) volley.land();
      };
      attacker.spawnProjectile.connect((fire) => {
        if (volley.isOver) return;
        const launch = (data: WeaponFire) => launchShot(shot, attacker, target, data, position);
        group.add(projectile(fire, launch, fire.last ? onLastHit : onHit));
      });
    }
  }
}

interface Shot {
  visuals: ProjectileVisuals;
  config: Omit<ProjectileConfig, "layerCaster" | "layerTarget">;
  sourceBoneId: string;
  targetBoneId: string;
}

const TYPES: Readonly<Record<string, number>> = {
  sprite: Projectile.TYPE_SPRITE,
  particle: Projectile.TYPE_PARTICLE,
  skeleton: Projectile.TYPE_SKELETON,
};

function readShot(record: Dictionary): Shot {
  const path = need(record, "function").asDictionary();
  const animation = animationOf(record, { scale: 1, delta: 0.1, iterations: -1 });
  return {
    visuals: {
      ...animation,
      scale: animation.scale * Utils.getScaleFactor(),
      type: TYPES[needText(record, "type")] ?? Projectile.TYPE_SPRITESHEET,
    },
    config: {
      funcX: needText(path, "x"),
      funcY: needText(path, "y"),
      speed: record.getNumber("speed") ?? 1,
      angle: animation.angle,
      rotationVelocity: record.getNumber("rotation_velocity") ?? 0,
    },
    sourceBoneId: needText(record, "source_bone_id"),
    targetBoneId: needText(record, "target_bone_id"),
  };
}

function launchShot(
  shot: Shot,
  attacker: UnitObject,
  { unit, uid }: TargetUnit,
  fire: WeaponFire,
  position: Point | undefined,
): Projectile {
  const root = attacker.__scene?.getGameObjectsRootNode();
  if (!root) throw new Error(`Unit #${attacker.__objectId} fires off the field`);
  let from = attacker.getBonePosition(shot.sourceBoneId);
  // A bone that the model lacks: those with two muzzles name each after its weapon.
  if (from.x === 0 && from.y === 0) {
    from = attacker.getBonePosition(`${shot.sourceBoneId}_${fire.weapon}`);
  }
  const to =
    position ?? unit.getProjectileHitPosition(uid, unit.getBonePosition(shot.targetBoneId), false);
  const launched = new Projectile(root, from, to, shot.visuals, {
    ...shot.config,
    layerCaster: attacker.__layer,
    layerTarget: unit.__layer,
  });
  launched.number = fire.number;
  return launched;
}

function makeNode(visuals: ProjectileVisuals, fliesLeft: boolean): SceneNode {
  const resId = () => visuals.resId.at(0).asString();
  switch (visuals.type) {
    case Projectile.TYPE_PARTICLE: {
      const particles = makeParticles(resId());
      particles.stopSystem();
      // They stay where they were born: the shot draws a trail.
      particles.free = true;
      return particles;
    }
    case Projectile.TYPE_SPRITE: {
      const sprite = new Sprite(loadPicture(resId()));
      sprite.flippedX = fliesLeft;
      sprite.setScale(visuals.scale);
      return sprite;
    }
    case Projectile.TYPE_SKELETON: {
      const skeleton = Skeleton.load(resId(), visuals.scale || 1);
      skeleton.updateWorldTransform();
      skeleton.setAnimationController(loadAnimationController("fight:skeletons/projectile.json"));
      return skeleton;
    }
    case Projectile.TYPE_SPRITESHEET: {
      const animation = new SpriteAnimation(visuals);
      animation.setFlippedX(fliesLeft);
      return animation;
    }
    default:
      throw new Error(`unsupported projectile visual type ${visuals.type}`);
  }
}

function covered(formula: string | undefined, share: number): number {
  if (formula === undefined) return share;
  const variables = Formulas.getVariablesMap();
  variables.set("t", share);
  return Formulas.evaluate(formula, variables);
}

function between(from: number, to: number, share: number): number {
  return from + (to - from) * share;
}
