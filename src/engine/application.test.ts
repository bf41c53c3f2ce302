/*
 * Runs the application on a headless platform, whose files sit in a map and whose time moves on
 * when a test steps it. A fresh application is made before each test. Most tests put manifests
 * into the map, ask for downloads, let time run and then look at callbacks, URLs or loaded
 * content. The platform and the engine are shared, so a test that starts again replaces both.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { type HeadlessPlatform, startHeadlessPlatform } from "#platform/platform";
import { Application } from "./application";
import { AudioPlayer } from "./audio/audio_player";
import { engine, resetEngine, setClientServices } from "./globals";
import { Assets } from "./resources/assets";

const VERSION = { major: 1, minor: 4, rev: 12 };
let platform: HeadlessPlatform;

/**
 * The engine must be reset before the constructor runs, which throws while another application is
 * registered.
 */
function start(width = 1366, height = 768): Application {
  platform = startHeadlessPlatform({ width, height });
  platform.log.level = "off";
  resetEngine();
  return new Application(VERSION);
}

/** Runs frames and timers until all that is under way has come to its end. */
function settle(): void {
  // A fixed span of 60 × 0.1 = 6, not a check that nothing is pending; slower work would need more
  // steps.
  for (let i = 0; i < 60; i++) platform.step(0.1);
}

function putBundle(name: string, manifest: object): void {
  platform.files.set(`res/${name}.json`, JSON.stringify(manifest));
}

beforeEach(() => {
  start();
});

// The frame's ratio is kept within limits: 1280x800 gives 768 × 1.6 = 1228.8, cut to 1228, while
// the very wide 3000x1000 stops at 1364 and the upright 750x1334 at 1024.
test.each([
  { frame: [1920, 1080], design: [1365, 768] },
  { frame: [1366, 768], design: [1365, 768] },
  { frame: [3000, 1000], design: [1364, 768] },
  { frame: [1280, 800], design: [1228, 768] },
  { frame: [750, 1334], design: [1024, 768] },
  { frame: [1000, 588], design: [1306, 767] },
])("a screen of $frame shows $design", ({ frame: [frameWidth, frameHeight], design }) => {
  const { width, height } = start(frameWidth, frameHeight).getDisplaySize();
  expect([width, height]).toEqual(design);
});

test("there is one application", () => {
  // The first application comes from beforeEach.
  expect(() => new Application(VERSION)).toThrow("Application is already running.");
  resetEngine();
  expect(() => Application.GetInstance()).toThrow("Application instance is not created.");
});

test("asset ids become URLs, also without ending or folder", () => {
  setClientServices({ bundlesUrl: "/bundles/" });
  putBundle("ui", {
    id: "ui",
    assets: ["a/x.jpg", "icons/x.png", "a/b.json"],
    base_path: "res/ui/",
  });
  // Without a base_path the URL is built from bundlesUrl and the version, here 1.4.12.
  putBundle("balance", { id: "balance", assets: ["HeroDatabase.json"] });
  platform.files.set("res/ui/a/b.json", '{"gold":5}');
  const done = vi.fn();
  engine.application.downloadAssets(["res/ui.json", "res/balance.json"], done);
  settle();
  expect(done).toHaveBeenCalledTimes(1);
  expect(Assets.load("ui:a/b.json")).toEqual({ gold: 5 });
  // Png comes first, yet "ui:a/x" yields the jpg, because the folder in the id rules out
  // icons/x.png.
  const pictures = ["png", "jpg"];
  expect(
    ["ui:x", "ui:a/x", "ui:y", "ux:x", "x", "balance:HeroDatabase.json"].map((id) =>
      engine.assets.getUrl(id, pictures),
    ),
  ).toEqual([
    "res/ui/icons/x.png",
    "res/ui/a/x.jpg",
    undefined,
    undefined,
    undefined,
    "/bundles/get/HeroDatabase.json?v=1.4.12",
  ]);
});

test("a bundle counts as loaded once it is mounted, and a failed one is asked for again", () => {
  const { application } = engine;
  const done = [vi.fn(), vi.fn(), vi.fn(), vi.fn()] as const;
  application.downloadAssets(["res/ui.json"], done[0]);
  settle();
  expect(done[0]).toHaveBeenCalledTimes(1);
  expect(application.assets.isBundleLoaded("res/ui.json")).toBe(false);

  putBundle("ui", { id: "ui", assets: [], base_path: "res/ui/" });
  application.downloadAssets(["res/ui.json"], done[1]);
  // Joins the request under way: the manifest is not loaded twice, and both callbacks wait for it.
  application.downloadAssets(["res/ui.json"], done[2]);
  // Under way: nobody is told that nothing is missing.
  expect(done[2]).not.toHaveBeenCalled();
  settle();
  // One call each, without a value; false is kept for the case below, where nothing was missing
  // and the answer comes at once, without settling.
  expect([done[1].mock.calls, done[2].mock.calls]).toEqual([[[]], [[]]]);
  application.downloadAssets(["res/ui.json"], done[3]);
  expect(done[3]).toHaveBeenCalledWith(false);
});

test("a bundle whose manifest arrives while the preload screen waits for it is mounted, too", () => {
  const done = vi.fn();
  engine.application.downloadAssets(["res/ui.json"], done);
  // By now the first fetch has failed, so the manifest is among what the preload screen asks for.
  // Put there earlier, it would be mounted the ordinary way.
  while (!platform.director.getRunningScene()?.isCover) platform.step(0.1);
  putBundle("ui", { id: "ui", assets: ["a.json"], base_path: "res/ui/" });
  platform.files.set("res/ui/a.json", '{"gold":5}');
  settle();
  // The late manifest makes downloadAssets run a second time, but the caller still hears once and
  // without a value.
  expect(done.mock.calls).toEqual([[]]);
  expect(Assets.load("ui:a.json")).toEqual({ gold: 5 });
});

test("a sound has one variant a player; an unknown one is an error", () => {
  putBundle("audio", { id: "audio", assets: ["a.mp3", "b.wav", "b.mp3"], base_path: "res/audio/" });
  engine.application.downloadAssets(["res/audio.json"], () => {});
  settle();
  setClientServices({
    sounds: { get: ({ name }) => (name === "Hit" ? ["audio:a", "audio:b"] : undefined) },
  });
  // Picks the last of two variants: floor(0.99 × 2) = 1, "audio:b". The later 0 would give
  // "audio:a" if play chose again. Of b's two files wav wins, being first in the player's list of
  // endings.
  platform.random = () => 0.99;
  const play = vi.spyOn(platform.audio, "playEffect");
  const player = new AudioPlayer({ name: "Hit" });
  platform.random = () => 0;
  player.play();
  expect(play).toHaveBeenCalledWith("res/audio/b.wav", false);
  expect(() => new AudioPlayer({ name: "Miss" })).toThrow("Can't find sound Miss");
});
