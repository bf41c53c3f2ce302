/*
 * Checks how an AnimationController changes state: through triggers, through compared values, at
 * the end of an animation and when a state is set directly. Each test starts with a new controller
 * in a looping idle, from which on_attack and on_hit lead to attack and hit, both with an exit
 * back to idle. The animated object is a stub that answers with the shared isAnimating, so a test
 * ends an animation by setting that to false and calling update.
 */
import { beforeEach, expect, test } from "vitest";
import type { AnimationTransition } from "../reflect/layout_file";
import { AnimationController } from "./animation_controller";
import { AnimationState } from "./animation_state";
import { AnimationStateListener } from "./animation_state_listener";

let isAnimating: boolean;
let controller: AnimationController;

/**
 * The name serves as the animation's name too, unless the options give another.
 */
function state(name: string, options: Partial<AnimationState> = {}): AnimationState {
  return Object.assign(new AnimationState(), { name, anim: name, ...options });
}

const on = (name: string, target: string): AnimationTransition => ({
  type: "trigger",
  name,
  state: target,
});

beforeEach(() => {
  // Shared by all tests and set to false by some, so it has to be put back each time.
  isAnimating = true;
  controller = new AnimationController();
  // The order matters: attack stands before hit, which the test with two pending triggers relies
  // on.
  const transitions = [on("on_attack", "attack"), on("on_hit", "hit")];
  controller.addState(state("idle", { loop: true, transitions }), true);
  controller.addState(state("attack", { exit: "idle" }));
  controller.addState(state("hit", { exit: "idle" }));
  // The arrow reads the variable at each call, so a later assignment reaches the controller.
  controller.setObject({ startAnimation: () => {}, isAnimating: () => isAnimating });
  controller.reset();
});

test("a trigger leads to its state, the end of the animation leads back", () => {
  controller.trigger("on_attack");
  controller.update();
  expect(controller.getCurrentState()).toBe("attack");
  // One more update while the animation still runs must not leave the state.
  controller.update();
  expect(controller.getCurrentState()).toBe("attack");
  isAnimating = false;
  controller.update();
  expect(controller.getCurrentState()).toBe("idle");
});

test("of two pending triggers the first transition wins and the other stays pending", () => {
  // Fired against the order of the transitions, to show that the list decides and not the time of
  // firing.
  controller.trigger("on_hit");
  controller.trigger("on_attack");
  controller.update();
  expect(controller.getCurrentState()).toBe("attack");
  isAnimating = false;
  // The first update leads from the ended attack back to idle, the second takes the on_hit that
  // was still pending.
  controller.update();
  controller.update();
  expect(controller.getCurrentState()).toBe("hit");
});

// The bound itself counts, as 5 is lequal 5, while 4 is not gequal 5. The text "5" doesn't equal
// the number 5, and a value that was never set meets no lequal.
test.each([
  {
    transition: { type: "lequal", name: "health", value: 5, state: "hit" },
    health: 5,
    taken: true,
  },
  {
    transition: { type: "gequal", name: "health", value: 5, state: "hit" },
    health: 4,
    taken: false,
  },
  {
    transition: { type: "equal", name: "health", value: 5, state: "hit" },
    health: "5",
    taken: false,
  },
  {
    transition: { type: "lequal", name: "unset", value: 5, state: "hit" },
    health: 1,
    taken: false,
  },
] as const)("$transition.type $transition.value with $health", ({ transition, health, taken }) => {
  // No trigger is pending here, so this added transition alone can lead out of idle.
  controller.getState("idle")?.connect(transition);
  controller.setValue("health", health);
  controller.update();
  expect(controller.getCurrentState()).toBe(taken ? "hit" : "idle");
});

test("handlers wait for the next entry of a state, once", () => {
  const listener = new AnimationStateListener();
  controller.addStateListener(listener);
  const entered: string[] = [];
  listener.wait("attack", () => {
    entered.push("first");
    // Registered while the handlers of this entry are running: it must wait for the next one and
    // not join the current round.
    listener.wait("attack", () => entered.push("waits again"));
  });
  listener.wait("attack", () => entered.push("second"));
  controller.setCurrentState("attack");
  expect(entered).toEqual(["first", "second"]);
  // Leaves attack so that it can be entered anew; the name belongs to no state that was added.
  controller.setCurrentState("nowhere");
  controller.setCurrentState("attack");
  expect(entered).toEqual(["first", "second", "waits again"]);
});
