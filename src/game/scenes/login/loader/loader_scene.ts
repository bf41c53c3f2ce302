// What a phone's build shows while its files are loaded and then brought up to date. It stands outside the navigator.
import { loadLayout } from "#engine/reflect/load_layout";
import { Assets } from "#engine/resources/assets";
import { Button } from "#engine/ui/button";
import { repeatForever, rotateBy } from "#platform/actions/actions";
import { assert } from "#platform/assert";
import { describeError } from "#platform/describe_error";
import { Scene as StageScene } from "#platform/nodes/scene";
import { Sprite } from "#platform/nodes/sprite";
import type { UpdateManager } from "#platform/phone/hot_update";
import type { Phone } from "#platform/phone/phone";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { textOf } from "../../../core/l10n/get_string";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { addStartPicture, TEXT_INSET } from "../start_picture";
import { UpdateListener, wasUpdateInterrupted } from "./update_listener";

type Order = [resources?: string | readonly string[], cb?: () => void, target?: object];

const START_DELAY_S = 0.1;
/** Parts of the screen's width and height. */
const BAR = { width: 0.45, height: 0.05 };

/**
 * Each order goes through the same steps: takeUp shows the scene, startSoon waits a moment,
 * __loadDynamicData loads the order's resources, __loadManifest runs the update, and
 * __finishLoading calls the order's callback and takes up the next one. The steps hand over
 * through callbacks, so the order being worked on lives in the fields resources, cb and target
 * until the next takeUp overwrites them.
 */
export class LoaderScene extends Scene {
  /** One for the whole run. */
  static loaderScene: LoaderScene | undefined;

  resources: readonly string[] = [];
  cb: (() => void) | undefined;
  target: object | undefined;
  readonly _label = new LabelNode("Updating campaign..", "Arial", 24);
  readonly _loader = picture("icons/ico_loader2.png");
  readonly _progressBar = picture("loader_start_prbar_bar.png");
  /**
   * The horizontal scale at which the bar is full. On a screen 1000 wide with a picture 300 wide
   * it is 0.45 * 1000 / 300 = 1.5, and a fraction of 0.5 then gives a scale of 0.75. It reads
   * _progressBar, so it must be declared after it.
   */
  readonly _maxScaleX = (BAR.width * this.width) / this._progressBar.width;
  _percent = 0;
  _am: UpdateManager | undefined;
  private readonly retry = loadLayout("ui:menu/login/loader_retry.json");
  /** The first is being worked on. */
  private readonly orders: Order[] = [];

  private constructor(private readonly phone: Phone) {
    super();
    const layer = addStartPicture(this);
    const base = picture("loader_start_prbar_base.png");
    const height = BAR.height * this.height;
    base.setScale((BAR.width * this.width) / base.width, height / base.height);
    base.setPosition(this.width / 2, TEXT_INSET);
    // Anchored at its left edge, the bar grows to the right as scaleX rises. That edge lies at (1
    // - 0.45) / 2 = 0.275 of the width, where a centred bar of 0.45 begins.
    this._progressBar.setAnchor(0, 0.5);
    this._progressBar.setScale(0, height / this._progressBar.height);
    this._progressBar.setPosition(((1 - BAR.width) * this.width) / 2, TEXT_INSET);
    this._label.setPosition(this.width / 2, TEXT_INSET);
    // The bar's bright fill passes beneath it.
    this._label.enableOutline({ r: 23, g: 13, b: 43 }, 3);
    for (const node of [base, this._progressBar, this._label]) layer.addChild(node);
    this._loader.setPosition(this.width / 2, this.height / 2);
    this.addChild(this._loader, 1);

    giveRoot(this).addChild(this.retry);
    this.retry.requireChild("btn_retry", Button).onClicked.connect(() => this.tryAgain());
    this.offerRetry(false);
  }

  /** Calls `cb` once, on `target`. A call that comes while it works waits for its turn. */
  static preload(...order: Order): LoaderScene {
    const { phone } = platform;
    assert(phone !== undefined, "Only phones have the loader");
    const scene = LoaderScene.loaderScene ?? new LoaderScene(phone);
    LoaderScene.loaderScene = scene;
    // The order being worked on stays in the list until it is finished, so a new length of 1 means
    // that nothing else is under way. Any greater length leaves the order to __finishLoading.
    if (scene.orders.push(order) === 1) scene.takeUp(order);
    return scene;
  }

  initWithResources(...[resources = [], cb, target]: Order): void {
    this.resources = typeof resources === "string" ? [resources] : resources;
    this.cb = cb;
    this.target = target;
  }

  /** Unlike the game's screens it is not announced. */
  override onEnter(): void {
    StageScene.prototype.onEnter.call(this);
    this._loader.runAction(repeatForever(rotateBy(1, 100)));
    this.startSoon();
  }

