// The check of what is on show: texts that can be read whole, buttons that a finger reaches.
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Platform } from "#game/core/platform/platform";
import { strings } from "#game/l10n/strings";
import { contains, type Rect } from "#platform/geometry";
import { layoutText, type TextLayout } from "#platform/text/text_layout";
import { countInTheDark, findLessonFlaws } from "./lessons";
import {
  centreOf,
  intersection,
  mapBox,
  pathOf,
  type Shown,
  shownTexts,
  shownWidgets,
  textOfWidget,
} from "./on_show";
import { fillsScreen, isEnabled, isLockedOut, obstacleTo, topLayer } from "./reach";

/** px that nobody sees. */
const SLACK = 2;
/** A missing key, a place that was not filled, a value that is no text. */
const RAW = /(^|\s)l [a-z0-9]+[_.]\w|^l \w*$|\$\{|\b(undefined|null|NaN)\b|\[object /;

/**
 * A text as it is drawn: already cropped if its label crops, which lets cutOf compare it with the
 * widget's whole text.
 */
interface Writing {
  shown: Shown;
  text: string;
  layout: TextLayout;
  /** Around the letters, on the screen. */
  box: Rect;
}

/** One line for each. */
export function findFlaws(): string[] {
  const all = shownWidgets();
  // Writings and buttons are judged in the top layer only, while the lesson checks get all
  // widgets.
  const layer = topLayer(all);
  const writings = layer.flatMap((shown) => writingOf(shown) ?? []);
  // The first widgets of the layer lie under the darkening. Texts there are compared only with
  // each other, since a lit text may well stand over a dimmed one.
  const inTheDark = new Set(layer.slice(0, countInTheDark(layer)));
  const isDark = ({ shown }: Writing) => inTheDark.has(shown);
  const flaws = [
    ...shownTexts()
      .filter(isRaw)
      .map((text) => `"${text}" is no text for players`),
    ...writings.flatMap((writing, index) => {
      // Looking only at later writings reports a pair once, under the name of the earlier one.
      const later = writings.slice(index + 1).filter((one) => isDark(one) === isDark(writing));
      const flaw = cutOf(writing) ?? overlapOf(writing, later);
      return flaw ? `${nameOf(writing)} ${flaw}` : [];
    }),
    ...layer.flatMap((shown) => {
      const obstacle = mustBeReached(shown) && obstacleTo(shown);
      return obstacle ? `button ${pathOf(shown.widget)} ${obstacle}` : [];
    }),
    ...findLessonFlaws(all),
  ];
  return [...new Set(flaws)];
}

function isRaw(text: string): boolean {
  // A key of the string table on show means that it was not translated. The underscore is required
  // so that a plain word which is also a key passes.
  return RAW.test(text) || (text.includes("_") && Object.hasOwn(strings.en, text));
}

function nameOf({ text, shown }: Writing): string {
  return `"${text.length > 40 ? `${text.slice(0, 40)}…` : text}" (${pathOf(shown.widget)})`;
}

function writingOf(shown: Shown): Writing | undefined {
  const { widget } = shown;
  if (!(widget instanceof Label || widget instanceof TextButton)) return undefined;
  const style = widget.getTextStyle();
  if (!style || !textOfWidget(widget).trim()) return undefined;
  const { width, height } = widget.getSize();
  const label = widget instanceof Label ? widget : undefined;
  const cropped = label?.isOverflowHidden()
    ? label.__getCroppedText(label.getCurrentContext(), width)
    : undefined;
  const text = cropped?.text ?? widget.getText();
  // A label wraps at its width. A button's text gets no limit and stays unwrapped, which is why
  // cutOf checks its width separately.
  const layout = layoutText(style.font_id, style.font_size, text, label && width);
  const { x, y } = widget.getOrigin();
  // Alignment 0, 1 or 2 shifts the text by none, half or all of the free space: 120 px in a width
  // of 200 start at 0, 40 or 80. Buttons count as centred.
  const box = mapBox(shown.transform, {
    x: x + ((width - layout.width) * (label?.getHorizontalAlignment() ?? 1)) / 2,
    y: y + ((height - layout.height) * (label?.getVerticalAlignment() ?? 1)) / 2,
    width: layout.width,
    height: layout.height,
  });
  return box.width > 0 ? { shown, text, layout, box } : undefined;
}

function cutOf({ shown, text, layout, box }: Writing): string | undefined {
  const { widget, window, scroller } = shown;
  const whole = textOfWidget(widget);
  // What players have written may be of any length.
  const isOurs = () => Object.values(strings[Platform.getStoredLocale()]).includes(whole);
  // Dots that belong to the whole text are fine; only those added by cropping count.
  if (text.endsWith("...") && !whole.endsWith("...") && isOurs()) return "is cut short";
  const { lines } = layout;
  const isLetter = (at: number) => /\p{L}|\d/u.test(text[at] ?? "");
  // end is the index just after a line, so a letter on both sides of it means a split word. After
  // the last line there is no letter, so it passes.
  const isBroken = lines.some(({ end }) => isLetter(end - 1) && isLetter(end));
  // A run of 25 characters without a space may be broken, as it might fit on no line.
  if (isBroken && !/\S{25}/.test(text)) return "is broken within a word";
  const spare = layout.fontSize / 2;
  // Half a letter's height is allowed: at size 20, two lines of 50 px in a height of 38 exceed 48
  // and are reported.
  if (lines.length > 1 && layout.height > widget.getHeight() + spare) {
    return `takes ${lines.length} lines, ${Math.round(layout.height)} px of ${Math.round(widget.getHeight())}`;
  }
  if (widget instanceof TextButton && layout.width > widget.getWidth() + SLACK) {
    return "is wider than its button";
  }
  const seen = intersection(box, window);
  // Along an axis that scrolls, the rest can be brought into view, so a cut there is no flaw.
  const isCutX = !scroller?.x && seen.width < box.width - SLACK;
  // Lines have some air above and below their letters.
  const isCutY = !scroller?.y && seen.height < box.height - SLACK - layout.fontSize / 8;
  // Scrolled out of its list altogether, which is not a cut. Without a scroller an empty window
  // still counts as one.
  const isAway = scroller && (window.width === 0 || window.height === 0);
  return (isCutX || isCutY) && !isAway
    ? "is cut by the edge of the screen or of its list"
    : undefined;
}

/** What scrolls may pass beneath what doesn't. */
function overlapOf(one: Writing, later: readonly Writing[]): string | undefined {
  const other = later.find(({ shown, box, text, layout }) => {
    // Texts in different lists, or one in a list and one outside, are not compared; neither are
    // two equal texts.
    if (shown.scroller?.widget !== one.shown.scroller?.widget || text === one.text) return false;
    const { width, height } = intersection(box, one.box);
    // A touch is let pass: the shared part must be wider than 4 px and higher than half the larger
    // font.
    return width > 2 * SLACK && height > Math.max(layout.fontSize, one.layout.fontSize) / 2;
  });
  return other && `runs into ${nameOf(other)}`;
}

function mustBeReached(shown: Shown): boolean {
  const { widget, scroller, box, window } = shown;
  // Buttons that are disabled or locked out are not meant to take a tap, so nothing can be in
  // their way.
  if (!(widget instanceof Button) || !isEnabled(shown) || isLockedOut(shown)) return false;
  // A curtain is tapped wherever nothing lies on it.
  if (fillsScreen(shown) || box.width * box.height === 0) return false;
  if (!scroller) return true;
  // It can be scrolled into sight, and from beneath whatever stands still.
  const content = { ...shown, widget: scroller.widget, parent: undefined };
  // In a list, a button counts only if its centre is in view and nothing covers the list itself at
  // that place. What then still blocks it won't go away by scrolling.
  return contains(window, centreOf(box)) && !obstacleTo(content, centreOf(box));
}
