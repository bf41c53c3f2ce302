// A field to type in: an element of the page that lies over the picture and follows its node.

import { graphics } from "../drawing/graphics";
import type { Color, Size } from "../geometry";
import { platform } from "../globals";
import { NineSliceSprite } from "../nodes/nine_slice_sprite";
import { SceneNode } from "../nodes/scene_node";
import { cssFontFamily } from "./text_measure";
import { letterStart } from "./whole_letters";

/** Corners of the background picture that keep their shape. */
const BACKGROUND_INSETS = { x: 35, y: 35, width: 10, height: 10 };

interface Font {
  family: string;
  size: number;
  color: Color;
}

/** Anchored at its top left corner until told otherwise. Text and handlers survive being taken off. */
export class TextBox extends SceneNode {
  onTextChanged?: (text: string) => void;
  onReturn?: (text: string) => void;

  /**
   * Without graphics there is no element. Text, limit and handlers work all the same, so each use
   * of the field has to allow for its absence.
   */
  private readonly field = graphics() && this.makeField();
  private currentText = "";
  private font: Font = { family: "Arial", size: 20, color: { r: 0, g: 0, b: 0 } };
  private placeholder = "";
  /**
   * Until setPlaceholder is called, an empty field uses the font of the text.
   */
  private placeholderFont: Font | undefined;
  private ownMaxLength = 0;
  private ownReturnKey: "go" | "done" = "done";
  private isEnabled = true;
  /** Follows the node also while that is paused. */
  private readonly follower = { update: () => this.placeField() };

  constructor(size: Size, background?: string) {
    super();
    this.setAnchor(0, 1);
    this.setContentSize(size);
    if (!background) return;
    const picture = new NineSliceSprite(background, BACKGROUND_INSETS);
    picture.setAnchor(0, 0);
    picture.setContentSize(size);
    this.addChild(picture, -1);
  }

  get text(): string {
    return this.currentText;
  }

  set text(text: string) {
    // Setting the text from code does not call onTextChanged; only what comes through `take` does.
    // A handler may therefore set the text without calling itself again.
    this.currentText = this.cut(text);
    if (this.field) this.field.value = this.currentText;
  }

  /** What the player does: types this text in place of the present one. */
  type(text: string): void {
    const next = this.cut(text);
    // Writing a value to an input moves its caret to the end, so an equal one is not written. That
    // keeps the caret which takeTyped has just set.
    if (this.field && this.field.value !== next) this.field.value = next;
    this.take(next);
  }

  /** Family or asset id; design pixels. */
  setFont(family: string, size: number): void {
    // Nothing is written to the element here: placeField reads the font anew at each update.
    this.font = { ...this.font, family, size };
  }

  setFontColor(color: Color): void {
    this.font = { ...this.font, color: { ...color } };
  }

  setPlaceholder(text: string, family?: string, size?: number, color?: Color): void {
    this.placeholder = text;
    // Family and size left out are taken from the text's font as it is now; a later setFont does
    // not change them.
    this.placeholderFont = {
      family: family ?? this.font.family,
      size: size ?? this.font.size,
      color: color ?? { r: 128, g: 128, b: 128 },
    };
  }

  /** In code points, as the server counts; 0 is without end. */
  get maxLength(): number {
    return this.ownMaxLength;
  }

  set maxLength(maxLength: number) {
    this.ownMaxLength = maxLength;
    // Puts the present text through the setter, so that a lower limit shortens it at once, without
    // a call to onTextChanged.
    this.text = this.currentText;
  }

  get returnKey(): "go" | "done" {
    return this.ownReturnKey;
  }

  set returnKey(returnKey: "go" | "done") {
    this.ownReturnKey = returnKey;
    if (this.field) this.field.enterKeyHint = returnKey;
  }

  get enabled(): boolean {
    return this.isEnabled;
  }

  set enabled(enabled: boolean) {
    this.isEnabled = enabled;
    if (this.field) this.field.disabled = !enabled;
  }

  focus(): void {
    this.field?.focus();
  }

  override onEnter(): void {
    super.onEnter();
    if (!this.field) return;
    document.getElementById("gameCanvas")?.append(this.field);
    platform.scheduler.scheduleUpdate(this.follower);
    // Places the field right away; otherwise it would lie at its former place, or at none, until
    // the first update.
    this.placeField();
  }

  override onExit(): void {
    super.onExit();
    platform.scheduler.unscheduleUpdate(this.follower);
    // Only leaves the page: the element keeps its value and listeners for the next onEnter.
    this.field?.remove();
  }

