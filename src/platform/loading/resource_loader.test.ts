/*
 * Drives the loader and the preload screen without a page, on files held in memory and a game that
 * is stepped by hand. Most tests put files in, ask for them, run some frames and then look at the
 * answers, the recorded requests or the logged errors. Where a lost line or a slow download is
 * needed, `fetch` on the memory files is replaced. `game` and `errors` are shared by the tests and
 * made anew before each one.
 */
import { beforeEach, expect, test } from "vitest";
import { ScreenTouch } from "../input/input";
import { Scene } from "../nodes/scene";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import { packArchive } from "./archive";
import type { FileAccess } from "./files";
import { retryButton, skipButton } from "./preload_picture";
import { PreloadScene } from "./preload_scene";

let game: HeadlessPlatform;
let errors: string[];

beforeEach(() => {
  game = startHeadlessPlatform();
  errors = [];
  // Collected instead of printed, so that a test can count what the loader reports.
  game.log.error = (text) => errors.push(text);
  game.log.warn = () => {};
});

const text = (content: string) => new TextEncoder().encode(content);

/**
 * Files in memory answer through the game's timers, so nothing arrives until frames are run.
 */
function run(frames = 10): void {
  for (let frame = 0; frame < frames; frame += 1) game.step();
}

test("a preload brings each kind of file under its raw name and ends once, on its target", () => {
  game.files.set("a.json?v=1.4.12", '{"a":1}');
  game.files.setPicture("b.png", 64, 32);
  game.files.set("c v2 (1).wav", "tone");
  game.files.set("звук.xyz", "?");
  game.files.set("e.fsh", "void main() {}");
  // Arrives, but cannot be parsed: it must end up without content, just as the missing picture
  // does.
  game.files.set("cut.json", '{"a":');
  const urls = [
    "a.json?v=1.4.12",
    "b.png",
    "c v2 (1).wav",
    "звук.xyz",
    "e.fsh",
    "cut.json",
    "gone.png",
  ];
  const target = { calls: [] as unknown[][] };
  function complete(this: typeof target, ...values: unknown[]): void {
    this.calls.push(values);
  }
  game.loader.preload(urls, complete, target);
  expect(target.calls).toEqual([]);
  run();
  // One call without arguments, with the target as `this`.
  expect(target.calls).toEqual([[]]);
  expect(urls.map((url) => game.loader.getContent(url))).toEqual([
    { a: 1 },
    game.textures.addImage("b.png"),
    text("tone"),
    text("?"),
    "void main() {}",
    undefined,
    undefined,
  ]);
  const picture = game.textures.addImage("b.png");
  expect([picture.width, picture.height]).toEqual([64, 32]);
  // One for the record that is cut off and one for the picture that is not there.
  expect(errors).toHaveLength(2);
  // The first request and two more tries.
  expect(game.files.requests.filter((url) => url === "gone.png")).toHaveLength(3);
});

test("every load gets its own answer, with the URLs that failed", () => {
  game.files.set("a.txt", "a");
  const answers: unknown[] = [];
  const load = (urls: string | string[]) =>
    game.loader.load(
      urls,
      (content, url) => answers.push(`${url}: ${content}`),
      (failed) => answers.push(failed),
    );
  load(["a.txt", "none"]);
  load("a.txt");
  load([]);
  expect(answers).toEqual([]);
  run();
  load("a.txt");
  run();
  // Two from the first load (a content and the failed list), two from the second, one empty list
  // from the load of nothing, and two from the load after the run.
  expect(answers).toHaveLength(7);
  expect(answers.filter((answer) => answer === "a.txt: a")).toHaveLength(3);
  expect(answers).toContainEqual(["none"]);
  // The two loads at the same time share one download, and the later one is served from what is
  // held.
  expect(game.files.requests.filter((url) => url === "a.txt")).toHaveLength(1);
});

test.each([
  { archive: "whole", cut: 0, requests: ["all.bin", "c.txt"], errorLines: 0 },
  { archive: "cut off", cut: 3, requests: ["all.bin", "a.txt", "b.txt", "c.txt"], errorLines: 1 },
])("a $archive archive", ({ cut, requests, errorLines }) => {
  const names = ["a", "b"];
  const bytes = packArchive(names.map((name) => ({ name, bytes: text(`${name} packed`) })));
  game.files.set("all.bin", bytes.subarray(0, bytes.length - cut));
  for (const name of ["a", "b", "c"]) game.files.set(`${name}.txt`, `${name} alone`);
  // The map promises a third file that the archive does not contain, so "c.txt" has to be fetched
  // by itself even when the archive is whole.
  game.loader.addArchive("all.bin", new Map(["a", "b", "c"].map((name) => [name, `${name}.txt`])));
  game.loader.load(["a.txt", "b.txt", "c.txt"]);
  run();
  // Sorted, because the order of the requests does not matter here.
  expect([...game.files.requests].sort()).toEqual([...requests].sort());
  expect(game.loader.getContent("a.txt")).toBe(cut ? "a alone" : "a packed");
  expect(game.loader.getContent("c.txt")).toBe("c alone");
  expect(errors).toHaveLength(errorLines);
});

