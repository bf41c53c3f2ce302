// Draws a living model off the screen, plain or through a shader effect, for a widget to show.
// `HeroFigure` is the widget that does so.

import { RenderTexture } from "#platform/drawing/render_texture";
import type { Size } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { loadAnimationSet } from "../../../player/load_animation_controller";
import { nextPowerOfTwo } from "../../../player/objects/visuals/model_texture_size";
import { UnitNode } from "../../../player/objects/visuals/unit_node";
import { Utils } from "../../fight/utils";
import type { TextureEffect } from "./texture_effect";

const WIDEST = 2048;

export interface UnitRenderTargetInfo {
  /** A model's folder, as `Utils.getHeroModelResId` gives it. */
  modelId: string;
  /** Such as "heroes/AnimationController_hero.json" */
  animationId: string;
  skinId: string | undefined;
  mainWeaponResId?: string | null | undefined;
  secondWeaponResId?: string | null | undefined;
  loadScale: number;
}

interface Parts {
  subject: SceneNode;
  unitTexture: RenderTexture;
  size: Size;
}

export class UnitRenderTargetService {
  private parts: Parts | undefined;
  /** Only a model that the service has loaded itself. */
  private unit: UnitNode | undefined;
  private effectPass: { effect: TextureEffect; texture: RenderTexture } | undefined;
  private result: RenderTexture | undefined;

  /** Loads the model, for a picture of its upper half. */
  init(info: UnitRenderTargetInfo): void {
    const controller = loadAnimationSet(info.animationId);
    const unit = new UnitNode(info.modelId, info.skinId, controller, info.loadScale);
    const { mainWeaponResId, secondWeaponResId } = info;
    if (mainWeaponResId) unit.loadMainWeapon(Utils.getWeaponModelResId(mainWeaponResId));
    if (secondWeaponResId) unit.loadAdditionalWeapon(Utils.getWeaponModelResId(secondWeaponResId));

    const modelHeight = unit.getBonePosition("ch_attach_statusbar", true).y * 1.1;
    const width = Math.min(WIDEST, platform.view.maxTextureSize);
    const height = Math.min(width, nextPowerOfTwo(Math.ceil(modelHeight / 2)));
    unit.__skeleton.setPosition(width / 2, -height / 2);
    this.unit = unit;
    this.initWithNode(unit.__skeleton, { width, height });
  }

  /** In place of `init`, for a node that its owner places, moves on and disposes of. */
  initWithNode(subject: SceneNode, size: Size): void {
    const unitTexture = holdTexture(size);
    unitTexture.setPosition(size.width / 2, size.height / 2);
    this.parts = { subject, unitTexture, size };
  }

  /** Once, before the first drawing. The effect stays its caller's. */
  useEffect(effect: TextureEffect): void {
    const { unitTexture, size } = ready(this.parts);
    effect.attach(unitTexture.sprite);
    this.effectPass = { effect, texture: holdTexture(size) };
  }

  /** Every frame: a model of its own moves on by the frame's time. */
  render(): void {
    if (!this.parts) return;
    const { subject, unitTexture } = this.parts;
    this.unit?.__skeleton.update(0);
    this.result = drawInto(unitTexture, subject);
    if (!this.effectPass) return;
    this.effectPass.effect.update();
    this.result = drawInto(this.effectPass.texture, unitTexture);
  }

  /** Nothing is due between two drawings. */
  update(_dt: number): void {}

  /** Gives the pictures' memory back; drawing does nothing from then on. */
  cleanup(): void {
    if (!this.parts) return;
    const { unitTexture } = this.parts;
    this.effectPass?.effect.detach(unitTexture.sprite);
    this.effectPass?.texture.release();
    unitTexture.release();
    this.unit?.dispose();
    this.parts = this.effectPass = this.unit = undefined;
  }

  getSkeletonHeight(): number {
    return ready(this.unit).getBonePosition("ch_attach_statusbar", true).y;
  }

  setSekeltonX(x: number): void {
    ready(this.parts).subject.x = x;
  }

  setSekeltonY(y: number): void {
    ready(this.parts).subject.y = y;
  }

  /** Nothing before the first drawing. As an ordinary picture it stands on its head. */
  getTarget(): RenderTexture | undefined {
    return this.result;
  }

  getTargetSize(): Size {
    return { ...ready(this.parts).size };
  }
}

function ready<Part>(part: Part | undefined): Part {
  if (!part) throw new Error("The unit's picture is not there: call init first");
  return part;
}

function holdTexture({ width, height }: Size): RenderTexture {
  const texture = new RenderTexture(width, height);
  texture.retain();
  return texture;
}

function drawInto(texture: RenderTexture, node: SceneNode): RenderTexture {
  texture.begin();
  texture.draw(node);
  texture.end();
  return texture;
}
