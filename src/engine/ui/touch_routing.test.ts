/*
 * Checks which widget gets a touch, and which taps count, by tapping a stage and comparing the
 * names of the clicked buttons in order. The tests cover enlarged touch zones, stacking, modal
 * dialogs, the strategy that admits only chosen widgets, double taps and overlapping fingers. Time
 * passes only where a test advances the platform's clock or stamps a touch itself, so taps without
 * a wait between them count as simultaneous. Handlers and client services must be set before the
 * touch they are to affect.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { delayTime } from "#platform/actions/actions";
import { ScreenTouch } from "#platform/input/input";
import { setClientServices } from "../globals";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Button, ButtonState } from "./button";
import { DefaultTouchesInterceptionStrategy } from "./default_touches_interception_strategy";
import { SelectiveTouchesInterceptionStrategy } from "./selective_touches_interception_strategy";
import { Widget } from "./widget";

let stage: TestStage;
let root: Widget;
let clicked: string[];
const NEXT_THRICE = ["next", "next", "next"];

/**
 * The default parent is evaluated at each call, so it is the root of the running test. Buttons
 * cover y 100 to 130, which is why most taps use y 110.
 */
function button(name: string, x: number, parent = root): Button {
  const made = new Button(parent);
  made.setOrigin(x, 100);
  made.setSize(40, 30);
  made.setSizePolicy(3);
  made.onClicked.connect(() => clicked.push(name));
  return made;
}

beforeEach(() => {
  stage = startTestStage();
  root = stage.show(new Widget());
  clicked = [];
});

test("the touch zone enlarges small widgets about their centre", () => {
  setClientServices({ touchZone: { width: 80, height: 80 } });
  button("small", 100);
  // The 40 by 30 button has its centre at (120, 115), so its zone of 80 by 80 spans x 80 to 160
  // and y 75 to 155. Both corners still count; 160.5 is just outside.
  stage.tap(80, 75);
  stage.tap(160, 155);
  stage.tap(160.5, 155);
  expect(clicked).toEqual(["small", "small"]);
});

test("a touch zone takes nothing from a neighbour, but from what lies beneath its widget", () => {
  setClientServices({ touchZone: { width: 80, height: 80 } });
  button("card", 50).setSize(300, 100);
  button("left", 100);
  button("right", 140);
  // The zones reach from 80 to 160 and from 120 to 200, so they overlap. At 139 and 141 the button
  // really under the finger wins; 190 lies past the right button's edge at 180 but in its zone,
  // which beats the card; 210 is in neither zone.
  for (const x of [139, 141, 190, 210]) {
    stage.tap(x, 110);
    // Without the wait, a tap 2 px from the last click but on another button would pass for the
    // second half of a double tap.
    stage.platform.advanceMs(301);
  }
  expect(clicked).toEqual(["left", "right", "right", "card"]);
});

test("the topmost of two buttons takes the touch; hidden ones take none", () => {
  button("under", 100);
  const above = button("above", 100);
  stage.tap(110, 110);
  above.setHidden(true);
  stage.platform.advanceMs(301);
  stage.tap(110, 110);
  expect(clicked).toEqual(["above", "under"]);
});

test("a modal dialog captures everything", () => {
  button("scene", 100);
  const dialog = new Widget(root);
  button("dialog", 300, dialog);
  // The default strategy is a shared instance, so the modal is set on it and not on the root.
  DefaultTouchesInterceptionStrategy.getInstance().setCurrentModal(dialog);
  stage.tap(110, 110);
  stage.tap(310, 110);
  expect(clicked).toEqual(["dialog"]);
});

test("only chosen widgets can be pressed; a tap beside them shakes them", () => {
  // The strategy hands the result to runAction, so the mock has to return a real action.
  const shake = vi.fn(() => delayTime(1));
  setClientServices({ shake });
  const strategy = new SelectiveTouchesInterceptionStrategy();
  root.setTouchesHandler(strategy);
  strategy.addEnabledWidget(button("chosen", 100));
  button("other", 300);
  stage.tap(110, 110);
  stage.tap(310, 110);
  expect(clicked).toEqual(["chosen"]);
  expect(shake).not.toHaveBeenCalled();
  strategy.setUseDisabledAreaFunction(true);
  // Same tap as before, but now answered: one shake for each chosen widget, and there is one.
  // Shaking notes no click, so the next tap here counts without a wait.
  stage.tap(310, 110);
  expect(shake).toHaveBeenCalledTimes(1);
  const beside = vi.fn();
  strategy.setDisabledAreaFunction(beside);
  stage.tap(310, 110);
  expect([shake.mock.calls.length, beside.mock.calls.length]).toEqual([1, 1]);
});

test.each([
  { what: "the second tap of a double tap", waitsMs: [0, 300], clicked: ["first"] },
  { what: "a tap that has seen it", waitsMs: [0, 301], clicked: ["first", "next"] },
  { what: "the last of many quick taps", waitsMs: [0, 200, 200, 200], clicked: ["first"] },
  { what: "a tap after those", waitsMs: [0, 200, 200, 301], clicked: ["first", "next"] },
  { what: "quick taps on itself", waitsMs: [0, 301, 50, 50], clicked: ["first", ...NEXT_THRICE] },
])("what a click brings up in its place and $what", ({ waitsMs, clicked: expected }) => {
  button("next", 100);
  const first = button("first", 100);
  // Hiding the button at its click uncovers "next" in the same place, where a hasty second tap
  // would land.
  first.onClicked.connect(() => first.setHidden(true));
  for (const waitMs of waitsMs) {
    // Each wait precedes its tap. 300 ms after a click is still too soon, 301 is not. An ignored
    // tap starts the time again, so three waits of 200 ms never get through, while a button takes
    // quick taps that follow its own click.
    stage.platform.advanceMs(waitMs);
    stage.tap(110, 110);
  }
  expect(clicked).toEqual(expected);
});

