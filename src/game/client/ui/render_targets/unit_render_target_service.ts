// Draws a living model off the screen, plain or through a shader effect, for dialogs that show heroes.

import { RenderTexture } from "#platform/drawing/render_texture";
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
  unit: UnitNode;
  unitTexture: RenderTexture;
  effectTexture: RenderTexture;
  width: number;
  height: number;
}

export class UnitRenderTargetService {
  private parts: Parts | undefined;
  private effect: TextureEffect | undefined;
  private result: RenderTexture | undefined;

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
    const unitTexture = new RenderTexture(width, height);
    unitTexture.setPosition(width / 2, height / 2);
    const effectTexture = new RenderTexture(width, height);
    unitTexture.retain();
    effectTexture.retain();
    this.parts = { unit, unitTexture, effectTexture, width, height };
  }

  /** Once, before the first drawing. */
  useEffect(effect: TextureEffect): void {
    this.effect = effect;
    effect.attach(this.ready().unitTexture.sprite);
  }

  /** Every frame: the model moves on by the frame's time. */
  render(): void {
    if (!this.parts) return;
    const { unit, unitTexture, effectTexture } = this.parts;
    unit.__skeleton.update(0);
    unitTexture.begin();
    unit.__skeleton.visit();
    unitTexture.end();
    this.result = unitTexture;
    if (!this.effect) return;
    this.effect.update();
    effectTexture.begin();
    effectTexture.draw(unitTexture);
    effectTexture.end();
    this.result = effectTexture;
  }

  /** Callers call it before each `render`. */
  update(_dt: number): void {}

  /** Gives the pictures' memory back; drawing does nothing from then on. */
  cleanup(): void {
    if (!this.parts) return;
    const { unit, unitTexture, effectTexture } = this.parts;
    this.parts = undefined;
    this.effect?.detach(unitTexture.sprite);
    this.effect = undefined;
    unitTexture.release();
    effectTexture.release();
    unit.dispose();
  }

  getSkeletonHeight(): number {
    return this.ready().unit.getBonePosition("ch_attach_statusbar", true).y;
  }

  setSekeltonX(x: number): void {
    this.ready().unit.__skeleton.x = x;
  }

  setSekeltonY(y: number): void {
    this.ready().unit.__skeleton.y = y;
  }

  /** Nothing before the first drawing. */
  getTarget(): RenderTexture | undefined {
    return this.result;
  }

  getTargetSize(): { width: number; height: number } {
    const { width, height } = this.ready();
    return { width, height };
  }

  private ready(): Parts {
    if (!this.parts) throw new Error("The unit's picture is not there: call init first");
    return this.parts;
  }
}
