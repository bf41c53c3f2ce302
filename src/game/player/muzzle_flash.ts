// A flash and a glow at the muzzle of whoever shoots.

import type { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import type { Dictionary } from "#game_core/fight/dictionary";
import { delayTime, hide, removeSelf, sequence, show } from "#platform/actions/actions";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../client/effects/fight_assets";
import { Utils } from "../client/fight/utils";
import type { UnitObject, WeaponFire } from "./objects/unit_object";
import type { UnitNode } from "./objects/visuals/unit_node";
import { framesOf } from "./visual_record";

export const MUZZLE_BONE = "wp_attach_muzzle";
const LIGHT = "fight:spritesheets/muzzle_flash/fx_muzzle_light.png";
const FLASH_SECONDS = 0.08;
const LIGHT_SECONDS = 0.1;
const FLASH_ORDER = 99;

interface MuzzleFlashParts {
  node: UnitNode;
  bone: string;
  event: Event<[fire: WeaponFire]>;
  visuals: Dictionary;
}

/**
 * Sits at the muzzle bone and answers each shot with the next picture and the glow. It leaves
 * after the shot marked as last or once the attacker is idle, whichever comes first.
 */
export class MuzzleFlash extends SceneNode {
  private readonly flash = new Sprite();
  private readonly light: Sprite;
  /** URLs, in the order in which they are shown. */
  private readonly images: string[];
  private nextImage = 0;
  private isLeaving = false;
  /**
   * Kept in a field so that disconnect is handed the same function object as connect.
   */
  private readonly onFire = (fire: WeaponFire) => this.answer(fire);

  constructor(private readonly parts: MuzzleFlashParts) {
    super();
    const { visuals, event } = parts;
    // An id without a picture URL drops out here. The list may end up empty, and a shot then shows
    // the glow alone.
    this.images = framesOf(visuals).impl.flatMap(
      (id) => engine.assets.getPictureUrl(id.asString()) ?? [],
    );
    Utils.shuffle(this.images);
    this.flash.setScale(visuals.getNumber("scale") ?? 0.2);
    this.flash.setAnchor(0.1, 0.5);
    this.light = new Sprite(loadPicture(LIGHT));
    this.light.setScale(0.5);
    for (const sprite of [this.flash, this.light]) {
      sprite.blendMode = "add";
      sprite.visible = false;
    }
    this.addChild(this.flash, 1);
    this.addChild(this.light, 0);
    event.connect(this.onFire);
    this.scheduleUpdate();
    // Puts the node at the muzzle at once instead of leaving it at its origin until the first
    // scheduled update.
    this.update();
  }

  static create(attacker: UnitObject, visuals: Dictionary): void {
    const node = attacker.getUnitNode();
    if (!node || !attacker.hasModel()) return;
    const event = attacker.spawnProjectile;
    const flash = new MuzzleFlash({ node, bone: MUZZLE_BONE, event, visuals });
    node.addChild(flash, FLASH_ORDER);
    // A blow may cut the attack off before its last shot.
    attacker.waitIdleAndExec(() => flash.leave());
  }

  /**
   * Covers a node that is torn down before leave() has run: the attacker's event would otherwise
   * keep calling it.
   */
  override cleanup(): void {
    super.cleanup();
    this.parts.event.disconnect(this.onFire);
  }

  /** Keeps to the muzzle. */
  override update(): void {
    const bone = this.parts.node.getBone(this.parts.bone);
    // Without the bone the node stays where it last was.
    if (!bone) return;
    this.setPosition(bone.worldX, bone.worldY);
    // Bone and node count their angles in opposite directions, hence the minus.
    this.rotation = -bone.worldRotation;
  }

  private answer({ last }: WeaponFire): void {
    const image = this.images[this.nextImage];
    if (image) {
      this.flash.setTexture(image);
      // A shot less than 0.08 s after the one before finds the old sequence still running, whose
      // hide() would cut the new flash short.
      this.flash.stopAllActions();
      this.flash.runAction(sequence(show(), delayTime(FLASH_SECONDS), hide()));
    }
    this.light.runAction(sequence(show(), delayTime(LIGHT_SECONDS), hide()));
    // Leaving only starts a wait of 0.1 s, so the flash of this last shot (0.08 s) can still run
    // out.
    if (last) this.leave();
    this.turnPage();
  }

  private leave(): void {
    // The last shot and the idle callback may both end up here; the second call must not start
    // another removal.
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.parts.event.disconnect(this.onFire);
    this.runAction(sequence(delayTime(LIGHT_SECONDS), removeSelf()));
  }

  /** All images come once before one comes again, and none twice in a row. */
  private turnPage(): void {
    const { images } = this;
    this.nextImage += 1;
    if (this.nextImage < images.length) return;
    this.nextImage = 0;
    // Has to be read before the shuffle, which reorders this same array.
    const shown = images.at(-1);
    Utils.shuffle(images);
    const [first, second] = images;
    // If a, b, c were shown and the shuffle gives c, a, b, the first two change places: a, c, b. A
    // single picture has no second to change with and simply repeats.
    if (first !== undefined && second !== undefined && first === shown) {
      images[0] = second;
      images[1] = first;
    }
  }
}
