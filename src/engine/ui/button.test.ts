/*
 * Sends touches to a button on a test stage and checks its state, its clicks, its sound and the
 * scale of its picture. A fresh stage, a zero counter and a plain button are set up before each
 * test; the tests of scale then place an ImageButton of their own. All of them share one counter,
 * since place connects it to whatever button it is given.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Scene } from "#platform/nodes/scene";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Button, ButtonState } from "./button";
import { ImageButton } from "./image_button";
import { Widget } from "./widget";

let stage: TestStage;
let button: Button;
let clicks: number;

/**
 * The button covers 100 to 150 on both axes, so a touch at 110, 110 starts on it.
 */
function place<T extends Button>(made: T): T {
  made.setOrigin(100, 100);
  made.setSize(50, 50);
  made.setSizePolicy(3);
  const root = new Widget();
  root.addChild(made);
  stage.show(root);
  made.onClicked.connect(() => {
    clicks += 1;
  });
  return made;
}

beforeEach(() => {
  stage = startTestStage();
  clicks = 0;
  button = place(new Button());
});

test.each([
  { path: "inside", to: [120, 120], clicked: 1 },
  { path: "out of the button", to: [300, 120], clicked: 0 },
])("press, slide $path, release", ({ to: [x = 0, y = 0], clicked }) => {
  stage.touch("began", 110, 110);
  expect(button.getState()).toBe(ButtonState.Pressed);
  stage.touch("moved", x, y);
  // Sliding off only changes the look: the button still follows this touch, and the place of the
  // release decides about the click.
  expect(button.getState()).toBe(clicked ? ButtonState.Pressed : ButtonState.Normal);
  stage.touch("ended", x, y);
  expect([button.getState(), clicks]).toEqual([ButtonState.Normal, clicked]);
});

test("the sound comes after the handlers, which may silence it", () => {
  const play = vi.fn();
  button.setSound({ play });
  stage.tap(110, 110);
  expect(play).toHaveBeenCalledTimes(1);
  button.onClicked.connect(() => button.setSound(null));
  // A second tap on the same control is not ignored as a double tap, so this click does reach the
  // new handler, which removes the sound before it would be played.
  stage.tap(110, 110);
  expect(play).toHaveBeenCalledTimes(1);
});

test("a trigger stays pressed after its click and swallows the next", () => {
  button.setTrigger(true);
  stage.tap(110, 110);
  // A pressed trigger takes this beginning without remembering the touch, so the end matches
  // nothing and gives no click.
  stage.tap(110, 110);
  expect([button.getState(), clicks]).toEqual([ButtonState.Pressed, 1]);
});

test("a disabled button takes no touch", () => {
  button.setEnabled(false);
  stage.tap(110, 110);
  expect([button.getState(), clicks]).toEqual([ButtonState.Disabled, 0]);
});

test("a button that is disabled under the finger looks so after it has gone", () => {
  stage.touch("began", 110, 110);
  button.setEnabled(false);
  // The end is not routed to a disabled widget. The context then cancels the touch on the whole
  // tree, which makes the button forget it and leaves the state alone.
  stage.touch("ended", 110, 110);
  expect([button.getState(), clicks]).toEqual([ButtonState.Disabled, 0]);
});

test("pressing shrinks the picture, releasing swings past its size and back", () => {
  const image = place(new ImageButton());
  image.setNormalScale(0.5);
  const scales: number[] = [];
  const step = () => {
    stage.platform.step(0.075);
    scales.push(Number(image.getScaleX().toFixed(4)));
  };
  stage.touch("began", 110, 110);
  step();
  step();
  stage.touch("ended", 110, 110);
  step();
  step();
  step();
  // Held, the picture goes to 0.5 * 0.95 = 0.475; released, it passes 0.5, reaching 0.51, before
  // it settles. Rounding to four digits makes the exact comparison possible.
  expect(scales).toEqual([0.4753, 0.475, 0.51, 0.5, 0.5]);
});

test.each([
  { enabled: true, held: 0.95 },
  { enabled: false, held: 1 },
])("a button set under the finger (enabled: $enabled) has its size in the end", (row) => {
  const image = place(new ImageButton());
  stage.touch("began", 110, 110);
  stage.platform.step(0.2);
  // Enabling again keeps a running press, so the picture stays small; disabling ends the press at
  // once, with the finger still down.
  image.setEnabled(row.enabled);
  stage.platform.step(0.2);
  expect(image.getScaleX()).toBe(row.held);
  stage.touch("ended", 110, 110);
  stage.platform.step(0.2);
  expect(image.getScaleX()).toBe(1);
});

test("a button held while another screen comes over it has its size when that has gone", () => {
  const image = place(new ImageButton());
  const { director } = stage.platform;
  stage.touch("began", 110, 110);
  stage.platform.step(0.2);
  // The context cancels touches that are still down when it leaves the screen, so the button is
  // released without a click.
  director.pushScene(new Scene());
  stage.platform.step();
  stage.touch("ended", 110, 110);
  director.popScene();
  for (let frames = 0; frames < 2; frames++) stage.platform.step(0.2);
  expect([image.getScaleX(), image.getState(), clicks]).toEqual([1, ButtonState.Normal, 0]);
});