  override onExit(): void {
    StageScene.prototype.onExit.call(this);
    this._label.text = "";
  }

  /** Without a fraction, or with 0, the bar stays as it is. */
  __setPercent(text: string, fraction = 0): void {
    this._label.text = text;
    if (fraction === 0) return;
    this._percent = fraction;
    this._progressBar.scaleX = this._maxScaleX * fraction;
  }

  private takeUp(order: Order): void {
    const { director } = platform;
    // The fields must hold the new order before the scene is shown, because entering it schedules
    // the loading that reads them.
    this.initWithResources(...order);
    director.runScene(this);
    // Still on show, it is not entered again.
    if (director.getRunningScene() === this) this.startSoon();
  }

  private startSoon(): void {
    this.scheduleOnce(() => this._startLoading(), START_DELAY_S, "start");
  }

  private _startLoading(): void {
    this.orGoOn(() => this.__getBundleList());
  }

  private __getBundleList(): void {
    platform.log.log(this.phone.system);
    this.__loadDynamicData();
  }

  private __loadDynamicData(): void {
    const show = (percent: number) =>
      this.__setPercent(`${textOf("updating_campaign")}...${percent}%`, percent / 100);
    // Without resources there is no share to count, so the bar is full at once. The call below is
    // still made, since its last callback is what leads on to the update.
    if (this.resources.length === 0) show(100);
    this.phone.loadFromServer(
      this.resources,
      (_result, total, loaded) => show(Math.trunc((loaded * 100) / total)),
      () => this.orGoOn(() => this.__loadManifest()),
    );
  }

  /**
   * Also the entry point of a retry, so it builds a new manager and a new listener each time, and
   * the count of failures starts again at 0.
   */
  private __loadManifest(): void {
    const { log } = platform;
    let manager = this.newManager();
    // The mark may come from an earlier run, or from an attempt in this one that was given up
    // after a file had been updated. What was downloaded is dropped, and a fresh manager takes
    // over from the one that dropped it.
    if (wasUpdateInterrupted()) {
      log.warn("Assets: detected interrupted version update. Restarting");
      manager.discardDownloaded();
      manager = this.newManager();
    }
    const local = manager.getLocalManifest();
    if (local) log.log(`Assets: current version is ${local.version}`);
    else log.error("Assets: failed to load local manifest. We're screwed!");
    const listener = new UpdateListener(manager, {
      show: (text, fraction) => this.__setPercent(text, fraction),
      finish: () => this.__finishLoading(),
      offerRetry: () => this.offerRetry(true),
    });
    // The listener is set before update() is called, so that no event of the update can come
    // before there is someone to hear it.
    manager.setListener((event) => listener.hear(event));
    log.log("Assets: checking for updates..");
    manager.update();
  }

  private newManager(): UpdateManager {
    this._am?.release();
    // The same folder as updateFolder() in search_paths.ts gives. restoreSearchPaths accepts only
    // paths that begin with it, so the two must change together.
    const folder = `${this.phone.writablePath}norvale/`;
    this._am = this.phone.createUpdateManager("project.manifest", folder);
    return this._am;
  }

  /**
   * Ends the current order, whether the update succeeded, was skipped or a step threw. The
   * callback is called in each of these cases.
   */
  private __finishLoading(): void {
    const { cb, target, _am: manager } = this;
    // Whatever else it may have to say must not end the next order.
    manager?.setListener(() => {});
    // Without a manager, as when the first order fails before its manifest step, the search paths
    // stay as they are. A manager without a local manifest sets an empty list.
    if (manager) this.phone.setSearchPaths(manager.getLocalManifest()?.searchPaths ?? []);
    try {
      cb?.call(target);
    } finally {
      // The order leaves the list only after its callback. A preload() made inside the callback
      // thus finds a length of 2 and waits, and is taken up here. Being in `finally`, this also
      // happens when the callback throws.
      this.orders.shift();
      if (this.orders[0]) this.takeUp(this.orders[0]);
    }
  }

  private offerRetry(isOffered: boolean): void {
    this.retry.setHidden(!isOffered);
    this._loader.visible = !isOffered;
  }

  private tryAgain(): void {
    this.offerRetry(false);
    this.__setPercent(`${textOf("loading")}...`);
    // Only the update is repeated, not the loading of the resources. The order is still first in
    // the list, so others go on waiting.
    this.orGoOn(() => this.__loadManifest());
  }

  /** When the phone cannot do the step, the game goes on with the files that it has. */
  private orGoOn(step: () => void): void {
    try {
      step();
    } catch (problem) {
      platform.log.error(describeError(problem));
      this.__finishLoading();
    }
  }
}

function picture(name: string): Sprite {
  return new Sprite(Assets.loadTexture(`textures_ui:${name}`));
}