test("a second tap that a busy page hears of late is still a second tap", () => {
  const { input, now } = stage.platform;
  button("next", 100);
  const first = button("first", 100);
  first.onClicked.connect(() => first.setHidden(true));
  // Raw input counts y from the bottom of the 768 px high stage, unlike the stage's own helpers.
  const at = { x: 110, y: 768 - 110 };
  // Both times are fixed before the loop runs: the touches are 100 ms apart by their own stamps,
  // though the clock moves on 1000 ms between them. The stamps must decide.
  for (const time of [now(), now() + 100]) {
    for (const phase of ["began", "ended"] as const) {
      input.dispatchTouch(phase, [new ScreenTouch(1, at, at, time)]);
    }
    stage.platform.advanceMs(1000);
  }
  expect(clicked).toEqual(["first"]);
});

test("taps every 0.2 s get through two speeches, but press no button beneath the last", () => {
  button("beneath", 100);
  const speeches = [1, 2].map((number) => {
    const speech = new SelectiveTouchesInterceptionStrategy();
    speech.setUseDisabledAreaFunction(true);
    speech.setDisabledAreaFunction(() => {
      clicked.push(`speech ${number}`);
      // Numbers start at 1 and indexes at 0, so this picks the following speech, and after the
      // last one the default strategy.
      root.setTouchesHandler(speeches[number] ?? DefaultTouchesInterceptionStrategy.getInstance());
    });
    return speech;
  });
  root.setTouchesHandler(speeches[0]!);
  // Speech 1 answers at 0 ms. The tap at 200 is ignored without starting the time again, so the
  // one at 400 reaches speech 2. From then on the default strategy rules, where each ignored tap
  // does start it again, and "beneath" stays unpressed.
  for (let taps = 0; taps < 10; taps++) {
    stage.tap(110, 110);
    stage.platform.advanceMs(200);
  }
  expect(clicked).toEqual(["speech 1", "speech 2"]);
});

test("two buttons further apart than a finger's breadth take quick taps in turn", () => {
  button("left", 100);
  button("right", 151);
  // The taps are 51 px apart with no time between them, so distance alone tells them from double
  // taps.
  for (const x of [101, 152, 101]) stage.tap(x, 110);
  expect(clicked).toEqual(["left", "right", "left"]);
});

test.each([
  { what: "a tap anywhere", waitMs: 301, answers: 1 },
  { what: "the rest of a double tap", waitMs: 100, answers: 0 },
])("$what is answered $answers times", ({ waitMs, answers }) => {
  const strategy = new SelectiveTouchesInterceptionStrategy();
  const beside = vi.fn();
  strategy.setUseDisabledAreaFunction(true);
  strategy.setDisabledAreaFunction(beside);
  // The strategy takes over during the click itself, so the last click belongs to a button and the
  // ordinary double tap rule applies to the next tap.
  button("first", 100).onClicked.connect(() => root.setTouchesHandler(strategy));
  stage.tap(110, 110);
  stage.platform.advanceMs(waitMs);
  stage.tap(110, 110);
  expect(beside).toHaveBeenCalledTimes(answers);
});

test("a finger that is down when the guide begins to speak doesn't answer him", () => {
  const strategy = new SelectiveTouchesInterceptionStrategy();
  const beside = vi.fn();
  strategy.setUseDisabledAreaFunction(true);
  strategy.setDisabledAreaFunction(beside);
  stage.touch("began", 500, 500);
  // The strategy answers only touches whose beginning it has seen; this one began under the
  // previous handler.
  root.setTouchesHandler(strategy);
  stage.touch("ended", 500, 500);
  expect(beside).not.toHaveBeenCalled();
});

test("two thumbs that overlap on two buttons press both", () => {
  button("left", 100);
  button("right", 300);
  stage.finger(1, "began", 110, 110);
  stage.finger(2, "began", 310, 110);
  stage.finger(1, "ended", 110, 110);
  stage.finger(2, "ended", 310, 110);
  expect(clicked).toEqual(["left", "right"]);
});

test("a dialog that comes over a pressed button lets it go, and the next tap counts", () => {
  const pressed = button("pressed", 100);
  button("other", 300);
  const dialog = new Widget(root);
  stage.touch("began", 110, 110);
  // The modal arrives between begin and end, so the button must lose its press without a click.
  DefaultTouchesInterceptionStrategy.getInstance().setCurrentModal(dialog);
  stage.touch("ended", 110, 110);
  DefaultTouchesInterceptionStrategy.getInstance().removeCurrentModal();
  expect(pressed.getState()).toBe(ButtonState.Normal);
  stage.tap(310, 110);
  expect(clicked).toEqual(["other"]);
});

test("widgets get one record for a touch, with y counted from the top", () => {
  const seen: object[] = [];
  root.__handleTouchBegan = (touch) => {
    seen.push(touch);
    // Checked inside the hook, because the same record is handed on to the move and changes with
    // it.
    expect(touch.position).toEqual({ x: 5, y: 68 });
    return true;
  };
  root.__handleTouchMoved = (touch) => {
    seen.push(touch);
    expect(touch).toMatchObject({ begin: { x: 5, y: 68 }, delta: { x: 3, y: 4 } });
    return true;
  };
  stage.touch("began", 5, 68);
  stage.touch("moved", 8, 72, { x: 5, y: 68 });
  expect(seen[1]).toBe(seen[0]);
});
