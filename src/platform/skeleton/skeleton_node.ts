// A model made of bones and pictures as a node of the scene. Its origin is the model's root.

import { packColor, QuadPicture } from "../drawing/quad_batch";
import { QuadView } from "../drawing/quad_view";
import { RenderTexture } from "../drawing/render_texture";
import { type AffineTransform, IDENTITY, joinTransforms, type Rect } from "../geometry";
import { platform } from "../globals";
import { SceneNode } from "../nodes/scene_node";
import { visitSubtree } from "../nodes/visit";
import { AnimationTracks, type EventListener, type TrackEntry } from "./animation_tracks";
import { readAtlas } from "./atlas";
import { boxAround, cornersOf, reachOf } from "./reach";
import { partsPassedOver, readSkeleton, type SkeletonJson } from "./read_skeleton";
import type { SkeletonData } from "./skeleton_data";
import { type PosedSlot, SkeletonPose } from "./skeleton_pose";

export type { TrackEntry } from "./animation_tracks";
export type { SkeletonEvent } from "./skeleton_data";

export interface Bone {
  readonly name: string;
  /** In the model's coordinates, or in those of the model that carries it; y-up, load scale included. */
  readonly worldX: number;
  readonly worldY: number;
  /** Degrees counter-clockwise. */
  readonly worldRotation: number;
  readonly worldScaleX: number;
  readonly worldScaleY: number;
  rotation: number;
}

export interface Slot {
  readonly name: string;
  readonly bone: Bone;
  /** 0 to 1 */
  alpha: number;
  /** Also takes off a skeleton that hangs in the slot. */
  clearAttachment(): void;
}

/** Read models, by the content of their file, then by atlas and load scale. */
const readModels = new WeakMap<object, Map<string, SkeletonData>>();

export class SkeletonNode extends SceneNode {
  private readonly pose: SkeletonPose;
  private readonly tracks: AnimationTracks;
  private readonly quads = new QuadPicture();
  private readonly quadPlace: AffineTransform = { ...IDENTITY };
  private listener: EventListener | undefined;
  /** In the order of attaching. */
  private readonly carried: { skeleton: SkeletonNode; slot: PosedSlot }[] = [];
  private carrier: SkeletonNode | undefined;

  constructor(skeletonUrl: string, atlasUrl: string, scale = 1) {
    super();
    const data = loadModel(skeletonUrl, atlasUrl, scale);
    this.pose = new SkeletonPose(data, (slot) => this.dropCarriedIn(slot));
    this.tracks = new AnimationTracks(data.animations);
    this.setContentSize(data.width, data.height);
    this.setPicture(QuadView.for(this.quads, () => this.write())?.container);
  }

  // ── Playing ──

  /** Moves all tracks and carried skeletons on, poses the model and tells its events. */
  step(seconds: number): void {
    const { pose } = this;
    pose.reset();
    this.tracks.advance(seconds, (animation, time) => pose.apply(animation, time));
    pose.updateWorld();
    for (const { skeleton } of [...this.carried]) skeleton.step(seconds);
    // Last, so that a listener finds the pose of this step; it may also dispose of the model.
    this.tracks.tellEvents((track, event) => this.listener?.(track, event));
  }

  override onEnter(): void {
    if (this.isRunning()) return;
    super.onEnter();
    this.scheduleUpdate();
    this.update(0);
  }

  override update(dt: number): void {
    this.step(dt);
  }

  /** From its start, without blending. An unknown name leaves the track empty. */
  setAnimation(track: number, name: string, loop: boolean): TrackEntry | undefined {
    return this.tracks.set(track, name, loop);
  }

  getCurrent(track: number): TrackEntry | undefined {
    return this.tracks.get(track);
  }

  /** True for a loop, and until an animation has been shown to its end; false for an empty track. */
  isAnimating(track: number): boolean {
    return this.tracks.isAnimating(track);
  }

  setEventListener(listener: EventListener | undefined): void {
    this.listener = listener;
  }

  // ── Parts ──

  findBone(name: string): Bone | undefined {
    return this.pose.bones.find((bone) => bone.name === name);
  }

  findSlot(name: string): Slot | undefined {
    return this.pose.slots.find((slot) => slot.name === name);
  }

  setSkin(name: string): void {
    if (!this.pose.setSkin(name))
      platform.log.error(`Skeleton "${this.name}" has no skin "${name}"`);
  }

  hasAnimation(name: string): boolean {
    return this.pose.data.animations.has(name);
  }

  /** All that its pictures cover at any moment of the animation, in the model's coordinates. */
  getReach(animationName: string): Rect {
    return reachOf(this.pose.data, animationName);
  }

