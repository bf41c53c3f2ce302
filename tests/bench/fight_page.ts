// Measures what stays in memory when one fight of three against three follows the other on its real screen.
// Frames are stepped by hand, as many as fit.
import { openGame } from "#game/scenes/fight/testing/open_fight";
import { seededRandom } from "#game_core/random";
import { graphics } from "#platform/drawing/graphics";
import { platform, startPlatform } from "#platform/platform";
import { type FrameParts, stepFrame } from "#platform/time/frame";
import { AutoWalkthrough } from "#tools/walkthrough/auto_walkthrough";
import { RestlessHand } from "#tools/walkthrough/restless_hand";

const TEAM = ["korvald_base", "zerethan_base", "orveil_base"];
const FIGHTS = 40;
/** By then everything has been loaded and remembered that later fights use again. */
const WARM_UP = 10;
const FRAME_SECONDS = 1 / 15;
const UNUSED_MS = 500;
const FRAMES_A_TURN = 20;

const heaps: number[] = [];

class MeasuredWalk extends AutoWalkthrough {
  /** Always the same: whoever comes new leaves his model in memory, for good reason. */
  override __makeRandomHeroes(...args: Parameters<AutoWalkthrough["__makeRandomHeroes"]>) {
    return super.__makeRandomHeroes(...args).map((hero, index) => ({ ...hero, id: TEAM[index]! }));
  }

  override __saveFightDump(...args: Parameters<AutoWalkthrough["__saveFightDump"]>): void {
    super.__saveFightDump(...args);
    // PixiJS lets go of buffers after a minute out of use, and all these fights take less than one.
    const { gc } = graphics()!.renderer;
    gc.maxUnusedTime = UNUSED_MS;
    gc.run();
    window.gc?.();
    heaps.push(performance.memory?.usedJSHeapSize ?? 0);
  }

  override __handleWalkthroughFinished(): void {
    const later = heaps.slice(WARM_UP);
    // A single reading may hold a megabyte or two that is about to go: the lowest of each half counts.
    const half = later.length / 2;
    const bytesKept = (Math.min(...later.slice(half)) - Math.min(...later.slice(0, half))) / half;
    Object.assign(window, { fights: { bytesKept } });
  }
}

await startPlatform(document.getElementById("gameCanvas")!);
await openGame();
platform.log.level = "error";
// A repeatable run, always with the same fight.
platform.random = seededRandom(1);

function step(): void {
  for (let frame = 0; frame < FRAMES_A_TURN; frame++) {
    stepFrame(platform as unknown as FrameParts, FRAME_SECONDS);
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
