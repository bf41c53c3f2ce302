// The panel between two fights of a mission, over the field of the last one. When the player goes on, his
// heroes jump off and a shadow sweeps over the screen.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Assets } from "#engine/resources/assets";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { Sprite } from "#platform/nodes/sprite";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { Scene } from "../../../core/navigation/scene";
import type { TextKey } from "../../../l10n/strings";
import { FightScene } from "../../fight/fight_scene/fight_scene";
import { MissionProgressFightScene } from "../../fight/fight_scene/mission_progress_fight_scene";
import { Waypoints } from "./waypoints";

const TRANSITION_SECONDS = 0.7;
/** Above the units, below the interface. */
const DARKENING_ORDER = 999;

interface Shown {
  scene: Scene;
  ui: ChildrenMap;
  waypoints: Waypoints;
  /** Moves the shadow, for t from 0 to 1. */
  sweep(t: number): void;
}

export class MissionProgressView {
  /** When the transition is over. */
  readonly onGoOnNextFight = new Event("mission_info_view.next_fight");
  readonly onGoBackPressed = new Event<[button: Button]>("mission_info_view.back_pressed");
  private shown: Shown | undefined;
  /** Since the player has gone on, while the transition runs. */
  private seconds: number | undefined;
  private darkening: Sprite | undefined;

  show(
    scene: Scene,
    lastFightIndex: number,
    totalFightsAmount: number,
    _shouldShowTitle: boolean,
    hasEarnedStar: boolean,
  ): void {
    const host = scene.getRootWidget();
    if (!host) return;
    const ui = this.__buildUI();
    const waypoints = new Waypoints(lastFightIndex, totalFightsAmount);
    ui.require("info_block", Widget).addChild(waypoints);
    ui.require("star_icon", Widget).setVisible(hasEarnedStar);
    const root = ui.require("root", Widget);
    root.addComponent(this);
    this.seconds = undefined;
    this.shown = { scene, ui, waypoints, sweep: makeSweep(ui) };
    host.addChild(root);
  }

  hide(): void {
    if (!this.shown) return;
    const { scene, ui } = this.shown;
    this.shown = undefined;
    const root = ui.require("root", Widget);
    root.removeComponent(this);
    root.removeFromParent();
    this.onGoBackPressed.disconnectAll();
    this.onGoOnNextFight.disconnectAll();
    scene.hideLoader();
  }

  isActive(): boolean {
    return this.shown !== undefined;
  }

  /** The panel comes back with the reason in place of the way; its button now tries again. */
  showFailure(reason: TextKey): void {
    if (!this.shown) return;
    const { scene, ui, waypoints, sweep } = this.shown;
    this.seconds = undefined;
    scene.hideLoader();
    sweep(0);
    showField(scene, false);
    this.showControls(true);
    waypoints.setHidden(true);
    const label = ui.require("failure_lbl", Label);
    label.setText(new LocalizedString(reason));
    label.setHidden(false);
    ui.require("title_lbl", Label).setText(new LocalizedString("mission_progress_halted"));
    ui.require("btn_fight", TextButton).setText(new LocalizedString("btn_try_again"));
  }

  /** A component of its root. */
  update(dt: number): void {
    this.shown?.waypoints.pulse();
    this.__updateNextFightTransitionAnimation(dt);
  }

  private __buildUI(): ChildrenMap {
    const root = loadLayout("ui:campaign/mission_info/mission_progress.json");
    const back = addBackButton(root, () => this.onGoBackPressed.notify(back));
    root.requireChild("btn_fight", Button).onClicked.connect(() => this.__handleNextFightPressed());
    return Widget.buildChildrenMap(root);
  }

  private showControls(areShown: boolean): void {
    for (const name of ["info_block", "btn_back"]) this.shown?.ui.get(name)?.setVisible(areShown);
  }

  private __handleNextFightPressed(): void {
    if (!this.shown || this.shown.ui.get("info_block")?.isHidden()) return;
    // At another try they are gone already.
    if (!this.darkening) this.__buildHeroesJumpAwayAnimation(this.shown.scene);
    this.__buildNextFightTransitionAnimation();
  }

  private __buildNextFightTransitionAnimation(): void {
    this.seconds = 0;
    this.showControls(false);
  }

  private __buildHeroesJumpAwayAnimation(scene: Scene): void {
    if (scene instanceof MissionProgressFightScene) {
      for (const unit of scene.__units) unit.jumpAway(scene.player);
    } else if (scene instanceof FightScene) {
      const party = scene.player.__parties[PartyLeft] ?? [];
      for (const { character } of party) character?.jumpAway(scene.player);
    }
  }

  private __updateNextFightTransitionAnimation(dt: number): void {
    if (!this.shown || this.seconds === undefined) return;
    const { scene, sweep } = this.shown;
    this.seconds += dt;
    const t = this.seconds / TRANSITION_SECONDS;
    if (t >= 0.5) {
      this.darkening ??= darkenField(scene);
      showField(scene, true);
    }
    sweep(Math.min(1, t));
    if (t <= 1) return;
    this.seconds = undefined;
    // First: a listener who has the fight ready takes it away again.
    scene.showLoader();
    this.onGoOnNextFight.notify();
  }
}

/** It widens quickly and drifts to the middle slowly, then fast. */
function makeSweep(ui: ChildrenMap): Shown["sweep"] {
  const background = ui.require("background", Widget);
  const gradient = ui.require("gradient", Widget);
  const { parent, self } = background.getAnchor()!;
  const size = background.getSizeFromParent()!;
  const { height } = gradient.getSizeFromParent()!;
  const between = (from: number, to: number, t: number) => from + (to - from) * t;
  return (t) => {
    background.setAnchor({ x: between(parent.x, 0.5, t ** 3), y: parent.y }, self);
    background.setSizeFromParent(between(size.width, 0.9, 1 - (1 - t) ** 3), size.height);
    gradient.setSizeFromParent(between(0.8, 4, t), height);
  };
}

const hasField = (scene: Scene) =>
  scene instanceof FightScene || scene instanceof MissionProgressFightScene;

/** Without it the place is light again and empty: the heroes have landed where the panel stands. */
function showField(scene: Scene, isShown: boolean): void {
  if (hasField(scene)) scene.getGameObjectsRootNode().visible = isShown;
}

function darkenField(scene: Scene): Sprite | undefined {
  if (!hasField(scene)) return undefined;
  const texture = Assets.loadTexture("textures:ui/frames/frame_darkening_90");
  const sprite = new Sprite(texture);
  sprite.setAnchor(0, 0);
  sprite.setScale(scene.width / texture.width, scene.height / texture.height);
  scene.getGameObjectsRootNode().addChild(sprite, DARKENING_ORDER);
  return sprite;
}
