// What floats over a unit: its bars, its level, the icons of its effects and of the ability it prepares.

import { delayTime, moveTo, removeSelf, scaleTo, sequence, spawn } from "#platform/actions/actions";
import { easeBackIn } from "#platform/actions/easing";
import type { Point, Size } from "#platform/geometry";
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
const BADGE_SCALE = 1.7;
/** px from the middle of the level's badge to the end of the bar. */
const BADGE_GAP = 13;
/** Over the row of effects. */
const PENDING_Y = 60;
/** px that a panel keeps clear: to the sides of the screen, and from its bar to the upper edge, where numbers rise. */
const CLEAR = { side: 4, top: 130 };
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
  private readonly barSize: Size;
  /** px from the middle to the far side of the badge. */
  private readonly halfWidth: number;
  private pendingIcon: SceneNode | undefined;
  private followed: { owner: BoneOwner; boneId: string; turns: boolean } | undefined;

  /** The cells of a bar that would be more than `widest` px move together. */
  constructor(
    healthCellsInfo: HealthCells,
    private readonly widest = Number.POSITIVE_INFINITY,
  ) {
    super();
    const health = this.attachHealthBar("health", undefined, healthCellsInfo);
    this.barSize = { width: Math.min(health.width, widest), height: health.height };
    const badge = new Sprite(loadPicture("fight:icons/level.png"));
    const left = -this.barSize.width / 2 - BADGE_GAP;
    const top = health.height / 2;
    badge.setScale(BADGE_SCALE);
    badge.setPosition(left + 1, top);
    this.addChild(badge);
    this.levelLabel = new LabelNode("1", "Arimo-BoldItalic", 16);
    this.levelLabel.setPosition(left, top);
    this.addChild(this.levelLabel);
    this.halfWidth = (badge.width * BADGE_SCALE) / 2 - left;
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

  /** Centred over the bone that the panel follows; as wide as the health bar whose place it takes. */
  attachHealthBar(barId: string, images: BarImages | undefined, cells: HealthCells): HealthBar {
    if (this.bars.has(barId)) this.detachHealthBar(barId);
    const bar = new HealthBar(images, cells);
    const width = Math.min((this.bars.get("health") ?? bar).width, this.widest);
    bar.scaleX = width / bar.width || 1;
    bar.setPosition(-width / 2, 0);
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
    let x = -this.barSize.width / 2 + 4;
    for (const effect of this.effects) {
      if (!effect.sprite) {
        effect.sprite = new Sprite(loadPicture(`${effect.iconId}.png`));
        this.addChild(effect.sprite);
      }
      const { width, height } = effect.sprite;
      effect.sprite.setPosition(x + width / 2, this.barSize.height + height / 2 + 2);
      x += width;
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
    this.setPosition(this.keptOnScreen({ x: bone.worldX, y: bone.worldY }));
    if (turns) this.rotation = -bone.worldRotation;
  }

  /** It gives way by half its width at most, so it still comes and goes with its unit. */
  private keptOnScreen(place: Point): Point {
    const { parent } = this;
    const scene = platform.director.getRunningScene();
    if (!parent || !scene) return place;
    const { x, y } = parent.convertToWorldSpace(place);
    const room = this.halfWidth + CLEAR.side;
    const within = (way: number) => Math.min(Math.max(0, way), room);
    const inwards = within(room - x) - within(x + room - scene.width);
    const down = Math.max(0, y + CLEAR.top - scene.height);
    return { x: place.x + inwards * Math.sign(parent.scaleX), y: place.y - down };
  }
}
