// Lies over the screen while the player pays, and takes every touch.
import { Assets } from "#engine/resources/assets";
import { SelectiveTouchesInterceptionStrategy } from "#engine/ui/selective_touches_interception_strategy";
import { repeatForever, rotateBy } from "#platform/actions/actions";
import { RenderTexture } from "#platform/drawing/render_texture";
import { NineSliceSprite } from "#platform/nodes/nine_slice_sprite";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { textOf } from "../core/l10n/get_string";
import { Lifetime } from "../core/navigation/lifetime";
import { runningScene } from "../core/navigation/running_scene";

/**
 * No alpha here: these two colour labels and their outline, while `RED` carries one for the render
 * texture.
 */
const WHITE = { r: 255, g: 255, b: 255 };
const INK = { r: 23, g: 13, b: 43 };
const RED = { r: 255, g: 0, b: 0, a: 255 };
const BOX = { width: 480, height: 200 };
const RIBBON = { width: 360, height: 56 };
const RIBBON_CAPS = { x: 40, y: 24, width: 16, height: 8 };
const FRAME_CAPS = { x: 35, y: 35, width: 10, height: 10 };

export class PurchaseWaitingModal extends SceneNode {
  /**
   * Orders the overlay among the children of the scene. The 0, 1 and 2 used in `onEnter` are a
   * separate order, among the overlay's own children.
   */
  static readonly Z = 999;
  /** On phones: the screen as it was. */
  private screenshot: RenderTexture | undefined;
  /**
   * Stays undefined when there was no root widget to lock, which is why `onExit` calls it
   * conditionally.
   */
  private unlockTouches: (() => void) | undefined;

  /** Comes a moment later, over what the purchase itself opens. The result takes it away, or keeps it away. */
  static showSoon(): () => void {
    // One lifetime serves both outcomes: ended before the timer fires, it cancels the overlay;
    // ended later, it runs the `onEnd` callback that removes it.
    const payment = new Lifetime();
    payment.after(1, () => {
      const overlay = new PurchaseWaitingModal();
      platform.director.getRunningScene()?.addChild(overlay, PurchaseWaitingModal.Z);
      payment.onEnd(() => overlay.removeFromParent());
    });
    return () => payment.end();
  }

  override onEnter(): void {
    super.onEnter();
    const scene = platform.director.getRunningScene();
    if (!scene) return;
    const { width, height } = scene;
    if (platform.isNative) {
      // Taken while the overlay has no children of its own, so neither the darkening nor the box
      // gets into the picture.
      this.screenshot = photograph(scene);
      this.addChild(this.screenshot, 0);
    }
    const darkening = new Sprite(Assets.loadTexture("textures:ui/frames/frame_darkening_75"));
    darkening.setAnchor(0, 0);
    // Stretches the texture over the scene from its corner: one 100 px wide gets a horizontal
    // scale of 12.8 in a scene of 1280.
    darkening.setScale(width / darkening.width, height / darkening.height);
    this.addChild(darkening, 1);
    const box = makeBox();
    box.setPosition(width / 2, height / 2);
    this.addChild(box, 2);
    this.unlockTouches = lockTouches();
  }

  override onExit(): void {
    this.unlockTouches?.();
    this.removeAllChildren();
    // `photograph` retained the picture, so it outlives `removeAllChildren` and has to be given
    // back here. Off the phones there is none and the call is skipped.
    this.screenshot?.release();
    this.screenshot = undefined;
    super.onExit();
  }
}

/** Whoever takes the picture releases it. */
function photograph(scene: SceneNode): RenderTexture {
  const picture = new RenderTexture(scene.width, scene.height);
  picture.retain();
  picture.begin(RED);
  picture.draw(scene);
  picture.end();
  // The picture is as large as the scene and is placed by its middle: a scene of 1280 by 720 gives
  // (640, 360).
  picture.setPosition(scene.width / 2, scene.height / 2);
  return picture;
}

/** Gives the way to undo it: the touches then belong to the dialog on top, be it one that came meanwhile. */
function lockTouches(): (() => void) | undefined {
  const root = runningScene()?.getRootWidget();
  if (!root) return undefined;
  const before = root.getTouchesHandler();
  // Without any enabled widget it takes all and passes nothing on.
  const lock = new SelectiveTouchesInterceptionStrategy();
  root.setTouchesHandler(lock);
  return () => {
    root.setTouchesHandler(before);
    // A dialog opened during the payment registered itself with the lock, as that was the root's
    // handler then. Without handing it over, the restored handler would not know of it. With no
    // newcomer, `before` keeps the modal it had.
    const newcomer = lock.getCurrentModal();
    if (newcomer) before.setCurrentModal(newcomer);
  };
}

/** Looks like the connecting dialog. */
function makeBox(): SceneNode {
  const { width, height } = BOX;
  const frame = new NineSliceSprite(
    Assets.loadTexture("textures:ui/frames/fr_modal_service").url,
    FRAME_CAPS,
  );
  frame.setContentSize(BOX);
  const ribbon = new NineSliceSprite(
    Assets.loadTexture("textures_ui:frames/fr_ribbon").url,
    RIBBON_CAPS,
  );
  ribbon.setContentSize(RIBBON);
  const header = new LabelNode(
    textOf("service_connecting_modal_header"),
    "fonts:OpenSans-ExtraBoldItalic.ttf",
    26,
    WHITE,
  );
  header.enableOutline(INK, 2);
  const message = new LabelNode(
    textOf("service_connecting_modal_text"),
    "fonts:OpenSans-SemiboldItalic.ttf",
    22,
    WHITE,
  );
  const spinner = new Sprite(Assets.loadTexture("textures_ui:ico_loader"));
  // Turns by 100 degrees a second, so a full turn takes 3.6 s.
  spinner.runAction(repeatForever(rotateBy(1, 100)));
  // Heights within the frame, counted from its bottom edge. With a height of 200 the ribbon is at
  // 194, the header at 200, the message at 124 and the spinner at 60. The ribbon is added before
  // the header so that the text lies on it.
  const parts = [
    [ribbon, height - 6],
    [header, height],
    [message, 0.62 * height],
    [spinner, 0.3 * height],
  ] as const;
  for (const [part, y] of parts) {
    part.setPosition(width / 2, y);
    frame.addChild(part);
  }
  return frame;
}
