// A model in one pose: where its bones stand and what its slots show.

import { type AffineTransform, DEGREE, IDENTITY } from "../geometry";
import { keyBefore, sampleChannel } from "./channel";
import type {
  Attachment,
  BoneData,
  SkeletonAnimation,
  SkeletonData,
  Skin,
  SlotColor,
  SlotData,
  SlotTimeline,
} from "./skeleton_data";

/** Seen from outside, a bone stands in the coordinates of the model, or of the model that carries this one. */
class PosedBone {
  x = 0;
  y = 0;
  rotation = 0;
  scaleX = 1;
  scaleY = 1;
  shearX = 0;
  shearY = 0;
  /** From the bone's coordinates to the model's. */
  readonly world: AffineTransform = { ...IDENTITY };

  constructor(readonly data: BoneData) {
    this.setToSetup();
  }

  get name(): string {
    return this.data.name;
  }

  get worldX(): number {
    return this.world.tx;
  }

  get worldY(): number {
    return this.world.ty;
  }

  /** Degrees counter-clockwise. */
  get worldRotation(): number {
    return Math.atan2(this.world.b, this.world.a) / DEGREE;
  }

  get worldScaleX(): number {
    return Math.hypot(this.world.a, this.world.b);
  }

  get worldScaleY(): number {
    return Math.hypot(this.world.c, this.world.d);
  }

  setToSetup(): void {
    const { data } = this;
    this.x = data.x;
    this.y = data.y;
    this.rotation = data.rotation;
    this.scaleX = data.scaleX;
    this.scaleY = data.scaleY;
    this.shearX = data.shearX;
    this.shearY = data.shearY;
  }

  updateWorld(parent: AffineTransform): void {
    const turnX = (this.rotation + this.shearX) * DEGREE;
    const turnY = (this.rotation + 90 + this.shearY) * DEGREE;
    const a = Math.cos(turnX) * this.scaleX;
    const b = Math.sin(turnX) * this.scaleX;
    const c = Math.cos(turnY) * this.scaleY;
    const d = Math.sin(turnY) * this.scaleY;
    const { world } = this;
    const tx = parent.a * this.x + parent.c * this.y + parent.tx;
    const ty = parent.b * this.x + parent.d * this.y + parent.ty;
    const axes = inheritedAxes(parent, this.data.inheritance, this.rotation * DEGREE);
    world.a = axes.a * a + axes.c * b;
    world.b = axes.b * a + axes.d * b;
    world.c = axes.a * c + axes.c * d;
    world.d = axes.b * c + axes.d * d;
    world.tx = tx;
    world.ty = ty;
  }
}

/** What a bone keeps of its parent's turn and scale. */
function inheritedAxes(
  parent: AffineTransform,
  inheritance: BoneData["inheritance"],
  turn: number,
): Readonly<AffineTransform> {
  if (inheritance === "normal") return parent;
  if (inheritance === "onlyTranslation") return IDENTITY;
  const area = parent.a * parent.d - parent.b * parent.c;
  if (inheritance === "noRotationOrReflection") {
    // The parent still stretches along its own axes, but turns nothing.
    const along = Math.hypot(parent.a, parent.b) || 1;
    const direction = Math.atan2(parent.b, parent.a);
    return turnedAxes(direction, direction, along, Math.abs(area) / along);
  }
  // The bone points where the stretched parent would take it, at its own size.
  const [x, y] = [Math.cos(turn), Math.sin(turn)];
  const direction = Math.atan2(parent.b * x + parent.d * y, parent.a * x + parent.c * y);
  return turnedAxes(turn, direction, 1, area < 0 && inheritance === "noScale" ? -1 : 1);
}

/** Takes the direction `from` to the direction `to`, both in radians, scaled along it and across it. */
function turnedAxes(from: number, to: number, along: number, across: number): AffineTransform {
  const [cosFrom, sinFrom] = [Math.cos(from), Math.sin(from)];
  const [cosTo, sinTo] = [Math.cos(to), Math.sin(to)];
  return {
    a: along * cosTo * cosFrom + across * sinTo * sinFrom,
    b: along * sinTo * cosFrom - across * cosTo * sinFrom,
    c: along * cosTo * sinFrom - across * sinTo * cosFrom,
    d: along * sinTo * sinFrom + across * cosTo * cosFrom,
    tx: 0,
    ty: 0,
  };
}

