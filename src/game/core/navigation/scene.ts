// The base of every screen. A screen builds its interface in its constructor or, guarded by
// `__initialized`, at its first entry: it is entered again when a screen on top of it goes.

import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { Assets } from "#engine/resources/assets";
import { AutoreleasePool } from "#engine/resources/autorelease_pool";
import type { Widget } from "#engine/ui/widget";
import { repeatForever, rotateBy } from "#platform/actions/actions";
import type { Point } from "#platform/geometry";
import { Scene as StageScene } from "#platform/nodes/scene";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { Lifetime } from "./lifetime";

export class Scene extends StageScene {
  /** Notified by screens that tell when their interface is ready, at every entry. */
  readonly onInit = new Event("scene.init");
  /** For screens that build at their first entry: they test and set it. */
  __initialized = false;
  /** Until the screen is dropped; it goes on under another screen. */
  readonly lifetime = new Lifetime();
  /** Until the screen is left or covered; each entry begins a new one. */
  whileShown = new Lifetime();
  /** px from the right and the upper edge to the middle of the spinner. */
  protected readonly loaderInset: Point = { x: 64, y: 64 };
  private readonly pool = new AutoreleasePool();
  private rootWidget: Widget | undefined;
  private loader: Sprite | undefined;

  constructor() {
    super();
    platform.log.log("Scene: ctor()");
    engine.application.adjustSizeIfNeeded();
    this.setContentSize(engine.application.getDisplaySize());
  }

  /** Adds the picture (id without ending) centred and so large that it covers the parent. */
  static attachBackground(parent: SceneNode, assetId: string): Sprite {
    const texture = Assets.loadTexture(assetId);
    const background = new Sprite(texture);
    const cover = () => {
      const { width, height } = texture;
      background.setScale(Math.max(parent.width / (width || 1), parent.height / (height || 1)));
    };
    cover();
    texture.whenFilled(cover);
    background.setPosition(parent.width / 2, parent.height / 2);
    parent.addChild(background);
    return background;
  }

  /** Manifests, such as "res/fight_768.json", that the navigator loads before it shows the screen. */
  getRequiredBundles(): string[] {
    return [];
  }

  override onEnter(): void {
    if (this.whileShown.isOver) this.whileShown = new Lifetime();
    this.useOwnSize();
    super.onEnter();
    platform.log.log("Scene: onEnter()");
    // After the switch: listeners may open dialogs on the new screen.
    platform.timers.setTimeout(() => {
      if (game.services.has("gameEvents")) game.services.gameEvents.newSceneAppeared(this);
    }, 1);
  }

  override onExit(): void {
    platform.log.log("Scene: onExit");
    this.whileShown.end();
    this.hideLoader();
    super.onExit();
  }

  /** Whether that one beneath must not be come back to once this one is there. */
  outdates(_beneath: StageScene): boolean {
    return false;
  }

  /** When it stays on show although another screen has been built, or was to be. */
  useOwnSize(): void {
    engine.application.followScreen(this.getContentSize());
  }

  /** Called at every dialog that opens on the screen. */
  onPause(): void {}

  /** Called once, when the last dialog has gone. */
  onResume(): void {}

  override cleanup(): void {
    platform.log.log("Scene: cleanup");
    this.whileShown.end();
    this.lifetime.end();
    this.hideLoader();
    // A screen that is run again is dropped again.
    if (this.pool.retainCount() > 0) this.pool.release();
    super.cleanup();
  }

  /** Dialogs attach to it. */
  setRootWidget(widget: Widget): void {
    this.rootWidget = widget;
  }

  getRootWidget(): Widget | undefined {
    return this.rootWidget;
  }

  /** A small spinner in the corner; the screen stays usable. */
  showLoader(): void {
    if (this.loader) return;
    this.loader = new Sprite(Assets.loadTexture("textures_ui:icons/ico_loader2"));
    this.loader.setPosition(this.width - this.loaderInset.x, this.height - this.loaderInset.y);
    this.loader.runAction(repeatForever(rotateBy(1, 133)));
    this.addChild(this.loader, 99);
  }

  hideLoader(): void {
    this.loader?.removeFromParent();
    this.loader = undefined;
  }
}
