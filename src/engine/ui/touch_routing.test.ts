import { beforeEach, expect, test, vi } from "vitest";
import { delayTime } from "#platform/actions/actions";
import { setClientServices } from "../globals";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Button } from "./button";
import { DefaultTouchesInterceptionStrategy } from "./default_touches_interception_strategy";
import { SelectiveTouchesInterceptionStrategy } from "./selective_touches_interception_strategy";
import { Widget } from "./widget";

let stage: TestStage;
let root: Widget;
let clicked: string[];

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
  for (const x of [139, 141, 190, 210]) stage.tap(x, 110);
  expect(clicked).toEqual(["left", "right", "right", "card"]);
});

test("the topmost of two buttons takes the touch; hidden ones take none", () => {
  button("under", 100);
  const above = button("above", 100);
  stage.tap(110, 110);
  above.setHidden(true);
  stage.tap(110, 110);
  expect(clicked).toEqual(["above", "under"]);
});

test("a modal dialog captures everything", () => {
  button("scene", 100);
  const dialog = new Widget(root);
  button("dialog", 300, dialog);
  DefaultTouchesInterceptionStrategy.getInstance().setCurrentModal(dialog);
  stage.tap(110, 110);
  stage.tap(310, 110);
  expect(clicked).toEqual(["dialog"]);
});

test("only chosen widgets can be pressed; a tap beside them shakes them", () => {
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
  stage.tap(310, 110);
  expect(shake).toHaveBeenCalledTimes(1);
  const beside = vi.fn();
  strategy.setDisabledAreaFunction(beside);
  stage.tap(310, 110);
  expect([shake.mock.calls.length, beside.mock.calls.length]).toEqual([1, 1]);
});

test("a guarded button takes its own double taps, but none that began on what stood there before", () => {
  const [spending, first] = [button("spending", 100), button("first", 100)];
  spending.setGuarded(true);
  first.onClicked.connect(() => first.setHidden(true));
  for (const waitMs of [0, 300, 300, 500, 100]) {
    stage.platform.advanceMs(waitMs);
    stage.tap(110, 110);
  }
  expect(clicked).toEqual(["first", "spending", "spending"]);
});

test("widgets get one record for a touch, with y counted from the top", () => {
  const seen: object[] = [];
  root.__handleTouchBegan = (touch) => {
    seen.push(touch);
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
