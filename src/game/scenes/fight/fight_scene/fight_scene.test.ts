/*
 * Drives a fight scene frame by frame with a simulation that the tests script, and checks when
 * that simulation may go on. Commands put into calculator.cmd are played by the scene's player,
 * while calculator.steps tells how far the simulation has come. Each test starts a fight of its
 * own, moves time with run (seconds per frame, then the number of frames) and reads the scene's
 * state, its events, the logged errors and the open dialogs. Failures are provoked by replacing a
 * method of the simulation, before the fight starts or while it runs.
 */
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { Navigator } from "../../../core/navigation/navigator";
import { startTestFight, type TestFight } from "../testing/start_test_fight";

const press = ({ scene }: TestFight, name: string) => {
  const button = scene.getRootWidget()!.requireChild(name, Button);
  // The event is notified directly, so a disabled button has to be skipped by hand for the press
  // to behave like a real one.
  if (button.isEnabled()) button.onClicked.notify(button);
};
const dialogs = () => Navigator.currentModals.length;

test("the simulation goes on only in frames in which nothing is played or awaited", () => {
  const fight = startTestFight();
  const { calculator, run, scene } = fight;
  run();
  const steps = calculator.steps;
  expect(steps).toBeGreaterThan(0);
  calculator.cmd.push("player", "update_rage", { party_id: 0, value: 10, max: 100 });
  run();
  // The frame that plays a command does not step the simulation as well.
  expect(calculator.steps).toBe(steps);
  calculator.cmd.wait("player", "time_delay");
  run(0.02, 5);
  expect(calculator.steps).toBe(steps);
  scene.player.timeDelayFinished.notify();
  run(0.02, 2);
  // Once the wait is over no frame is lost: two frames, two steps.
  expect(calculator.steps).toBe(steps + 2);
});

test("everybody who holds the fight must let it go, and letting go too often changes nothing", () => {
  const { scene, calculator, run } = startTestFight();
  // Letting go with no hold leaves the count at 0. Were it to reach -1, the next hold would only
  // bring it back to 0 and not stop the fight.
  scene.setPause(false);
  expect([scene.isPaused(), scene.state]).toEqual([false, "fight"]);
  scene.setPause(true);
  scene.setPause(true);
  scene.setPause(false);
  const steps = calculator.steps;
  run(0.02, 3);
  // Two holds and one release leave a count of 1, so three frames pass without a step.
  expect([scene.isPaused(), scene.state, calculator.steps]).toEqual([true, "pause", steps]);
  scene.setPause(false);
  run();
  expect([scene.isPaused(), scene.state, calculator.steps]).toEqual([false, "fight", steps + 1]);
});

test.each([
  { command: "victory", isVictory: true },
  { command: "defeat", isVictory: false },
] as const)(
  "$command is told at once, and again when it has been seen",
  ({ command, isVictory }) => {
    const told: unknown[] = [];
    const fight = startTestFight((info) => {
      info.__fightHandler = (result) => told.push(["handler", result]);
    });
    const { scene, calculator, run, log } = fight;
    scene.fightIsFinished.connect((health, result) => told.push([health, result]));
    scene.animationFinished.connect((result) => told.push(["seen", result]));
    const health = { health_0: 120, health_1: 0, health_2: 0 };
    calculator.cmd.push("player", command, health);
    run();
    // The result is told in the very frame that plays the command; the handler has to wait for the
    // delay of one second.
    expect(told).toEqual([[health, isVictory]]);
    expect(log).toContain(`Finished fight f1: ${command}`);
    // Finishing has disabled the button, so no menu can open over a fight that is decided.
    press(fight, "btn_pause");
    expect(scene.isPauseMenuActive()).toBe(false);
    // 0.9 s is still too early; the two frames below bring it to 1.1 s. The handler comes before
    // the event.
    run(0.1, 9);
    expect(told).toHaveLength(1);
    run(0.1, 2);
    expect(told.slice(1)).toEqual([
      ["handler", isVictory],
      ["seen", isVictory],
    ]);
  },
);

test.each([
  {
    what: "a wait for something that never happens",
    event: "time_delay",
    errors: ["Too long wait"],
  },
  { what: "an introduction that the player reads", event: "mob_announced", errors: [] },
] as const)("$what", ({ event, errors }) => {
  const fight = startTestFight();
  const { calculator, run } = fight;
  const target = event === "time_delay" ? "player" : calculator.enter(1, 0, "dummy");
  calculator.cmd.wait(target, event);
  // 25 s of frames, longer than the scene tolerates standing still in a fight.
  run(0.1, 250);
  expect(fight.errors).toEqual(errors);
  // One dialog for the error, none for the introduction, however long the player reads.
  expect(dialogs()).toBe(errors.length);
});

test("a fight that breaks off shows one dialog; the restart begins afresh, leaving is asked of the mission", () => {
  const fight = startTestFight();
  const { calculator, run, scenes, calculators } = fight;
  const broken = fight.scene;
  calculator.update = () => {
    throw new Error("no such unit");
  };
  run();
  // A second call while the dialog is there must not open another.
  broken.showErrorModal();
  // The failing update is not called again in these 15 s, and the watch for a standstill rests
  // while the dialog is up, so it stays at one error.
  run(0.1, 150);
  expect(dialogs()).toBe(1);
  expect(fight.errors).toHaveLength(1);
  let quits = 0;
  broken.btnQuitPressed.connect(() => {
    quits += 1;
  });
  press(fight, "btn_left");
  // Leaving is only announced: the dialog stays until somebody acts on it. The restart closes it
  // and makes a new scene and a new simulation.
  expect([quits, dialogs()]).toEqual([1, 1]);
  press(fight, "btn_middle");
  run(0.02, 3);
  expect([scenes.length, calculators.length, dialogs()]).toEqual([2, 2, 0]);
  expect(fight.calculator.steps).toBeGreaterThan(0);
});

test("a fight that cannot begin says so once and stands still", () => {
  const fight = startTestFight((info) => {
    // The original maker is kept and called, so only init differs from an ordinary fight.
    const make = info.__makeCalculator;
    info.__makeCalculator = () => {
      const calculator = make();
      calculator.init = () => {
        throw new Error("no level");
      };
      return calculator;
    };
  });
  // A failed init also sets the scene to paused, so the 15 s bring neither a step nor a second
  // report.
  fight.run(0.1, 150);
  expect(fight.errors).toEqual([expect.stringContaining("no level")]);
  expect([dialogs(), fight.calculator.steps]).toEqual([1, 0]);
});

test("the pause menu halts the fight and its controls until it is closed", () => {
  const fight = startTestFight();
  const { scene } = fight;
  const pane = scene.getRootWidget()!.findChildByName("pane")!;
  // A hold from elsewhere, taken before the menu opens, to see that the menu gives back no more
  // than its own.
  scene.setPause(true);
  press(fight, "btn_pause");
  // The first press has disabled the pane and the button with it, so this one does nothing.
  press(fight, "btn_pause");
  expect([scene.isPauseMenuActive(), pane.isEnabled()]).toEqual([true, false]);
  press(fight, "btn_back");
  // Going back once more, with the menu already closed, must not release the other hold.
  scene.btnBackPressed.notify();
  // Somebody else still holds it.
  expect([scene.isPauseMenuActive(), pane.isEnabled(), scene.isPaused()]).toEqual([
    false,
    true,
    true,
  ]);
});
