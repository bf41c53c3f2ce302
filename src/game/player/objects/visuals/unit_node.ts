// A unit on the screen. Its model is drawn into a picture of its own every frame, so that outlines and
// tints act on it as a whole; around the picture stand shadow, status panels, weapons and effects.

import type { AnimationController } from "#engine/anim/animation_controller";
import { AnimationStateListener } from "#engine/anim/animation_state_listener";
import { RenderTexture } from "#platform/drawing/render_texture";
import type { Point } from "#platform/geometry";
import { ClippingNode } from "#platform/nodes/clipping_node";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import type { ParticleSystem } from "#platform/particles/particle_system";
import { platform } from "#platform/platform";
import type { Bone } from "#platform/skeleton/skeleton_node";
import { loadPicture, makeParticles } from "../../../client/effects/fight_assets";
import { Utils } from "../../../client/fight/utils";
import { TextureDefaultEffect } from "../../../client/ui/render_targets/texture_default_effect";
import type { TextureEffect } from "../../../client/ui/render_targets/texture_effect";
import { Skeleton } from "../../skeleton";
import { CharacterStatePanel } from "./character_state_panel";
import type { BarImages, HealthCells } from "./health_bar";
import { modelTextureSize } from "./model_texture_size";

/** px below the picture's usual lower edge, for those who fall towards the viewer. */
const ROOM_TO_FALL = 128;
const SHADOW_BONE = "ch_attach_shadow";
const SHADOW_SCALE = 1.55;
const MAIN_WEAPON_SLOT = "ch_weapon_slot_main";
const ADDITIONAL_WEAPON_SLOT = "ch_weapon_slot_additional";
const MAIN_PANEL = "main";
/** Share of the model's declared width: a wider bar would cross the faces of the neighbours. */
const WIDEST_BAR = 0.85;
/** Effects of attacks take this order, above picture, panels and the bone effect. */
const SKELETON_ORDER = 3;

export class UnitNode extends SceneNode {
  static readonly SKELETON_LOAD_SCALE = 0.14;
  static readonly SKELETON_BASE_SCALE = 0.14;
  /** Where in the picture the model's root lies: half its width, a twelfth of its height, without room to fall. */
  static readonly X_AXIS_DENOMINATOR = 2;
  static readonly Y_AXIS_DENOMINATOR = 12;

  readonly __skeleton: Skeleton;
  __shadow: Sprite | undefined;
  __boneAttachment: ParticleSystem | undefined;
  private readonly stateListener = new AnimationStateListener();
  private animationController!: AnimationController;
  private readonly statusBars = new Map<string, CharacterStatePanel>();
  private readonly loadScale: number;
  private readonly renderTarget: RenderTexture;
  private readonly defaultEffect = new TextureDefaultEffect();
  private effect: TextureEffect | undefined;
  private clipper: ClippingNode | undefined;
  private isDisposed = false;
  private mainWeaponId: string | undefined;

  /** The load scale follows the screen's height when it is left out. */
  constructor(
    modelAssetId: string,
    skinId: string | undefined,
    controller: AnimationController,
    loadScale?: number,
  ) {
    super();
    platform.log.log(`UnitNode: created new instance ${this.__instanceId}`);
    this.loadScale = loadScale ?? UnitNode.getDefaultLoadScale();
    this.__skeleton = Skeleton.load(modelAssetId, this.loadScale);
    this.__skeleton.setSkin(skinId || "default");
    this.__skeleton.updateWorldTransform();
    this.__skeleton.order = SKELETON_ORDER;
    this.renderTarget = this.makePicture();
    this.__applyAnimationController(controller);
    this.addChild(this.renderTarget, 1);
    this.scheduleUpdate();
    this.flushEffect();
  }

  static getDefaultLoadScale(): number {
    return (platform.view.getDesignSize().height * UnitNode.SKELETON_LOAD_SCALE) / 750;
  }

  private makePicture(): RenderTexture {
    const { width, height } = modelTextureSize(this.__skeleton, {
      scale: UnitNode.SKELETON_BASE_SCALE,
      marginX: 128,
      limit: platform.view.maxTextureSize,
    });
    // The picture's edge is the ground for those who come up from it.
    const roomToFall = this.__skeleton.hasAnimation("in") ? 0 : ROOM_TO_FALL;
    const wholeHeight = height + roomToFall;
    const root = {
      x: width / UnitNode.X_AXIS_DENOMINATOR,
      y: height / UnitNode.Y_AXIS_DENOMINATOR + roomToFall,
    };
    const renderTarget = new RenderTexture(width, wholeHeight);
    renderTarget.retain();
    // Counted from the upper edge.
    renderTarget.sprite.setAnchor(root.x / width, 1 - root.y / wholeHeight);
    this.__skeleton.setPosition(root.x, root.y);
    return renderTarget;
  }

