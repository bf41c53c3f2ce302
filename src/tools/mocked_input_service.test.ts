import { expect, test } from "vitest";
import { startTestStage } from "#engine/testing/test_stage";
import { Button } from "#engine/ui/button";
import { MockedInputService } from "./mocked_input_service";

test("a tap presses the button under it before it returns, and nothing beside it", () => {
  const stage = startTestStage();
  const button = new Button();
  button.setSize(100, 50);
  stage.show(button);
  let clicks = 0;
  button.onClicked.connect(() => clicks++);
  const input = new MockedInputService();
  // The button lies in the upper left corner; the view's y counts from below.
  input.touch(50, 768 - 25);
  expect(clicks).toBe(1);
  input.touch(50, 25);
  expect(clicks).toBe(1);
});
