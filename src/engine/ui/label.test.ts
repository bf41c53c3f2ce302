/*
 * Shows labels on a test stage and checks what reaches the canvas or what the label reports
 * afterwards. Drawing is observed through a spy on `drawText`, whose last call holds the style,
 * the text and the position. Expected sizes are not written as font metrics: they come from the
 * same canvas, measured with the label's own style after it was shown. The stage must exist before
 * a label is shown, and a change made after that needs another `step` before its effect on drawing
 * can be read.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Label } from "./label";
import { SizePolicy } from "./size_policy";
import { TextButton } from "./text_button";
import type { TextStyle } from "./text_style";
import { VerticalLayout } from "./vertical_layout";
import { Widget } from "./widget";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

/**
 * A new record for each label, because a label keeps the record it gets and converts and shrinks
 * the font size in it. A shared one would carry the size of one label into the next.
 */
const style = (): TextStyle => ({
  font_id: "fonts:Arimo-BoldItalic.ttf",
  font_size: 30,
  text_color: { r: 255, g: 255, b: 255 },
});

function label(text: string, width = 200): Label {
  const made = new Label();
  made.setTextStyle(style());
  made.setText(text);
  made.setSize(width, 100);
  return made;
}

// The label is 100 high, so the space left under one line is 100 minus the line height. Alignment
// 0 puts none of it above the text, 1 half and 2 all of it.
test.each([
  { alignment: 0, y: 0 },
  { alignment: 1, y: 0.5 },
  { alignment: 2, y: 1 },
] as const)("vertical alignment $alignment", ({ alignment, y }) => {
  const draw = vi.spyOn(stage.canvas, "drawText");
  const shown = label("Hero");
  shown.setVerticalAlignment(alignment);
  stage.show(shown);
  const lineHeight = stage.canvas.getFontLineHeight(shown.getTextStyle()!);
  expect(draw.mock.lastCall?.[2].y).toBeCloseTo((100 - lineHeight) * y);
});

test("a text that is too long is cut to one line", () => {
  const draw = vi.spyOn(stage.canvas, "drawText");
  const shown = label("The last stand of the marsh keepers");
  shown.setOverflowHidden(true);
  stage.show(shown);
  // "The last" fits the first line; its last three letters make room for the dots.
  expect(draw.mock.lastCall?.[1]).toBe("The\u00a0l...");
});

// Each sample is one letter to a reader but several UTF-16 units: the flag has 4, the e with its
// two marks 3. Cutting three units off the end of a line could therefore split one.
test.each(["😀", "👩🏽\u200d🚀", "🇩🇪", "e\u0301\u0323"])(
  "a name of %s is cut and broken between what readers take for letters",
  (letter) => {
    const draw = vi.spyOn(stage.canvas, "drawText");
    const name = letter.repeat(20);
    const shown = label(name);
    shown.setOverflowHidden(true);
    stage.show(shown);
    const [style, text] = draw.mock.lastCall!;
    const lines = stage.canvas.getSplitedText(style, name, 150);
    const parts = [
      text.replace(/\.{3}$/, ""),
      ...lines.map(({ begin, end }) => name.slice(begin, end)),
    ];
    // More than two parts means that the name really was broken into several lines; with one line
    // the check below would prove little.
    expect(parts.length).toBeGreaterThan(2);
    // Taking out the whole letters must leave nothing. Half a letter at either end of a part would
    // remain.
    expect(parts.map((part) => part.replaceAll(letter, ""))).toEqual(parts.map(() => ""));
  },
);

test.each([
  { kind: "a text shrinks until it fits", text: "A long name of a hero", cuts: false },
  { kind: "also when it may be cut", text: "A long name of a hero", cuts: true },
])("$kind", ({ text, cuts }) => {
  const shown = label(text, 400);
  shown.setOverflowHidden(cuts);
  shown.setTextWidthFixed(true);
  shown.setTextWidth(150);
  stage.show(shown);
  // Showing the label has shrunk the size in its style, so this measures the text as drawn. The
  // lower bound catches a font that shrinks much further than needed.
  const size = stage.canvas.measureText(shown.getTextStyle()!, text);
  expect(size.width).toBeLessThanOrEqual(150);
  expect(size.width).toBeGreaterThan(130);
});