  /** What its pictures and those it carries cover now, in the model's coordinates. */
  getCover(): Rect {
    return boxAround([this, ...this.getAttachedSkeletons()].flatMap(({ pose }) => cornersOf(pose)));
  }

  /** Places the bones anew, for who has changed them or needs them before the first step. */
  updateWorldTransform(): void {
    this.pose.updateWorld();
    for (const { skeleton } of this.carried) skeleton.updateWorldTransform();
  }

  // ── Carried skeletons ──

  /** Shows another skeleton in place of what the slot held; it moves with the slot's bone. */
  attachSkeleton(slotName: string, skeleton: SkeletonNode): void {
    const slot = this.pose.slots.find((candidate) => candidate.name === slotName);
    if (!slot) {
      platform.log.error(`Skeleton "${this.name}" has no slot "${slotName}"`);
      return;
    }
    for (let node: SkeletonNode | undefined = this; node; node = node.carrier) {
      if (node === skeleton) throw new Error(`Skeleton "${this.name}" cannot carry itself`);
    }
    skeleton.carrier?.detachSkeleton(skeleton);
    slot.clearAttachment();
    this.carried.push({ skeleton, slot });
    skeleton.carrier = this;
    skeleton.pose.origin = slot.bone.world;
    skeleton.updateWorldTransform();
  }

  detachSkeleton(skeleton: SkeletonNode): void {
    const index = this.carried.findIndex((entry) => entry.skeleton === skeleton);
    if (index < 0) return;
    this.carried.splice(index, 1);
    skeleton.carrier = undefined;
    skeleton.pose.origin = IDENTITY;
  }

  getAttachedSkeletons(): readonly SkeletonNode[] {
    return this.carried.map(({ skeleton }) => skeleton);
  }

  private dropCarriedIn(slot: PosedSlot): void {
    for (const entry of [...this.carried]) {
      if (entry.slot === slot) this.detachSkeleton(entry.skeleton);
    }
  }

  // ── Drawing ──

  /** Draws the model and its child nodes into the render texture that is open. */
  visit(): void {
    const target = RenderTexture.open;
    if (target) target.draw(this);
    else visitSubtree(this);
  }

  private write(): void {
    this.quads.clear();
    this.writeSlots(this.quads, 1);
  }

  private writeSlots(quads: QuadPicture, opacity: number): void {
    const { pose, carried } = this;
    for (const index of pose.drawOrder) {
      const slot = pose.slots[index]!;
      const alpha = slot.color[3] * opacity;
      if (alpha <= 0) continue;
      this.writeAttachment(quads, slot, alpha);
      for (const { skeleton, slot: place } of carried) {
        if (place !== slot || !skeleton.visible) continue;
        skeleton.writeSlots(quads, (alpha * skeleton.opacity) / 255);
      }
    }
  }

  private writeAttachment(quads: QuadPicture, slot: PosedSlot, alpha: number): void {
    const attachment = this.pose.attachmentOf(slot);
    if (!attachment) return;
    const texture = platform.textures.addImage(attachment.page);
    if (texture.width === 0) return;
    const { world } = slot.bone;
    const { place, color } = attachment;
    const joined = joinTransforms(world, place, this.quadPlace);
    const [red, green, blue] = slot.color;
    const tint = packColor(
      red * color[0] * 255,
      green * color[1] * 255,
      blue * color[2] * 255,
      alpha * color[3] * 255,
    );
    // Without its alpha a colour is added to what lies beneath instead of covering it.
    const packed = slot.data.isAdditive ? tint & 0xffffff : tint;
    quads.addQuad(texture, joined, 0, 0, 1, 1, attachment.corners, packed);
  }

  /** Bones count upwards from the root, like the node's coordinates. */
  protected override layoutPicture(): void {}
}

function loadModel(skeletonUrl: string, atlasUrl: string, scale: number): SkeletonData {
  const json = platform.loader.getContent(skeletonUrl);
  if (typeof json !== "object" || json === null)
    throw new Error(`Model "${skeletonUrl}" is missing`);
  const atlas = platform.loader.getContent(atlasUrl);
  if (typeof atlas !== "string") throw new Error(`Atlas "${atlasUrl}" is missing`);
  let models = readModels.get(json);
  if (!models) {
    models = new Map();
    readModels.set(json, models);
    const lost = partsPassedOver(json).join(" and ");
    if (lost) platform.log.warn(`Model "${skeletonUrl}" has ${lost}, which are passed over`);
  }
  const key = `${atlasUrl}|${scale}`;
  let data = models.get(key);
  if (!data) {
    const folder = atlasUrl.replace(/[^/]*$/, "");
    data = readSkeleton(json as SkeletonJson, readAtlas(atlas), scale, (page) => folder + page);
    models.set(key, data);
  }
  return data;
}