/** `isReached` tells which requests find a server; the connections of the others break. */
function breakLine(isReached: (url: string) => boolean): void {
  const { files, timers } = game;
  // The original is kept before it is replaced, and bound because it reaches its files through
  // `this`.
  const fetch = files.fetch.bind(files);
  files.fetch = (url, done) => {
    // Asked at every request, so a test can mend the line later by switching a flag.
    if (isReached(url)) fetch(url, done);
    else {
      // Broken requests are recorded too, since the tests count the tries.
      files.requests.push(url);
      timers.setTimeout(() => done(undefined, "the connection broke", true), 0);
    }
  };
}

test("a lost line costs time and no file, and is seldom asked about", () => {
  const bytes = packArchive([{ name: "a", bytes: text("a packed") }]);
  game.files.set("all.bin", bytes);
  game.loader.addArchive("all.bin", new Map([["a", "a.txt"]]));
  const singles = Array.from({ length: 20 }, (_, index) => `${index}.txt`);
  for (const url of singles) game.files.set(url, url);
  let isBack = false;
  breakLine(() => isBack);
  let ends = 0;
  game.loader.retryOfferS = 8;
  game.loader.preload(["a.txt", ...singles], () => {
    ends += 1;
  });
  run(60 * 60);
  expect([ends, game.loader.isHeldUp]).toEqual([0, true]);
  // The archive and the 20 single files make 21 downloads; staying below 30 shows that they are
  // not all asked for again and again while the line is down.
  expect(game.files.requests.length).toBeLessThan(30);
  isBack = true;
  run(10 * 60);
  expect([ends, game.loader.isHeldUp]).toEqual([1, false]);
  expect(["a.txt", ...singles].map((url) => game.loader.getContent(url))).toEqual([
    "a packed",
    ...singles,
  ]);
  // A break in the connection is not logged as an error of the files.
  expect(errors).toEqual([]);
});

test("a lost line holds up the player only when he waits for a file", () => {
  breakLine(() => false);
  const onEnd = () => {};
  game.loader.load("next_time.txt");
  game.loader.load("music.mp3", undefined, onEnd, { isBackground: true });
  run(60);
  // Nobody waits for the first file, as it was loaded without a callback, and the second is marked
  // as background.
  expect(game.loader.isHeldUp).toBe(false);
  game.loader.load("screen.json", undefined, onEnd);
  // True at once, without another frame: the line is already known to be down when somebody starts
  // to wait.
  expect(game.loader.isHeldUp).toBe(true);
});

test("the progress never runs back: neither after a break, nor between an archive and its files", () => {
  const urls = ["a.ttf", "b.ttf"];
  game.files.set("all.bin", packArchive(urls.map((name) => ({ name, bytes: text(name) }))));
  game.loader.addArchive("all.bin", new Map(urls.map((url) => [url, url])));
  const deliver = game.files.fetch.bind(game.files);
  let isBroken = true;
  const fetch: FileAccess["fetch"] = (url, done, { onProgress } = {}) => {
    // Reports 0.2 after 20 ms and 0.9 after 90 ms, before the answer at 100 ms. The first download
    // breaks after its 0.9, so the next one starts again from 0.2, and the total must not follow
    // it down.
    for (const part of [0.2, 0.9]) game.timers.setTimeout(() => onProgress?.(part), part * 100);
    game.timers.setTimeout(() => {
      if (isBroken) done(undefined, "the connection broke", true);
      else deliver(url, done);
      // Only the first answer is a break.
      isBroken = false;
    }, 100);
  };
  Object.assign(game.files, { fetch });
  game.loader.load(urls);
  const shares = Array.from({ length: 60 }, () => {
    game.step();
    return game.loader.getProgress(urls);
  });
  // Equal to its own sorted copy means that no share is smaller than the one before.
  expect(shares).toEqual(shares.toSorted((one, other) => one - other));
  expect(shares.at(-1)).toBe(1);
});

test("a file that something on the way holds back is given up, and holds up no other", () => {
  breakLine((url) => url !== "ads.png");
  game.files.set("a.txt", "a");
  const failures: string[][] = [];
  game.loader.load(["ads.png", "a.txt"], undefined, (failed) => failures.push(failed));
  run(30);
  // The other file got through, so the line is evidently up, and the one that keeps breaking
  // counts as failed instead of being waited for.
  expect(failures).toEqual([["ads.png"]]);
  expect(game.files.requests.filter((url) => url === "ads.png")).toHaveLength(3);
});

