/*
 * Checks the standard buttons on two paths: records deserialized the way layout files are, and
 * direct calls on the factory. Each test starts a test game first, then reads texts, sizes and
 * colours back from the finished widgets.
 */
import { expect, test } from "vitest";
import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import { startTestGame } from "../../../testing/test_game";
import { ButtonsFactory } from "./buttons_factory";

/**
 * `__method` picks the factory's operation; the other keys reach it as its parameters.
 */
const make = (record: object) =>
  new ObjectSerializer().deserialize(
    { __factory: "game.client.ui.widgets.ButtonsFactory", ...record },
    TextButton,
  );

test("layout files make the standard buttons and replace what they name", () => {
  startTestGame();
  const button = make({
    __method: "shopButton",
    text: "Buy",
    size: { width: 300, height: 50 },
    hsize_policy: SizePolicy.Fixed,
    name: null,
  });
  // The name stays empty because a null parameter leaves its property as it is.
  expect([button.getText(), button.getSize(), button.getName()]).toEqual([
    "Buy",
    { width: 300, height: 50 },
    "",
  ]);
  expect(new ButtonsFactory().positiveButton().getTextStyle()?.text_color.r).toBe(0);
});

test("a button with a price shows caption and price in the style asked for", () => {
  startTestGame();
  const parameters = { text: "Train", cost: 40, style: "locked", font_size: 30 } as const;
  const button = new ButtonsFactory().buttonWithCost(parameters);
  const caption = button.requireChild("text1", Label);
  const price = button.requireChild("text2", Label);
  expect([caption.getText(), price.getText()]).toEqual(["Train", "40"]);
  // 210 is the red of the locked style's text. The style is applied before the remaining
  // parameters, so the given 30 replaces the style's own font size of 20.
  expect([caption.getTextStyle()?.text_color.r, price.getFontSize()]).toEqual([210, 30 * 1.024]);
  button.setCost("free");
  button.setStyle("premium");
  expect([price.getText(), price.getTextStyle()?.text_color.r]).toEqual(["free", 0]);
});

test("a locked button keeps its caption beside the lock", () => {
  startTestGame();
  // `ico_width` is split off for the lock's picture, and only the rest is filled into the button.
  const button = make({ __method: "lockedButton", text: "Level 5", ico_width: 20 });
  expect(button.requireChild("text", Label).getText()).toBe("Level 5");
});