export class PosedSlot {
  readonly color: SlotColor;
  private attachmentName: string | undefined;

  constructor(
    readonly data: SlotData,
    readonly bone: PosedBone,
    /** Called when code empties the slot: a skeleton that hangs in it goes, too. */
    private readonly onCleared: (slot: PosedSlot) => void,
  ) {
    this.color = [...data.color];
    this.attachmentName = data.attachment;
  }

  get name(): string {
    return this.data.name;
  }

  /** 0 to 1; stays until an animation keys it. */
  get alpha(): number {
    return this.color[3];
  }

  set alpha(alpha: number) {
    this.color[3] = alpha;
  }

  get attachment(): string | undefined {
    return this.attachmentName;
  }

  clearAttachment(): void {
    this.attachmentName = undefined;
    this.onCleared(this);
  }

  /** An animation changes pictures only: what hangs in the slot stays. */
  keyAttachment(name: string | undefined): void {
    this.attachmentName = name;
  }
}

export class SkeletonPose {
  readonly bones: readonly PosedBone[];
  readonly slots: readonly PosedSlot[];
  /** Indices of the slots, the first is drawn first. */
  drawOrder: readonly number[];
  /** Where the root stands: the carrier's slot for a model that hangs in one. */
  origin: Readonly<AffineTransform> = IDENTITY;
  private skin: Skin;
  private readonly usualOrder: readonly number[];

  constructor(
    readonly data: SkeletonData,
    onSlotCleared: (slot: PosedSlot) => void = () => {},
  ) {
    this.bones = data.bones.map((bone) => new PosedBone(bone));
    this.slots = data.slots.map(
      (slot) => new PosedSlot(slot, this.bones[slot.bone]!, onSlotCleared),
    );
    this.usualOrder = data.slots.map((_, index) => index);
    this.drawOrder = this.usualOrder;
    this.skin = data.skins.get("default")!;
    this.updateWorld();
  }

  /** False for a skin that the model lacks. */
  setSkin(name: string): boolean {
    const skin = this.data.skins.get(name);
    if (skin) this.skin = skin;
    return skin !== undefined;
  }

  /** What a slot shows: from the skin, else from the default one. */
  attachmentOf(slot: PosedSlot): Attachment | undefined {
    const name = slot.attachment;
    if (name === undefined) return undefined;
    return (
      this.skin.get(slot.name)?.get(name) ??
      this.data.skins.get("default")?.get(slot.name)?.get(name)
    );
  }

  /** Before the animations of a frame are applied: bones that none of them keys stand as they were built. */
  reset(): void {
    for (const bone of this.bones) bone.setToSetup();
    this.drawOrder = this.usualOrder;
  }

  apply(animation: SkeletonAnimation, time: number): void {
    for (const { bone: index, field, channel } of animation.bones) {
      const value = sampleChannel(channel, time);
      if (value === undefined) continue;
      const bone = this.bones[index]!;
      const isScale = field === "scaleX" || field === "scaleY";
      bone[field] = isScale ? bone.data[field] * value : bone.data[field] + value;
    }
    for (const timeline of animation.slots) this.applySlot(timeline, time);
    const { drawOrder } = animation;
    for (let key = 0; key < drawOrder.length && drawOrder[key]!.time <= time; key++) {
      this.drawOrder = drawOrder[key]!.slots;
    }
  }

  private applySlot(timeline: SlotTimeline, time: number): void {
    const slot = this.slots[timeline.slot]!;
    const { attachmentTimes, attachments, color } = timeline;
    if (attachmentTimes.length > 0 && time >= attachmentTimes[0]!) {
      slot.keyAttachment(attachments[keyBefore(attachmentTimes, time)]);
    }
    for (let channel = 0; channel < color.length; channel++) {
      const keys = color[channel];
      const value = keys && sampleChannel(keys, time);
      if (value !== undefined) slot.color[channel] = value;
    }
  }

  updateWorld(): void {
    for (const bone of this.bones) {
      const { parent } = bone.data;
      bone.updateWorld(parent < 0 ? this.origin : this.bones[parent]!.world);
    }
  }
}
