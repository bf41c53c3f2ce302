// The player picks whom an ability or a consumable is for, while the fight stands still.
import { AudioPlayer } from "#engine/audio/audio_player";
import type { Event } from "#engine/events/event";
import { renewClickedControl } from "#engine/ui/double_tap";
import { Sound } from "#game_core/model/enums";
import { fadeIn, fadeOut, removeSelf, sequence, tintTo } from "#platform/actions/actions";
import type { Color, Size } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import { loadPicture } from "../client/effects/fight_assets";
import { Utils } from "../client/fight/utils";
import { TextureOutlineEffect } from "../client/ui/render_targets/texture_outline_effect";
import { makeAreaText } from "./area_text";
import type { FightStage } from "./fight_stage";
import type { UnitObject } from "./objects/unit_object";
import type { Player } from "./player";
import type { Target } from "./target";

const DARKENING = "fight:abilities_using/darkening_2";
/**
 * Also the time in which the units turn grey and back, so that field and units change together.
 */
const DARKENING_SECONDS = 0.25;
const BACKLIGHT_SECONDS = 0.15;
const TARGET_SHADOW = "fight:abilities_using/choose_shadow_all.png";
const OWN_SIDE: Color = { r: 12, g: 255, b: 13 };
const OTHER_SIDE: Color = { r: 255, g: 0, b: 150 };
const OUTLINE_PX = 3;
const TAP_ZONE: Size = { width: 100, height: 100 };
const AREA_TAP_ZONE: Size = { width: 200, height: 400 };

/** The markers over the targets; they tell which one was tapped. */
export interface TargetIndicators {
  /**
   * Listened to from `run` to `end` only; a tap outside that time reaches no workflow.
   */
  readonly onTargetSelected: Event<[target: Target]>;
  /** `zone` is the size in px in which a marker is hit, also a hidden one. */
  markTargets(targets: readonly Target[], isAimVisible: boolean, zone: Size): void;
  unmarkTargets(): void;
}

/** What the selection needs of the fight's scene. */
export interface SelectionStage extends FightStage {
  readonly player: Player;
  readonly targetIndicatorsLayer: TargetIndicators;
  readonly targetSelected: Event;
}

export interface SelectionStyle {
  /** Shown on the caster; consumables have none. */
  iconResId: string | undefined;
  /**
   * Its inner edge stands beside the targets, see `makeBacklight`.
   */
  backlitResId: string;
  bracketResId: string;
  color: Color;
  /** The targets stand on the player's side. */
  isPositive: boolean;
}

/** Green for the player's side, red for the other. */
export function makeSelectionStyle(isPositive: boolean, iconResId?: string): SelectionStyle {
  const color = isPositive ? "green" : "red";
  return {
    iconResId,
    backlitResId: `fight:abilities_using/backlit_${color}.png`,
    bracketResId: `fight:abilities_using/bracket_text_${color}.png`,
    color: isPositive ? { r: 12, g: 255, b: 13, a: 255 } : { r: 255, g: 0, b: 66, a: 255 },
    isPositive,
  };
}

export class SelectTargetWorkflow {
  /**
   * These three exist only after `run`, the last two only for an area choice; `end` therefore
   * reaches each with `?.`.
   */
  private darkening: Sprite | undefined;
  private backlight: Sprite | undefined;
  private areaText: SceneNode | undefined;
  private readonly clickPlayer = new AudioPlayer(Sound.ButtonClick);
  /**
   * A field and not a method, because `disconnect` has to be given the very function that
   * `connect` got.
   */
  private readonly onTap = (target: Target) => this.select([target]);

  /** `isArea`: whoever is tapped, all targets are chosen. Shows nothing before `run`. */
  constructor(
    private readonly targets: readonly Target[],
    private readonly scene: SelectionStage,
    private readonly style: SelectionStyle,
    private readonly caster: UnitObject | undefined,
    private readonly isArea: boolean,
    private readonly onSelected?: (targets: readonly Target[]) => void,
    private readonly onFinish?: () => void,
  ) {}

