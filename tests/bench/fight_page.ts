// Measures fights of three against three on their real screen: the script time of a frame, and what stays in
// memory when one follows the other. Frames are stepped by hand, as many as fit.
import type { WebGLRenderer } from "pixi.js";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { openGame } from "#game/scenes/fight/testing/open_fight";
import { seededRandom } from "#game_core/random";
import { graphics } from "#platform/drawing/graphics";
import { platform, startPlatform } from "#platform/platform";
import { type FrameParts, stepFrame } from "#platform/time/frame";
import { AutoWalkthrough } from "#tools/walkthrough/auto_walkthrough";
import { RestlessHand } from "#tools/walkthrough/restless_hand";

const TEAM = ["korvald_base", "zerethan_base", "orveil_base"];
const FIGHTS = 10;
/** By then everything has been loaded and remembered that later fights use again. */
const WARM_UP = 4;
/** Of the first fight, whose frames are measured, and of the others. */
const FRAME_SECONDS = { measured: 1 / 60, hurried: 1 / 15 };
const FRAMES_A_TURN = 20;

export interface FightFrames {
  /** Median milliseconds of script a frame. */
  frameMs: number;
  /** The slowest of a hundred frames. */
  slowFrameMs: number;
  /** Bytes that each of the later fights leaves behind, on average. */
  bytesKept: number;
}

const times: number[] = [];
const heaps: number[] = [];
Object.assign(window, { measured: { times, heaps } });

class MeasuredWalk extends AutoWalkthrough {
  /** Always the same: whoever comes new leaves his model in memory, for good reason. */
  override __makeRandomHeroes(...args: Parameters<AutoWalkthrough["__makeRandomHeroes"]>) {
    return super.__makeRandomHeroes(...args).map((hero, index) => ({ ...hero, id: TEAM[index]! }));
  }

  override __saveFightDump(...args: Parameters<AutoWalkthrough["__saveFightDump"]>): void {
    super.__saveFightDump(...args);
    window.gc?.();
    heaps.push(performance.memory?.usedJSHeapSize ?? 0);
  }

  override __handleWalkthroughFinished(): void {
    times.sort((one, other) => one - other);
    const later = heaps.slice(WARM_UP);
    Object.assign(window, {
      fightFrames: {
        frameMs: times[times.length >> 1]!,
        slowFrameMs: times[Math.floor(times.length * 0.99)]!,
        bytesKept: (later.at(-1)! - later[0]!) / (later.length - 1),
      } satisfies FightFrames,
    });
  }
}

await startPlatform(document.getElementById("gameCanvas")!);
await openGame();
platform.log.level = "error";
// A repeatable run, always with the same fight.
platform.random = seededRandom(1);

const pixel = new Uint8Array(4);

/** Until the browser has drawn what it was given: else frames would wait for those before them. */
function settle({ gl }: WebGLRenderer): void {
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
}

function step(): void {
  const renderer = graphics()!.renderer as WebGLRenderer;
  const isMeasured = heaps.length === 0;
  const seconds = FRAME_SECONDS[isMeasured ? "measured" : "hurried"];
  for (let frame = 0; frame < FRAMES_A_TURN; frame++) {
    if (isMeasured) settle(renderer);
    const start = performance.now();
    stepFrame(platform as unknown as FrameParts, seconds);
    const scene = platform.director.getRunningScene();
    if (!isMeasured || !(scene instanceof FightScene) || !scene.display) continue;
    renderer.render({ container: scene.display });
    if (!scene.isPaused()) times.push(performance.now() - start);
  }
  window.setTimeout(step, 0);
}

new RestlessHand().start();
const walk = new MeasuredWalk();
const pool = walk.__makeFightsPool.bind(walk);
walk.__makeFightsPool = () => {
  const fight = [...pool().values()].find(({ fightInfo }) => fightInfo?.getEnemies()?.length === 3);
  // As many records as fights: the walk goes from one to the next.
  return new Map(Array.from({ length: FIGHTS }, (_, i) => [`${i}`, { ...fight! }]));
};
walk.start();
step();
