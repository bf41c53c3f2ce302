// The viewer's hero or mob, drawn like a unit of a fight. Its owner calls `update` every frame.

import type { AnimationController } from "#engine/anim/animation_controller";
import { loadPicture } from "#game/client/effects/fight_assets";
import { Utils } from "#game/client/fight/utils";
import { CharacterStatePanel } from "#game/player/objects/visuals/character_state_panel";
import { HealthBar } from "#game/player/objects/visuals/health_bar";
import { modelTextureSize } from "#game/player/objects/visuals/model_texture_size";
import { Skeleton } from "#game/player/skeleton";
import { RenderTexture } from "#platform/drawing/render_texture";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import type { Bone } from "#platform/skeleton/skeleton_node";

/**
 * The skeleton is not a child of this node: `update` draws it into a texture, and the texture is
 * the child that is seen. A change to the skeleton therefore shows only after the next `update`.
 * Shadow and status bar are ordinary children below and above that picture.
 */
export class CharacterNode extends SceneNode {
  /**
   * Weapons are loaded with this scale as well, so that they keep their proportion to the body.
   */
  static readonly SKELETON_LOAD_SCALE = 0.14;
  static readonly SKELETON_BASE_SCALE = 0.14;

  private readonly skeleton: Skeleton;
  private readonly renderTarget: RenderTexture;

  constructor(
    modelAssetId: string,
    skinId: string | undefined,
    private readonly animationController: AnimationController,
  ) {
    super();
    this.skeleton = Skeleton.load(modelAssetId, CharacterNode.SKELETON_LOAD_SCALE);
    // An empty skin id falls back to "default" just as a missing one does.
    this.skeleton.setSkin(skinId || "default");
    // Gives the bones their world positions. This lets `loadShadow` and `showStatusBar` be called
    // right after construction, before any `update`.
    this.skeleton.updateWorldTransform();
    this.skeleton.setAnimationController(animationController);
    const { width, height } = modelTextureSize(this.skeleton, {
      scale: CharacterNode.SKELETON_BASE_SCALE,
      marginX: 0,
      limit: platform.view.maxTextureSize,
    });
    this.renderTarget = new RenderTexture(width, height);
    // Paired with the `release` in `cleanup`.
    this.renderTarget.retain();
    // The twelfth here and the one in the skeleton's position belong together: with a texture 600
    // high the skeleton stands at 50 and the anchor at 550, the same distance from opposite edges.
    // Change one and the feet leave the node's origin.
    this.renderTarget.sprite.setAnchor(0.5, 1 - 1 / 12);
    this.skeleton.setPosition(width / 2, height / 12);
    this.addChild(this.renderTarget);
  }

  getSkeleton(): Skeleton {
    return this.skeleton;
  }

  getAnimationController(): AnimationController {
    return this.animationController;
  }

  /**
   * The pose is advanced first and then drawn, so the picture shows the current frame. Drawing has
   * to stay between `begin` and `end`, or it would not go into the texture.
   */
  override update(dt: number): void {
    this.skeleton.update(dt);
    this.renderTarget.begin();
    this.skeleton.visit();
    this.renderTarget.end();
  }

  override cleanup(): void {
    super.cleanup();
    // Needs its own call, since the skeleton is not among the children that the base class knows.
    this.skeleton.cleanup();
    this.renderTarget.release();
  }

  loadMainWeapon(weaponAssetId: string): void {
    this.hangWeapon("ch_weapon_slot_main", weaponAssetId);
  }

  loadAdditionalWeapon(weaponAssetId: string): void {
    this.hangWeapon("ch_weapon_slot_additional", weaponAssetId);
  }

  private hangWeapon(slot: string, weaponAssetId: string): void {
    // A fresh skeleton for each call, hung into the named slot of the body.
    const weapon = Skeleton.load(weaponAssetId, CharacterNode.SKELETON_LOAD_SCALE);
    this.skeleton.attachSkeleton(slot, weapon);
  }

  showDefaultShadow(): void {
    this.loadShadow(Utils.getShadowResId());
  }

  /** Each call adds another one. */
  loadShadow(image: string): void {
    const bone = this.findBone("ch_attach_shadow", "load shadow");
    if (!bone) return;
    const shadow = new Sprite(loadPicture(image));
    // Read once: the shadow stays where the bone stood at the call and does not follow the
    // animation.
    shadow.setPosition(bone.worldX * this.skeleton.scaleX, bone.worldY * this.skeleton.scaleY);
    shadow.setScale(bone.worldScaleX, bone.worldScaleY);
    // Below the picture of the model, which was added without an order of its own.
    this.addChild(shadow, -1);
  }

  /** A full bar of average length. */
  showStatusBar(level: number): void {
    const bone = this.findBone("ch_attach_statusbar", "show status bar");
    if (!bone) return;
    const cellsAmount = HealthBar.AverageCellsAmount;
    const panel = new CharacterStatePanel({ cellsAmount, lastCell: 1 / cellsAmount });
    panel.setPosition(bone.worldX, bone.worldY);
    panel.setLevel(level);
    // Above the model's picture.
    this.addChild(panel, 1);
  }

  /**
   * A model without the bone is no failure: the lack is logged, the caller leaves out its shadow
   * or bar, and the rest is shown.
   */
  private findBone(name: string, purpose: string): Bone | undefined {
    const bone = this.skeleton.findBone(name);
    if (!bone) platform.log.log(`Attempted to ${purpose} for skeleton without ${name} bone`);
    return bone;
  }
}
