// What floats over a unit: its bars, its level, the icons of its effects and of the ability it prepares.

import { delayTime, moveTo, removeSelf, scaleTo, sequence, spawn } from "#platform/actions/actions";
import { easeBackIn } from "#platform/actions/easing";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import type { Bone } from "#platform/skeleton/skeleton_node";
import { LabelNode } from "#platform/text/label_node";
import { loadPicture } from "../../../client/effects/fight_assets";
import type { IAction } from "../../actions/action";
import { Parallel } from "../../actions/parallel";
import { type BarImages, HealthBar, type HealthCells } from "./health_bar";

const TWEEN_SECONDS = 0.2;
const BADGE_SCALE = 1.6;
const PENDING_Y = 40;
const PENDING_SCALE = 0.4;

class BarTween implements IAction {
  private readonly from: number;
  private elapsed = 0;
  private isFinished = false;

  constructor(
    readonly bar: HealthBar,
    private readonly to: number,
  ) {
    this.from = bar.getValue();
  }

  update(): boolean {
    if (this.isFinished) return false;
    this.elapsed += platform.director.getLastFrameInterval();
    const share = Math.min(1, this.elapsed / TWEEN_SECONDS);
    this.bar.setValue(share === 1 ? this.to : this.from + share * (this.to - this.from));
    return this.elapsed < TWEEN_SECONDS;
  }

  finish(): void {
    this.isFinished = true;
  }
}

interface EffectIcon {
  effectId: string;
  iconId: string;
  sprite?: Sprite;
}

interface BoneOwner {
  getBone(boneId: string): Bone | undefined;
}

export class CharacterStatePanel extends SceneNode {
  private readonly bars = new Map<string, HealthBar>();
  private readonly tweens = new Parallel();
  private readonly levelLabel: LabelNode;
  private readonly effects: EffectIcon[] = [];
  private readonly effectsOffset: number;
  private readonly barHeight: number;
  private pendingIcon: SceneNode | undefined;
  private followed: { owner: BoneOwner; boneId: string; turns: boolean } | undefined;

  constructor(healthCellsInfo: HealthCells) {
    super();
    const health = this.attachHealthBar("health", undefined, healthCellsInfo);
    this.barHeight = health.height;
    const badge = new Sprite(loadPicture("fight:icons/level.png"));
    const left = badge.width / 2 - health.width / 2;
    const top = badge.height + health.height - 2;
    badge.setScale(BADGE_SCALE);
    badge.setPosition(left + 1, top);
    this.addChild(badge);
    this.levelLabel = new LabelNode("1", "Arimo-BoldItalic", 16);
    this.levelLabel.setPosition(left, top);
    this.addChild(this.levelLabel);
    this.effectsOffset = badge.width - health.width / 2 + 8;
  }

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
  }

  override onExit(): void {
    this.unscheduleUpdate();
    super.onExit();
  }

  override update(_dt: number): void {
    this.tweens.update();
    this.follow();
  }

  // ── Bars ──

  /** Centred over the bone that the panel follows. */
  attachHealthBar(barId: string, images: BarImages | undefined, cells: HealthCells): HealthBar {
    if (this.bars.has(barId)) this.detachHealthBar(barId);
    const bar = new HealthBar(images, cells);
    bar.setPosition(-bar.width / 2, 0);
    this.addChild(bar);
    this.bars.set(barId, bar);
    return bar;
  }

  detachHealthBar(barId: string): void {
    const bar = this.bars.get(barId);
    if (!bar) return;
    for (let i = 0; i < this.tweens.getActionsLength(); i++) {
      const tween = this.tweens.getActionByIndex(i);
      if (tween instanceof BarTween && tween.bar === bar) this.tweens.remove(tween);
    }
    bar.removeFromParent();
    this.bars.delete(barId);
  }

  hideBar(barId: string, hide: boolean): void {
    const bar = this.bars.get(barId);
    if (bar) bar.visible = !hide;
  }

  setBarValue(barId: string, value: number): void {
    const bar = this.bars.get(barId);
    if (bar) this.tweens.add(new BarTween(bar, value));
  }

  setHealthValue(value: number): void {
    this.setBarValue("health", value);
  }

  // ── Level ──

  setLevel(level: number): void {
    this.levelLabel.text = `${level}`;
  }

  /** The panel is mirrored with its unit; only the number is turned back. */
  setRightToLeft(isRightToLeft: boolean): void {
    this.levelLabel.scaleX = isRightToLeft ? -1 : 1;
  }

  // ── Effects ──

  /** One icon an effect, however often it is added. `iconId` comes without ending. */
  addEffectIcon(effectId: string, iconId: string): void {
    if (this.effects.some((effect) => effect.effectId === effectId)) return;
    this.effects.push({ effectId, iconId });
    this.layOutEffects();
  }

  removeEffectIcon(effectId: string): void {
    const index = this.effects.findIndex((effect) => effect.effectId === effectId);
    if (index < 0) return;
    const [removed] = this.effects.splice(index, 1);
    removed?.sprite?.removeFromParent();
    this.layOutEffects();
  }

  private layOutEffects(): void {
    let x = this.effectsOffset;
    for (const effect of this.effects) {
      if (!effect.sprite) {
        effect.sprite = new Sprite(loadPicture(`${effect.iconId}.png`));
        this.addChild(effect.sprite);
      }
      effect.sprite.setPosition(x, effect.sprite.height + this.barHeight - 2);
      x += effect.sprite.width;
    }
  }

  // ── The ability that the unit prepares ──

  addPendingAbilityIcon(iconAssetId: string): void {
    this.pendingIcon?.removeFromParent();
    const icon = new Sprite(loadPicture(iconAssetId));
    const frame = new Sprite(loadPicture("fight:fr_ability"));
    if (icon.width > 0 && icon.height > 0) {
      icon.setScale(frame.width / icon.width, frame.height / icon.height);
    }
    const group = new SceneNode();
    group.addChild(icon);
    group.addChild(frame);
    group.setPosition(0, PENDING_Y);
    group.setScale(0);
    group.runAction(scaleTo(0.1, PENDING_SCALE));
    this.addChild(group);
    this.pendingIcon = group;
  }

  removePendingAbilityIcon(asUsed: boolean): void {
    const group = this.pendingIcon;
    if (!group) return;
    this.pendingIcon = undefined;
    group.stopAllActions();
    group.runAction(
      asUsed
        ? sequence(
            delayTime(0.3),
            spawn(easeBackIn(scaleTo(0.4, 0)), easeBackIn(moveTo(0.4, 0, -20))),
            removeSelf(),
          )
        : sequence(scaleTo(0.1, 0), removeSelf()),
    );
  }

  // ── Place ──

  /** From the next update on; `owner` may be the unit's node. */
  snapToBone(owner: BoneOwner, boneId: string, turns: boolean): void {
    this.followed = { owner, boneId, turns };
  }

  private follow(): void {
    if (!this.followed) return;
    const { owner, boneId, turns } = this.followed;
    const bone = owner.getBone(boneId);
    if (!bone) return;
    this.setPosition(bone.worldX, bone.worldY);
    if (turns) this.rotation = -bone.worldRotation;
  }
}