  getTargets(): readonly Target[] {
    return this.targets;
  }

  /**
   * Opens the choice. Each `run` takes one pause and needs one `end` to give it back; `select`
   * calls that itself, whoever cancels has to do it.
   */
  run(): void {
    const { scene, isArea, caster, style } = this;
    // First: what is started from here on runs while the field stands still.
    scene.setPause(true);
    // A further click on the slot takes the choice back.
    renewClickedControl();
    const zone = isArea ? AREA_TAP_ZONE : TAP_ZONE;
    // An area choice hides the aims but keeps the larger zones, so a tap on any member still
    // counts.
    scene.targetIndicatorsLayer.markTargets(this.targets, !isArea, zone);
    scene.targetIndicatorsLayer.onTargetSelected.connect(this.onTap);
    this.darkening = this.makeDarkening();
    fadeInto(scene.getGameObjectsRootNode(), this.darkening, DARKENING_SECONDS);
    this.highlight(true);
    // Taken off again by `end`, unless a target was chosen.
    if (caster && style.iconResId) caster.addPendingAbility(style.iconResId);
    if (!isArea) return;
    this.backlight = this.makeBacklight();
    if (this.backlight) {
      fadeInto(scene.getGameObjectsRootNode(), this.backlight, BACKLIGHT_SECONDS);
    }
    // A tap on the text goes the same way as one on a marker, including the check for the pause
    // menu.
    this.areaText = makeAreaText(style.color, style.bracketResId, () => this.select(this.targets));
    // The centre is a share of the scene's width: 0.25 on a scene 1200 px wide puts the text at
    // 300 px.
    const { x } = Utils.getPartyCenter(scene.player.extractUnitsFromTargets(this.targets));
    this.areaText.setPosition(x * scene.width, 0.85 * scene.height);
    scene.addChild(this.areaText, 1);
  }

  /**
   * Every choice passes here. The receiver hears of it first, then the scene's event, and only
   * then does `end` let the field go on, so both are told while the fight still stands.
   */
  private select(tapped: readonly Target[]): void {
    // The choice stays open: the same tap counts once the menu is closed.
    if (this.scene.isPauseMenuActive()) return;
    this.clickPlayer.play();
    // For an area the tapped target does not matter, the whole list is handed over.
    this.onSelected?.(this.isArea ? this.targets : tapped);
    this.scene.targetSelected.notify();
    this.end(true);
  }

  /** The caster keeps its mark until a chosen ability starts. */
  end(used = false): void {
    // Undoes what `run` did, with `onFinish` as the last step. On a stage that counts its pauses,
    // a second call for the same `run` would take back a pause that belongs to somebody else.
    const { scene, caster } = this;
    scene.setPause(false);
    scene.targetIndicatorsLayer.unmarkTargets();
    scene.targetIndicatorsLayer.onTargetSelected.disconnect(this.onTap);
    // The picture stays a child of the root until it has faded, so it is still there right after
    // `end`.
    this.darkening?.runAction(sequence(fadeOut(DARKENING_SECONDS), removeSelf()));
    this.highlight(false);
    // After a choice the mark has to stay, since the ability is still to come.
    if (!used) caster?.removePendingAbility(false);
    this.backlight?.runAction(sequence(fadeOut(BACKLIGHT_SECONDS), removeSelf()));
    this.areaText?.removeFromParent();
    this.onFinish?.();
  }

  // ── Light on the field ──

  private makeDarkening(): Sprite {
    const { width, height } = this.scene;
    const sprite = new Sprite(loadPicture(DARKENING));
    // The larger ratio covers the scene on both axes: a picture of 400 x 400 on 1200 x 800 gives 3
    // and 2, so it grows to 1200 x 1200. A picture without a size counts as 1 px, which avoids a
    // division by zero.
    sprite.setScale(Math.max(width / (sprite.width || 1), height / (sprite.height || 1)));
    sprite.setPosition(width / 2, height / 2);
    return sprite;
  }

