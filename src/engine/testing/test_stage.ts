// A running application with one shown widget tree, without a page: for tests of widgets and screens.
import type { Size } from "#platform/geometry";
import { ScreenTouch, type TouchPhase } from "#platform/input/input";
import { Scene } from "#platform/nodes/scene";
import { startHeadlessPlatform } from "#platform/platform";
import { Application } from "../application";
import { resetEngine } from "../globals";
import { Bundle } from "../resources/bundle";
import { Context } from "../ui/context";
import type { Widget } from "../ui/widget";

/** The design area is 1024 by 768, so one px of the screen is one px of the design. */
export function startTestStage() {
  const platform = startHeadlessPlatform({ width: 1024, height: 768 });
  // Signals and contexts write a line at every turn.
  platform.log.level = "error";
  resetEngine();
  const application = new Application({ major: 1, minor: 2, rev: 3 });
  const scene = new Scene();
  const context = new Context();
  scene.addChild(context);
  platform.director.runScene(scene);
  platform.step();

  const touch = (phase: TouchPhase, x: number, y: number, before = { x, y }, finger = 1) => {
    const up = (point: { x: number; y: number }) => ({ x: point.x, y: 768 - point.y });
    platform.input.dispatchTouch(phase, [new ScreenTouch(finger, up({ x, y }), up(before))]);
  };

  return {
    platform,
    application,
    scene,
    context,
    canvas: context.getCanvas(),
    /** Lays the widget out and draws it. */
    show<T extends Widget>(root: T): T {
      context.show(root);
      return root;
    },
    /** Interface coordinates: y down. */
    touch,
    tap(x: number, y: number): void {
      touch("began", x, y);
      touch("ended", x, y);
    },
    /** One more finger comes down or is lifted. */
    finger(id: number, phase: "began" | "ended", x: number, y: number): void {
      touch(phase, x, y, { x, y }, id);
    },
    drag(from: { x: number; y: number }, to: { x: number; y: number }): void {
      touch("began", from.x, from.y);
      touch("moved", to.x, to.y, from);
      touch("ended", to.x, to.y, to);
    },
    /** Mounts a bundle of pictures of these sizes; other files hold their parsed content. */
    mount(id: string, files: Readonly<Record<string, Size | object>>): void {
      const bundle = new Bundle(
        { id, assets: Object.keys(files), base_path: `res/${id}/`, version: 1 },
        "1.2.3",
      );
      application.assets.mount(bundle);
      for (const [name, content] of Object.entries(files)) {
        const url = `res/${id}/${name}`;
        if (name.endsWith(".png")) platform.textures.put(url, content as Size);
        else platform.files.set(url, JSON.stringify(content));
      }
      platform.loader.load(bundle.getAssetsList().filter((url) => !url.endsWith(".png")));
      for (let i = 0; i < 5; i++) platform.advanceMs(1);
    },
  };
}

export type TestStage = ReturnType<typeof startTestStage>;