test("a long name leaves the next one its letters", () => {
  const shown = label("A long name of a hero", 400);
  shown.setOverflowHidden(true);
  shown.setTextWidthFixed(true);
  shown.setTextWidth(150);
  stage.show(shown);
  // With hidden overflow a new text first gets the full size back, and "Ann" fits 150 without
  // shrinking. A size of 30 is 30.72 px.
  shown.setText("Ann");
  stage.platform.step();
  expect(shown.getFontSize()).toBeCloseTo(30 * 1.024);
});

test("shrinking ends at a readable size, in labels and buttons", () => {
  const button = new TextButton();
  button.setTextStyle(style());
  // No readable size fits 500 letters into 20, so only the lower limit can end the shrinking.
  button.setText("W".repeat(500));
  for (const shown of [label("W".repeat(500), 10000), button]) {
    shown.setTextWidthFixed(true);
    shown.setTextWidth(20);
    stage.show(shown);
    expect(shown.getFontSize()).toBeGreaterThanOrEqual(6);
  }
});

test("a wrapped text that its parent makes narrower gets the height of its lines", () => {
  const wrapped = label("Several words that need more than one line", 1000);
  wrapped.setWordWrap(true);
  wrapped.setHorizontalSizePolicy(SizePolicy.Expanding);
  const parent = new Widget();
  parent.setSize(200, 500);
  parent.addChild(wrapped);
  stage.show(parent);
  // The label was 1000 wide until its parent made it 200. The height for the new line breaks is
  // checked after one more frame.
  stage.platform.step();
  const lines = stage.canvas.getSplitedText(wrapped.getTextStyle()!, wrapped.getText(), 200);
  expect(lines.length).toBeGreaterThan(1);
  const lineHeight = stage.canvas.getFontLineHeight(wrapped.getTextStyle()!);
  expect(wrapped.getHeight()).toBeCloseTo(lines.length * lineHeight);
});

test("a column is as high as its wrapped texts from its first drawing on", () => {
  const texts = [label("A title of several words"), label("Many words, and more than one line")];
  const column = new Widget();
  column.setHorizontalSizePolicy(SizePolicy.Expanding);
  column.setLayout(new VerticalLayout());
  for (const text of texts) {
    text.setWordWrap(true);
    text.setHorizontalSizePolicy(SizePolicy.FromParent);
    text.setSizeFromParent(1, 0);
    column.addChild(text);
  }
  const parent = new Widget();
  parent.setSize(150, 500);
  parent.addChild(column);
  // There is no further `step` here: the heights must be right after `show` alone. The second text
  // has to start where the first one ends.
  stage.show(parent);
  const [first = 0, second = 0] = texts.map((text) => {
    const textStyle = text.getTextStyle()!;
    const lines = stage.canvas.getSplitedText(textStyle, text.getText(), 150);
    return lines.length * stage.canvas.getFontLineHeight(textStyle);
  });
  expect(texts[1]!.getOrigin().y).toBeCloseTo(first);
  expect(column.getHeight()).toBeCloseTo(first + second);
});

test("a label without a style takes colour, size and alpha all the same", () => {
  const shown = new Label();
  // Setters that change the style must create one when there is none. 75 becomes 75 * 1.024 = 76.8
  // px.
  shown.setFontSize(75);
  shown.setAlpha(100);
  expect([shown.getFontSize(), shown.getAlpha()]).toEqual([76.8, 100]);
});

test("a localized text is read when it is first needed, and 0 shows nothing", () => {
  let language = "en";
  const shown = new Label();
  shown.setText({ toString: () => `text in ${language}` });
  // Changed after `setText` but before the first read, so a text stored too early would still say
  // "en".
  language = "ru";
  expect(shown.getText()).toBe("text in ru");
  shown.setText(0);
  expect(shown.getText()).toBe("");
});
