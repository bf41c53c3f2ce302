// Sparks on the target of a ranged attack that has no shots to be seen flying.
import type { Event } from "#engine/events/event";
import type { Dictionary } from "#game_core/fight/dictionary";
import type { ValueArray } from "#game_core/fight/value_array";
import type { Point } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { SpriteAnimation } from "../client/effects/sprite_animation";
import { Utils } from "../client/fight/utils";
import type { TargetUnit } from "./fight_tables";
import type { UnitObject, WeaponFire } from "./objects/unit_object";
import { animationOf, need, needText } from "./visual_record";

/** px that two sparks in a row keep from each other, where there is room. */
const SPARK_DISTANCE = 30;
const SPARK_TRIES = 20;
const SPARK_FADE_SECONDS = 0.05;
const FLARE_ORDER = 99;

interface FlareParts {
  /** Records of the sparks to choose from. */
  assets: ValueArray;
  /** Half the width and height over which they are scattered. */
  dispersion: Point;
  eventSpawn: Event<[fire: WeaponFire]>;
  eventDamage: Event;
  onHit?: (fire: WeaponFire) => void;
}

export class Flare extends SceneNode {
  private lastSpark: Point | undefined;
  private livingSparks = 0;
  private isOver = false;
  private readonly onFire = (fire: WeaponFire) => this.answer(fire);

  constructor(private readonly parts: FlareParts) {
    super();
    parts.eventSpawn.connect(this.onFire);
  }

  /** One on each target; the last shot brings the attacker's `dealDamage`. */
  static createFlare(
    record: Dictionary,
    attacker: UnitObject,
    targets: readonly TargetUnit[],
  ): void {
    const assets = need(record, "assets").asArray();
    const boneId = needText(record, "target_bone_id");
    const dispersion = {
      x: record.getNumber("scatter_x") ?? 0,
      y: record.getNumber("scatter_y") ?? 0,
    };
    for (const { unit } of targets) {
      const flare = new Flare({
        assets,
        dispersion,
        eventSpawn: attacker.spawnProjectile,
        eventDamage: attacker.dealDamage,
        onHit: ({ number }) => {
          if (number === 1) unit.triggerOnHit(attacker.weaponType);
        },
      });
      flare.setPosition(unit.getBonePosition(boneId, true));
      unit.getUnitNode()?.addChild(flare, FLARE_ORDER);
      // A blow may cut the attack off before its last shot.
      attacker.waitIdleAndExec(() => flare.end());
    }
  }

  override cleanup(): void {
    super.cleanup();
    this.parts.eventSpawn.disconnect(this.onFire);
  }

  /** Every other shot makes a spark. */
  private answer(fire: WeaponFire): void {
    if (fire.number % 2 === 1) this.addSpark(fire.last);
    if (!fire.last) {
      this.parts.onHit?.(fire);
      return;
    }
    this.end();
    this.parts.eventDamage.notify();
  }

  private end(): void {
    this.parts.eventSpawn.disconnect(this.onFire);
    this.isOver = true;
    this.leaveWhenDark();
  }

  private addSpark(isLast: boolean): void {
    const { assets } = this.parts;
    const record = assets.at(Math.floor(platform.random() * assets.length())).asDictionary();
    const look = animationOf(record, { scale: 1, delta: 0.1, iterations: 1 });
    look.scale *= Utils.getScaleFactor();
    const spark = new SpriteAnimation(look, SPARK_FADE_SECONDS, () => {
      this.livingSparks -= 1;
      if (isLast) this.removeFromParent();
      else this.leaveWhenDark();
    });
    this.livingSparks += 1;
    spark.setPosition(this.chooseSparkPoint());
    this.addChild(spark);
  }

  private leaveWhenDark(): void {
    if (this.isOver && this.livingSparks === 0) this.removeFromParent();
  }

  /** Where the scatter leaves no room, sparks may come close. */
  private chooseSparkPoint(): Point {
    const { dispersion } = this.parts;
    const draw = () => ({
      x: dispersion.x * (platform.random() * 2 - 1),
      y: dispersion.y * (platform.random() * 2 - 1),
    });
    const last = this.lastSpark;
    let point = draw();
    for (let tries = 1; last && tries < SPARK_TRIES; tries++) {
      if (Math.hypot(point.x - last.x, point.y - last.y) >= SPARK_DISTANCE) break;
      point = draw();
    }
    this.lastSpark = point;
    return point;
  }
}
