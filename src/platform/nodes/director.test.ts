/*
 * Plays scene changes frame by frame on a headless platform and compares the hooks that ran with
 * the expected order. Scenes write their hooks into the shared `told`, which is emptied once the
 * starting scene stands, so that only the change under test is recorded. Requests alter the
 * director's stack at once, while the hooks wait for `game.step()`. The later tests cover timers,
 * the frame clock and errors thrown by hooks or updates.
 */
import { beforeEach, expect, test } from "vitest";
import { moveBy } from "../actions/actions";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import { Scene } from "./scene";
import { SceneNode } from "./scene_node";

let game: HeadlessPlatform;
let told: string[];

class ToldScene extends Scene {
  constructor(override readonly name: string) {
    super();
  }
  override onEnter(): void {
    super.onEnter();
    // The director sets the running scene before it calls `onEnter`, so a scene entering already
    // finds its own name here.
    told.push(`${this.name} enters, ${game.director.getRunningScene()?.name} runs`);
  }
  override onExit(): void {
    super.onExit();
    told.push(`${this.name} exits`);
  }
  override cleanup(): void {
    super.cleanup();
    told.push(`${this.name} ends`);
  }
}

const scene = (name: string) => new ToldScene(name);

beforeEach(() => {
  game = startHeadlessPlatform();
  told = [];
});

test.each([
  {
    change: "another scene takes the place",
    steps: [() => game.director.runScene(scene("B"))],
    expected: ["A exits", "A ends", "B enters, B runs"],
  },
  {
    change: "a scene is covered and uncovered",
    steps: [() => game.director.pushScene(scene("B")), () => game.director.popScene()],
    expected: ["A exits", "B enters, B runs", "B exits", "B ends", "A enters, A runs"],
  },
  {
    change: "pop and push in one call pass by the scene between",
    steps: [
      () => game.director.pushScene(scene("B")),
      () => {
        // B is off the stack and C on it before the frame ends. A, though briefly on top between
        // the two calls, is therefore never entered.
        game.director.popScene();
        game.director.pushScene(scene("C"));
      },
      () => game.director.popScene(),
    ],
    expected: [
      ...["A exits", "B enters, B runs", "B exits", "B ends", "C enters, C runs"],
      ...["C exits", "C ends", "A enters, A runs"],
    ],
  },
  {
    change: "a scene replaced before it was entered is only cleaned up",
    steps: [
      () => {
        game.director.runScene(scene("B"));
        // Drops B before any frame has entered it: A and B are both cleaned up, in the order they
        // left, but only A had been running and gets `onExit`.
        game.director.runScene(scene("C"));
      },
    ],
    expected: ["A exits", "A ends", "B ends", "C enters, C runs"],
  },
  {
    change: "the only scene can be popped when another follows",
    steps: [
      () => {
        // Leaves the stack empty for a moment. The rule that keeps the last scene looks only at
        // the end of the frame, when B is already there.
        game.director.popScene();
        game.director.pushScene(scene("B"));
      },
    ],
    expected: ["A exits", "A ends", "B enters, B runs"],
  },
])("$change", ({ steps, expected }) => {
  game.director.runScene(scene("A"));
  game.step();
  told = [];
  for (const step of steps) {
    const toldBefore = told.length;
    const running = game.director.getRunningScene();
    step();
    // The request alone must run no hook and leave the old scene running; both happen in the step
    // that follows.
    expect(told).toHaveLength(toldBefore);
    expect(game.director.getRunningScene()).toBe(running);
    game.step();
  }
  expect(told).toEqual(expected);
});

test.each([
  { covered: false, expected: [] },
  { covered: true, expected: ["B exits", "B ends", "A enters, A runs"] },
])("the lowest scene stays, with one error line; covered: $covered", ({ covered, expected }) => {
  const errors: string[] = [];
  game.log.error = (text) => errors.push(text);
  game.director.runScene(scene("A"));
  if (covered) game.director.pushScene(scene("B"));
  game.step();
  told = [];
  if (covered) game.director.popScene();
  // Empties the stack. With B popped before it, A was taken off last and is the one put back;
  // uncovered, A returns before its exit, so no hook runs.
  game.director.popScene();
  game.step();
  // A second frame shows that the error line is not repeated.
  game.step();
  expect(told).toEqual(expected);
  expect(game.director.getRunningScene()?.name).toBe("A");
  expect(errors).toHaveLength(1);
});

test("a millisecond timer fires once, outside all scene hooks, though its scene is gone", () => {
  let firedAfter: string[] | undefined;
  const first = scene("A");
  first.onEnter = () => {
    // The instance's own `onEnter` hides the class's, which must still run to write its line.
    ToldScene.prototype.onEnter.call(first);
    game.timers.setTimeout(() => {
      // A copy, because hooks that run later go on adding to `told`.
      firedAfter = [...told];
    }, 1);
    game.director.runScene(scene("B"));
  };
  game.director.runScene(first);
  game.step();
  expect(firedAfter).toBeUndefined();
  game.advanceMs(5);
  expect(firedAfter).toEqual(["A enters, A runs"]);
});

test("updates, timers, actions and the last frame interval share one capped and scaled clock", () => {
  const root = new Scene();
  const node = new SceneNode();
  root.addChild(node);
  game.director.runScene(root);
  game.step();

  game.scheduler.timeScale = 2;
  const read: number[][] = [];
  let timerDt = 0;
  let realTimers = 0;
  // Notes what an update sees: `x` has already been moved by the action, while `timerDt` still
  // holds the value of the frame before, as the node's timer runs after the update.
  node.update = (dt) => read.push([dt, game.director.getLastFrameInterval(), node.x, timerDt]);
  node.scheduleUpdate();
  node.schedule((dt) => {
    timerDt = dt;
  });
  node.runAction(moveBy(10, 10, 0));
  // Counts real milliseconds: after the first step 100 have passed, too few for 150, although the
  // scaled clock stands at 200.
  game.timers.setTimeout(() => {
    realTimers += 1;
  }, 150);

  game.step(0.1);
  expect(read).toEqual([[0.2, 0.2, expect.closeTo(0.2), 0]]);
  expect([timerDt, realTimers]).toEqual([0.2, 0]);
  // A minute-long frame reaches the game as 0.5 seconds, so `x` goes from 0.2 to 0.7.
  game.step(60);
  expect(read[1]).toEqual([0.5, 0.5, expect.closeTo(0.7), 0.2]);
  expect([timerDt, realTimers]).toEqual([0.5, 1]);
});

test("a broken object costs the others nothing, and a broken scene can be left", () => {
  const broken = scene("A");
  const fail = () => {
    throw new Error("broken");
  };
  broken.onExit = fail;
  game.director.runScene(broken);
  game.step();
  let updates = 0;
  const healthy = { update: () => (updates += 1) };
  game.scheduler.scheduleUpdate({ update: fail });
  game.scheduler.scheduleUpdate(healthy);
  game.director.runScene(scene("B"));
  // The error still comes out of `step()`, but only after the healthy update has run and B has
  // taken the broken scene's place.
  expect(() => game.step()).toThrow("broken");
  expect([updates, game.director.getRunningScene()?.name]).toEqual([1, "B"]);
});