  override update(dt: number): void {
    if (this.isDisposed) throw new Error("UnitNode: called update() on disposed object");
    this.__skeleton.update(dt);
    // The end of a dead unit's fade disposes of it from inside its skeleton's update.
    if (this.isDisposed) return;
    (this.effect ?? this.defaultEffect).update();
    this.renderTarget.begin();
    this.__skeleton.visit();
    this.renderTarget.end();
  }

  /** Gives the picture's memory back; only the first call acts. */
  dispose(): void {
    if (this.isDisposed) return;
    this.isDisposed = true;
    platform.log.log(`UnitNode: disposing instance ${this.__instanceId}`);
    this.unscheduleUpdate();
    this.effect?.dispose();
    this.defaultEffect.dispose();
    this.__skeleton.cleanup();
    this.clipper?.removeFromParent();
    this.renderTarget.removeFromParent();
    this.renderTarget.release();
  }

  /** Previews and cards leave with their dialog: nobody disposes of them one by one. */
  override cleanup(): void {
    super.cleanup();
    this.dispose();
  }

  isAlive(): boolean {
    return !this.isDisposed;
  }

  getSkeleton(): Skeleton {
    return this.__skeleton;
  }

  /** The sprite that shows the model. */
  getRenderObject(): Sprite {
    return this.renderTarget.sprite;
  }

  getShadow(): Sprite | undefined {
    return this.__shadow;
  }

  // ── Animation ──

  getAnimationController(): AnimationController {
    return this.animationController;
  }

  /** For one-shot waits on states; it outlives a change of controller. */
  getStateListener(): AnimationStateListener {
    return this.stateListener;
  }

  /**
   * The new controller starts in its default state, which those who wait for that state hear: whatever
   * the model played before has ended with the old controller.
   */
  __applyAnimationController(controller: AnimationController): void {
    this.animationController?.removeStateListener(this.stateListener);
    this.animationController = controller;
    controller.addStateListener(this.stateListener);
    this.__skeleton.setAnimationController(controller);
  }

  /** Who waited for the model that this one replaces hears of this one's states, the present first. */
  takeOverWaits(previous: UnitNode): void {
    this.animationController.addStateListener(previous.stateListener);
    this.animationController.reset();
  }

  setAnimationSpeed(speed: number): void {
    this.__skeleton.setAnimationSpeed(speed);
  }

  getAnimationSpeed(): number {
    return this.__skeleton.getAnimationSpeed();
  }

  // ── Look of the picture ──

  /** The node owns the effect from now on. */
  attachEffect(effect: TextureEffect): void {
    this.effect?.dispose();
    this.effect = effect;
    effect.attach(this.renderTarget.sprite);
  }

  flushEffect(): void {
    this.effect?.dispose();
    this.effect = undefined;
    this.defaultEffect.attach(this.renderTarget.sprite);
  }

  /** Shows the picture only inside a polygon in this node's coordinates. */
  attachClipper(stencil: readonly Point[]): void {
    this.renderTarget.removeFromParent(false);
    this.clipper = new ClippingNode(stencil);
    this.clipper.addChild(this.renderTarget);
    this.addChild(this.clipper, 0);
  }

  /** A lasting particle effect that follows a bone. */
  loadEffects(boneId: string | null | undefined, particlesId: string | null | undefined): void {
    if (!boneId || !particlesId) return;
    const particles = makeParticles(particlesId);
    particles.setScale(Utils.getScaleFactor());
    this.__boneAttachment = particles;
    this.addChild(particles, 2);
    this.__skeleton.addFragment({
      isComplete: () => false,
      run: () => particles.setPosition(this.getBonePosition(boneId, true)),
    });
  }

  // ── Weapons ──

  loadMainWeapon(weaponAssetId: string): Skeleton {
    this.mainWeaponId = weaponAssetId;
    return this.hangWeapon(MAIN_WEAPON_SLOT, weaponAssetId);
  }

  loadAdditionalWeapon(weaponAssetId: string): Skeleton {
    return this.hangWeapon(ADDITIONAL_WEAPON_SLOT, weaponAssetId);
  }

  /** Showing it again hangs a new skeleton into the slot, which is returned. */
  hideMainWeapon(hide: boolean): Skeleton | undefined {
    if (!this.mainWeaponId) return undefined;
    platform.log.log(`${hide ? "hide" : "show"} main weapon of unit node`);
    if (!hide) return this.loadMainWeapon(this.mainWeaponId);
    this.clearSlot(MAIN_WEAPON_SLOT);
    return undefined;
  }