  /** Reaches outwards from the offered unit that is nearest to the middle. */
  private makeBacklight(): Sprite | undefined {
    const { scene, style } = this;
    const { width, height } = scene;
    // `flatMap` drops the empty array, so a unit without a model is logged and left out of the
    // places.
    const places = scene.player.extractUnitsFromTargets(this.targets).flatMap((unit) => {
      if (unit?.hasModel()) return unit.getPosition().x;
      platform.log.log("Trying to apply target selection on invalid object");
      return [];
    });
    // Without places `Math.max` would give -Infinity and the light would have no position.
    if (places.length === 0) return undefined;
    const sprite = new Sprite(loadPicture(style.backlitResId));
    sprite.setScale((0.38 * height) / (sprite.height || 1));
    sprite.flippedX = !style.isPositive;
    // The anchor is the edge at the middle of the field: for the player's side the light spreads
    // to the left of `x`, for the other side to the right.
    sprite.setAnchor(style.isPositive ? 1 : 0, 0.5);
    // Leaves 5 % of the width beyond the innermost unit, but keeps the edge at least a quarter of
    // the width from its own side. On 1000 px, own units at 180 and 300 give 350; a single one at
    // 100 would give 150 and is moved to 250.
    const x = style.isPositive
      ? Math.max(Math.max(...places) + 0.05 * width, 0.25 * width)
      : Math.min(Math.min(...places) - 0.05 * width, 0.75 * width);
    sprite.setPosition(x, 0.35 * height);
    return sprite;
  }

  /** Targets get an outline, everybody else but the caster turns grey. */
  private highlight(isOn: boolean): void {
    // Compared by object id, as several targets may belong to one unit; the set lets it be handled
    // once.
    const offered = new Set(this.targets.map((target) => target.getObjectId()));
    for (const { character: unit } of this.scene.player.__parties.flat()) {
      // The caster is passed over even when it is among the targets, so it gets neither outline
      // nor tint.
      if (!unit || unit.isDead() || !unit.hasModel() || unit === this.caster) continue;
      if (offered.has(unit.getObjectId())) outline(unit, isOn);
      else shade(unit, isOn);
    }
  }
}

function outline(unit: UnitObject, isOn: boolean): void {
  const node = unit.getUnitNode();
  if (!node) return;
  if (!isOn) {
    node.flushEffect();
    unit.showOwnShadow();
    return;
  }
  // Goes by the unit's own party and not by the style of the choice.
  const color = unit.partyId === 0 ? OWN_SIDE : OTHER_SIDE;
  node.attachEffect(new TextureOutlineEffect(color, OUTLINE_PX));
  node.loadShadow(TARGET_SHADOW, true);
  const shadow = node.getShadow();
  if (!shadow) return;
  shadow.color = color;
  shadow.setScale(shadow.scaleX * 0.2, shadow.scaleY * 0.2);
}

/**
 * Works on the picture alone, so the shadow keeps its colour.
 */
function shade(unit: UnitObject, isOn: boolean): void {
  const picture = unit.getUnitNode()?.getRenderObject();
  const tone = isOn ? 128 : 255;
  // A tint that is still under way would pull against the new one, for instance when a choice is
  // cancelled within 0.25 s. This ends the picture's other actions as well.
  picture?.stopAllActions();
  picture?.runAction(tintTo(DARKENING_SECONDS, tone, tone, tone));
}

function fadeInto(root: SceneNode, sprite: Sprite, seconds: number): void {
  // Starts invisible, otherwise it could show at full strength before the fade begins.
  sprite.opacity = 0;
  root.addChild(sprite, 0);
  sprite.runAction(fadeIn(seconds));
}