  private take(text: string): void {
    // The end of a composition often brings a text that the last input has already reported; it
    // must not be reported twice.
    if (text === this.currentText) return;
    // Stored before the call, so that a handler reading `text` finds the new one.
    this.currentText = text;
    this.onTextChanged?.(text);
  }

  private cut(text: string): string {
    if (this.ownMaxLength === 0) return text;
    // Spreading counts code points, while slice counts UTF-16 units. With a limit of 2, "a😀b"
    // keeps "a😀", which is 3 units long, and it is this length that letterStart gets.
    const longest = [...text].slice(0, this.ownMaxLength).join("");
    return text.slice(0, letterStart(text, longest.length));
  }

  /** What is too much is left out where he types: what stands behind it stays. */
  private takeTyped(field: HTMLInputElement): void {
    const text = field.value;
    const excess = [...text].length - this.ownMaxLength;
    // Both checks are needed: without a limit the excess would be the whole length, and with an
    // excess of 0 the slice below would leave nothing before the caret.
    if (this.ownMaxLength > 0 && excess > 0) {
      const caret = field.selectionEnd ?? text.length;
      // Takes the excess from just before the caret. With a limit of 5 and "XY" typed into "abcde"
      // after "ab", the field holds "abXYcde" with the caret at 4; two too many leave "ab", and
      // the field becomes "abcde" with the caret at 2.
      const fitting = [...text.slice(0, caret)].slice(0, -excess).join("");
      const end = letterStart(text, fitting.length);
      field.value = text.slice(0, end) + text.slice(caret);
      field.setSelectionRange(end, end);
    }
    // Cuts once more, for the case that less stood before the caret than had to go.
    this.type(field.value);
  }

  private makeField(): HTMLInputElement {
    const field = document.createElement("input");
    field.type = "text";
    field.autocomplete = "off";
    field.autocapitalize = "sentences";
    field.spellcheck = false;
    field.className = "text-box";
    Object.assign(field.style, {
      position: "absolute",
      boxSizing: "border-box",
      margin: "0",
      padding: "0 0.3em",
      border: "none",
      outline: "none",
      background: "transparent",
    });
    // Phones compose every word. It counts at once, but writing to the field would break it off.
    field.addEventListener("input", (event) => {
      // While a word is being composed the field may hold more than the limit; only the reported
      // text is cut. The field itself is cut at compositionend.
      if ((event as InputEvent).isComposing) this.take(this.cut(field.value));
      else this.takeTyped(field);
    });
    field.addEventListener("compositionend", () => this.takeTyped(field));
    field.addEventListener("keydown", (event) => {
      // Browsers give key code 229 for keys that an input method handles. Enter then confirms a
      // word and must not count as return.
      const isForComposing = event.keyCode === 229;
      if (event.key === "Enter" && !isForComposing) this.onReturn?.(this.currentText);
    });
    return field;
  }

  private placeField(): void {
    if (!this.field) return;
    const fit = platform.view.getFit();
    const box = this.getBoundingBoxToWorld();
    // CSS lengths are not device pixels, hence the division. A fit of 3 at a pixel ratio of 2
    // gives 1.5, so a box 420 wide becomes 630px.
    const scale = fit.scale / window.devicePixelRatio;
    const isEmpty = this.field.value === "";
    // Text and placeholder share one element and its style, so the font changes with the first
    // letter typed.
    const font = (isEmpty && this.placeholderFont) || this.font;
    const { r, g, b, a = 255 } = font.color;
    // The letters grow with the node: shown at twice its own height, it doubles the font size. A
    // height of 0 must not be divided by.
    const fontScale = this.height > 0 ? box.height / this.height : 1;
    this.field.placeholder = this.placeholder;
    // The world counts y upward from the lower edge, CSS downward from the upper one. With 720
    // shown, a box at y 456 and 44 high begins 720 - 456 - 44 = 220 from the top, before scaling.
    const style: Partial<CSSStyleDeclaration> = {
      left: `${fit.left / window.devicePixelRatio + box.x * scale}px`,
      top: `${fit.top / window.devicePixelRatio + (fit.shown.height - box.y - box.height) * scale}px`,
      width: `${box.width * scale}px`,
      height: `${box.height * scale}px`,
      fontFamily: cssFontFamily(font.family),
      fontSize: `${font.size * fontScale * scale}px`,
      color: `rgba(${r}, ${g}, ${b}, ${a / 255})`,
      display: isShown(this) ? "block" : "none",
    };
    Object.assign(this.field.style, style);
  }
}

/**
 * The element is not drawn with the nodes, so a hidden ancestor would not hide it; the whole chain
 * of parents is asked.
 */
function isShown(box: SceneNode): boolean {
  for (let node: SceneNode | undefined = box; node; node = node.parent) {
    if (!node.visible) return false;
  }
  return true;
}
