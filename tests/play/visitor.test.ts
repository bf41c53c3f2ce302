// The check must find what it promises and nothing else, and the fingers must be real.
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { ScrollArea } from "#game/client/ui/lists/scroll_area";
import { textOf } from "#game/core/l10n/get_string";
import { giveRoot } from "#game/core/navigation/root_of";
import { Scene } from "#game/core/navigation/scene";
import { game } from "#game/globals";
import { platform } from "#platform/platform";
import { unitWidth } from "#platform/text/text_measure";
import { play } from "./play";

type Box = [x: number, y: number, width: number, height: number];

/**
 * Box and name are set before the widget joins its parent. It is returned as its own type, so that
 * calls can be nested.
 */
function put<Made extends Widget>(
  parent: Widget,
  widget: Made,
  [x, y, width, height]: Box,
  name = "",
): Made {
  widget.setSizePolicy(SizePolicy.Fixed);
  widget.setOrigin(x, y);
  widget.setSize(width, height);
  widget.setName(name);
  parent.addChild(widget);
  return widget;
}

/**
 * The default box is the same for each call; the case of two texts in one place relies on that
 * overlap.
 */
function write(parent: Widget, text: string, box: Box = [100, 100, 400, 30]): Label {
  const label = put(parent, new Label(), box);
  label.setTextStyle({
    font_id: "fonts:Arimo-Regular.ttf",
    font_size: 20,
    text_color: { r: 9, g: 9, b: 9 },
  });
  label.setText(text);
  return label;
}

/** Thirty rows, of which four are in sight. */
function addList(root: Widget): Button[] {
  // 230 px hold three rows of 60 and 50 px of a fourth, while all thirty need 1800.
  const { content } = put(root, new ScrollArea(), [100, 100, 400, 230]);
  return Array.from({ length: 30 }, (_, index) => {
    // The rows share one name, so a test picks one by its caption or by `nth`.
    const row = put(content, new Button(), [0, index * 60, 400, 60], "row");
    write(row, `Row ${index}`, [10, 20, 300, 30]);
    return row;
  });
}

/**
 * `play` comes first because it brings up the platform whose director then runs the bare scene.
 * Settling lets that scene stay put for some frames before anything is built on it.
 */
async function showEmptyScreen() {
  const visitor = await play();
  const scene = new Scene();
  const root = giveRoot(scene);
  platform.director.runScene(scene);
  await visitor.settle();
  return { visitor, root };
}

const BUTTON: Box = [100, 100, 80, 40];

// Each case builds on an empty screen and names the one flaw expected. `undefined` means that
// there must be none, which guards against false alarms.
test.each<[string, (root: Widget) => unknown, RegExp | undefined]>([
  ["a missing key", (root) => write(root, textOf("no_such_key")), /no text for players/],
  ["a key itself", (root) => write(root, "dialog_server_fail"), /no text for players/],
  ["a text off the screen", (root) => write(root, "Far away", [1330, 0, 200, 30]), /edge/],
  ["a text too tall", (root) => write(root, "One two three", [0, 0, 60, 24]), /takes 3 lines/],
  ["a broken word", (root) => write(root, "Unbreakable", [0, 0, 80, 90]), /within a word/],
  [
    "our text cut short",
    (root) => write(root, textOf("dialog_server_fail"), BUTTON).setOverflowHidden(true),
    /cut short/,
  ],
  [
    "a player's text cut short",
    (root) => write(root, "Ann of the Nine Seas", BUTTON).setOverflowHidden(true),
    undefined,
  ],
  ["two texts in one place", (root) => [write(root, "One"), write(root, "Two")], /runs into/],
  [
    "a covered button",
    (root) => [put(root, new Button(), BUTTON, "low"), put(root, new Button(), BUTTON, "high")],
    /low loses the tap to high/,
  ],
  [
    "a button outside its parent",
    (root) => put(put(root, new Widget(), BUTTON), new Button(), BUTTON),
    /gets no tap/,
  ],
  [
    "a button beneath a curtain",
    (root) => [put(root, new Button(), BUTTON), new Button(root)],
    undefined,
  ],
  ["a long list", addList, undefined],
  ["an error in the log", () => platform.log.error("Oh"), /log: Oh/],
])("the check and %s", async (_, build, flaw) => {
  const { visitor, root } = await showEmptyScreen();
  build(root);
  // The whole array is compared, so a second flaw fails the case just as a missing one does.
  expect(await visitor.flaws()).toEqual(flaw ? [expect.stringMatching(flaw)] : []);
});

test("a row is tapped only once it has been scrolled into sight, and dragging presses none", async () => {
  const { visitor, root } = await showEmptyScreen();
  const pressed: number[] = [];
  for (const [index, row] of addList(root).entries())
    row.onClicked.connect(() => pressed.push(index));
  // Row 9 starts 540 px down a list that shows 230, so the tap searches until its time is up and
  // rejects with the last obstacle.
  await expect(visitor.tap("Row 9")).rejects.toThrow("scrolled out of sight");
  // This takes many drags, and each starts in the middle of the list, on top of some row. A drag
  // that counted as a click would leave extra numbers in `pressed`.
  await visitor.scrollTo("Row 20");
  await visitor.tap("Row 20");
  // Negative notches turn upwards. The list must be back at its top, or `nth: 1`, which counts
  // from 0, would not be Row 1.
  await visitor.wheel(-100);
  await visitor.doubleTap({ name: "row", nth: 1 });
  await visitor.fling("Row 3", { y: -100 });
  await visitor.rest();
  // Row 3 starts with its centre about 310 px down the screen. The finger moves it only 100 px, so
  // it gets above 0 only if the list coasts on after the lift.
  expect(visitor.centreOf("Row 3").y).toBeLessThan(0);
  // One tap on Row 20 and two on Row 1; the failed tap, the drags, the wheel and the fling add
  // nothing.
  expect(pressed).toEqual([20, 1, 1]);
});

test("text is as wide as its own font makes it", () => {
  // As the fonts' makers state them, in parts of 2048.
  expect(unitWidth("fonts:Arimo-Regular.ttf", "Wi") * 2048).toBe(1933 + 455);
  // Were both measured by the same font, the widths would be equal and this would fail.
  expect(unitWidth("fonts:OpenSans-ExtraBoldItalic.ttf", "Щит")).toBeGreaterThan(
    unitWidth("fonts:OpenSans-Regular.ttf", "Щит"),
  );
});

test("a visit goes the same way each time, whatever was played before", async () => {
  const fightAWhile = async () => {
    const visitor = await play({ act: 0 });
    await visitor.skipStory();
    await visitor.tap("btn_next");
    await visitor.wait(10);
    // The random number is drawn last, so it also shows whether the generator has reached the same
    // state.
    return [visitor.texts(), platform.now(), platform.random()];
  };
  // The left visit ends before the right one starts, so anything it left behind would show up as a
  // difference.
  expect(await fightAWhile()).toEqual(await fightAWhile());
});

test.each([
  ["pay", 100],
  ["cancel", 0],
] as const)("the pay box's button to %s brings %i", async (button, gain) => {
  const visitor = await play({});
  const before = game.Profile.getResources().hardCurrency;
  game.services.purchasesService.buy("hard_pack1", undefined, undefined, undefined);
  // The purchase is not awaited itself; settling lets its requests be answered before a button of
  // the pay box is pressed.
  await visitor.settle();
  await visitor.payBox[button]();
  // Only the gain is compared, so the amount a new player starts with does not matter.
  expect(game.Profile.getResources().hardCurrency).toBe(before + gain);
});