  flushMainWeapon(): void {
    platform.log.log("remove main weapon of unit node");
    this.clearSlot(MAIN_WEAPON_SLOT);
  }

  flushAdditionalWeapon(): void {
    this.clearSlot(ADDITIONAL_WEAPON_SLOT);
  }

  private hangWeapon(slot: string, weaponAssetId: string): Skeleton {
    const weapon = Skeleton.load(weaponAssetId, this.loadScale);
    this.__skeleton.attachSkeleton(slot, weapon);
    return weapon;
  }

  private clearSlot(name: string): void {
    this.__skeleton.findSlot(name)?.clearAttachment();
  }

  // ── Shadow ──

  showDefaultShadow(): void {
    this.loadShadow(Utils.getShadowResId());
  }

  /** Without `replace` the earlier shadow stays a child, for whoever lets it fade. */
  loadShadow(image: string, replace = false): void {
    if (!this.getBone(SHADOW_BONE)) {
      platform.log.log("Attempted to load shadow for skeleton without ch_attach_shadow bone");
      return;
    }
    if (replace) this.__shadow?.removeFromParent();
    this.__shadow = new Sprite(loadPicture(image));
    this.placeShadow();
    this.addChild(this.__shadow, -1);
  }

  private placeShadow(): void {
    const bone = this.getBone(SHADOW_BONE);
    const { __shadow: shadow, __skeleton: skeleton } = this;
    if (!bone || !shadow) return;
    const size =
      (Utils.getScaleFactor() * SHADOW_SCALE * this.loadScale) / UnitNode.SKELETON_LOAD_SCALE;
    shadow.setPosition(bone.worldX * skeleton.scaleX * size, bone.worldY * skeleton.scaleY * size);
    shadow.setScale(bone.worldScaleX * size, bone.worldScaleY * size);
  }

  // ── Status panels ──

  attachStatusBar(boneId: string, panelId: string, level: number, cells: HealthCells): void {
    const bone = this.__skeleton.findBone(boneId);
    if (!bone) {
      platform.log.log(`Attempted to show status bar for skeleton without ${boneId}`);
      return;
    }
    const widest = this.__skeleton.width * this.loadScale * WIDEST_BAR;
    const panel = new CharacterStatePanel(cells, widest);
    panel.setPosition(bone.worldX, bone.worldY);
    panel.setLevel(level);
    panel.snapToBone(this, boneId, false);
    this.addChild(panel, 1);
    this.statusBars.set(panelId, panel);
  }

  attachHealthBar(panelId: string, barId: string, images: BarImages, cells: HealthCells): void {
    this.statusBars.get(panelId)?.attachHealthBar(barId, images, cells);
  }

  getStatusBar(panelId: string): CharacterStatePanel | undefined {
    return this.statusBars.get(panelId);
  }

  setStatusBarVisibility(panelId: string, visible: boolean): void {
    const panel = this.statusBars.get(panelId);
    if (panel) panel.visible = visible;
  }

  hideStatusBars(hide: boolean): void {
    for (const panel of this.statusBars.values()) panel.visible = !hide;
  }

  hideHealthBar(panelId: string, barId: string, hide: boolean): void {
    this.statusBars.get(panelId)?.hideBar(barId, hide);
  }

  setHealthValue(panelId: string, value: number): void {
    this.statusBars.get(panelId)?.setHealthValue(value);
  }

  addPendingAbilityIcon(iconAssetId: string): void {
    this.statusBars.get(MAIN_PANEL)?.addPendingAbilityIcon(iconAssetId);
  }

  removePendingAbilityIcon(asUsed: boolean): void {
    this.statusBars.get(MAIN_PANEL)?.removePendingAbilityIcon(asUsed);
  }

  // ── Bones and facing ──

  /** Of the model, else of the weapons it carries. */
  getBone(boneId: string): Bone | undefined {
    if (this.isDisposed) return undefined;
    const skeletons = [this.__skeleton, ...this.__skeleton.getAttachedSkeletons()];
    for (const skeleton of skeletons) {
      const bone = skeleton.findBone(boneId);
      if (bone) return bone;
    }
    return undefined;
  }

  /** In this node's coordinates, or in those of the scene; (0, 0) for a bone that nothing has. */
  getBonePosition(boneId: string, local: boolean): Point {
    const bone = this.getBone(boneId);
    if (!bone) return { x: 0, y: 0 };
    const position = { x: bone.worldX, y: bone.worldY };
    return local ? position : this.convertToWorldSpace(position);
  }

  /** 1 faces right, -1 left. */
  setOrientation(direction: number): void {
    this.scaleX = direction;
    for (const panel of this.statusBars.values()) panel.setRightToLeft(direction <= 0);
    this.placeShadow();
  }
}