test("six downloads run at once, archives among them, and a picture on show comes next", () => {
  const underWay: [url: string, finish: () => void][] = [];
  game.files.fetch = (url, done) => {
    // Nothing finishes by itself here: the test holds the end of every download and decides when a
    // place becomes free.
    underWay.push([url, () => done(undefined, "refused")]);
  };
  for (let index = 0; index < 5; index += 1) {
    game.loader.addArchive(`${index}.bin`, new Map([["a", `${index}/a.txt`]]));
    game.loader.load([`${index}/a.txt`, `${index}/alone.txt`]);
  }
  game.textures.loadImage("speaker.png", () => {});
  expect(underWay).toHaveLength(6);
  underWay[0]![1]();
  // Ten downloads were wanted and six began. The one place set free goes to the picture, although
  // it was asked for last and four others are still waiting.
  expect(underWay.slice(6).map(([url]) => url)).toEqual(["speaker.png"]);
});

test("a preload of held files still shows its screen first", () => {
  game.files.set("a.txt", "a");
  game.loader.load("a.txt");
  run();
  let running: Scene | undefined;
  game.loader.preload(["a.txt"], () => {
    running = game.director.getRunningScene();
  });
  run();
  expect(running).toBeInstanceOf(PreloadScene);
  // The completion finds the screen entered and running even though there was nothing to load, so
  // it can replace or pop it as usual.
  expect(running?.isRunning()).toBe(true);
});

test.each([
  {
    next: "another scene takes both places",
    go: (scene: Scene) => game.director.runScene(scene),
    expected: { cleanups: 1, scenes: 1 },
  },
  {
    next: "a scene is pushed in place of the screen",
    go: (scene: Scene) => {
      game.director.popScene();
      game.director.pushScene(scene);
    },
    expected: { cleanups: 0, scenes: 2 },
  },
])("the preload screen covers the old scene: $next", ({ go, expected }) => {
  // The completion is called while the screen still lies over this scene. Running a new scene then
  // cleans up the old one, while popping the screen and pushing another leaves it waiting
  // underneath.
  const old = new Scene();
  let cleanups = 0;
  old.cleanup = () => {
    cleanups += 1;
  };
  game.director.runScene(old);
  run();
  const next = new Scene();
  game.loader.preload([], () => go(next));
  run();
  expect(game.director.getRunningScene()).toBe(next);
  expect({ cleanups, scenes: game.director.getSceneCount() }).toEqual(expected);
  game.director.popScene();
  run();
  // With two scenes the pop uncovers the old one; the last scene left stays running.
  expect(game.director.getRunningScene()).toBe(expected.scenes === 2 ? old : next);
});

test("a second preload waits for the first, and both end", () => {
  const ended: string[] = [];
  game.loader.preload(["a"], () => ended.push("first"));
  game.loader.preload(["b"], () => {
    ended.push("second");
    game.director.runScene(new Scene());
  });
  run(20);
  expect(ended).toEqual(["first", "second"]);
  expect(game.director.getSceneCount()).toBe(1);
});

test("a preload whose screen is taken away early still ends, and the next one comes", () => {
  const ended: string[] = [];
  game.director.runScene(new Scene());
  game.step();
  game.loader.preload(["a"], () => ended.push("first"));
  game.loader.preload(["b"], () => ended.push("second"));
  // Taken away before a frame has run, so the first completion cannot come from the screen's own
  // update.
  game.director.popScene();
  run(20);
  expect(ended).toEqual(["first", "second"]);
});

test.each([
  { player: "tries again", button: retryButton, waitS: 1, content: "late" },
  { player: "goes on without", button: skipButton, waitS: 1, content: undefined },
  { player: "does nothing", button: undefined, waitS: 9, content: undefined },
])("a failed preload offers another try: the player $player", ({ button, waitS, content }) => {
  game.loader.retryOfferS = 8;
  let ends = 0;
  game.loader.preload(["late.txt"], () => {
    ends += 1;
  });
  run();
  expect(ends).toBe(0);
  // The file appears only after the load has failed, so its content shows whether it was asked for
  // again.
  game.files.set("late.txt", "late");
  if (button) {
    const screen = game.director.getRunningScene()!;
    const { x, y } = button(screen.getContentSize());
    // Buttons are measured down from the top, touches up from the bottom. On a screen 600 high the
    // button starts at 456, so the touch is at 139, which the screen turns back into 461, 5 inside
    // the edge.
    const touch = new ScreenTouch(0, { x: x + 5, y: screen.height - y - 5 });
    game.input.dispatchTouch("began", [touch]);
    game.input.dispatchTouch("ended", [touch]);
  }
  // Nine seconds without a touch outlast the offer of eight, after which the screen goes on by
  // itself.
  run(waitS * 60);
  expect(ends).toBe(1);
  expect(game.loader.getContent("late.txt")).toBe(content);
});
