// What each key of a layout file reads and sets, for all classes of the framework. The tables are checked against
// the records of layout_file.ts: a key that one side lacks does not build.
import { AnimationController } from "../anim/animation_controller";
import { AnimationState } from "../anim/animation_state";
import { CSpline } from "../math/c_spline";
import type { BarWidget } from "../ui/bar_widget";
import type { Bitmap } from "../ui/bitmap";
import { Button, ButtonState } from "../ui/button";
import { Frame } from "../ui/frame";
import { GestureRecognizer } from "../ui/gesture_recognizer";
import { HorizontalLayout } from "../ui/horizontal_layout";
import { Image } from "../ui/image";
import { ImageButton } from "../ui/image_button";
import { type ImageStyle, type ImageStyleName, imageStyleOf } from "../ui/image_style";
import { Label } from "../ui/label";
import type { PictureButton } from "../ui/picture_button";
import { ProgressBar } from "../ui/progress_bar";
import { ScrollBar } from "../ui/scroll_bar";
import { ScrollWidget } from "../ui/scroll_widget";
import { TextButton } from "../ui/text_button";
import { fontFactor, type TextStyle } from "../ui/text_style";
import { VerticalLayout } from "../ui/vertical_layout";
import { Widget } from "../ui/widget";
import type { SizeValue } from "../units";
import { type Accessors, field } from "./class";
import type * as file from "./layout_file";
import { reflect } from "./reflect";

/** Reader and writer for each key of the record, less those of its base and the class name. */
type Keys<Target, Own, OfBase = object> = {
  /**
   * The `-?` makes a key required here even where the record has it optional, so a key added to a
   * record must get its accessors before the table builds. Keys in OfBase are left out because
   * Class.setProperties applies the table of the base class first.
   */
  [Key in Exclude<keyof Own, keyof OfBase | "__class">]-?: Accessors<Target>;
};

/** Images and image buttons set their size again once they know their picture: a fitted one keeps its proportions. */
type WithSize<Own> = Own & { size?: SizeValue };

/** A picture that was not made from an asset has no id to write. */
const idOf = (bitmap: Bitmap | undefined) => bitmap?.getId() || undefined;

/** Files give font sizes in 1/750 of the design height, widgets hold px. */
function writtenStyle(widget: Label | TextButton): TextStyle | undefined {
  const style = widget.getTextStyle();
  // The spread makes a new object, so dividing the size does not touch the style that the widget
  // holds. With a factor of 2, a size of 48 px reads as 24.
  return style && { ...style, font_size: style.font_size / fontFactor() };
}

/**
 * Typed for both classes, so a method named here must exist in each of them. Only the reader
 * converts the size; the writer hands over the file's value as it stands.
 */
const TEXT_STYLE: Accessors<Label | TextButton> = [writtenStyle, "setTextStyle"];
const FONT_SIZE: Accessors<Label | TextButton> = [
  (widget) => writtenStyle(widget)?.font_size,
  "setFontSize",
];
/**
 * The reader turns bitmaps back into ids, the form that ButtonStates has in a file. A state
 * without a picture comes out as undefined.
 */
const STATES: Accessors<PictureButton> = [
  (button) => ({
    normal: idOf(button.getBitmapForState(ButtonState.Normal)),
    pressed: idOf(button.getBitmapForState(ButtonState.Pressed)),
    disabled: idOf(button.getBitmapForState(ButtonState.Disabled)),
  }),
  "setStates",
];
const STYLE: Accessors<Image | ImageButton> = [
  "getStyle",
  (widget, style: ImageStyle | ImageStyleName) => widget.setStyle(imageStyleOf(style)),
];
const BITMAP: Accessors<Image | Frame> = [(widget) => idOf(widget.getBitmap()), "setBitmap"];
const BACKGROUND_BITMAP: Accessors<BarWidget> = [
  (bar) => idOf(bar.getBackgroundBitmap()),
  "setBackgroundBitmap",
];
const BAR_BITMAP: Accessors<BarWidget> = [(bar) => idOf(bar.getBarBitmap()), "setBarBitmap"];

/**
 * The order of these entries is the order of the setter calls for every class based on Widget, so
 * moving one changes behaviour. With rotationX 30 and rotationY 45 in one file, setRotationDeg
 * gets 30 and then 45. In the same way setScale runs before setScaleX and setScaleY.
 */
const WIDGET: Keys<Widget, file.WidgetKeys> = {
  name: ["getName", "setName"],
  hidden: ["isHidden", "setHidden"],
  enabled: ["isEnabled", "setEnabled"],
  margins: ["getMargins", "setMargins"],
  children: ["getChildren", addChildren],
  origin: ["getOrigin", "setOrigin"],
  size: ["getSize", "setSize"],
  sizeFromParent: ["getSizeFromParent", "setSizeFromParent"],
  anchor: ["getAnchor", "setAnchor"],
  rotationX: ["getRotationDeg", "setRotationDeg"],
  rotationY: ["getRotationDeg", "setRotationDeg"],
  translate: ["getTranslate", "setTranslate"],
  scale: ["getScale", "setScale"],
  scaleX: ["getScaleX", "setScaleX"],
  scaleY: ["getScaleY", "setScaleY"],
  layout: ["getLayout", "setLayout"],
  size_constraints: ["getSizeConstraints", "setSizeConstraints"],
  vsize_policy: ["getVerticalSizePolicy", "setVerticalSizePolicy"],
  hsize_policy: ["getHorizontalSizePolicy", "setHorizontalSizePolicy"],
};

/** A child of an unknown class is missing here; the reader has reported it. */
function addChildren(widget: Widget, children: readonly (Widget | undefined)[]): void {
  // Nothing is cleared first: the children are added one by one in file order.
  for (const child of children) if (child) widget.addChild(child);
}

/**
 * `enabled` is taken out of the base keys and so has to be listed again. Widget's table calls
 * setEnabled first, and this one calls it a second time, after setTag and setTrigger. `group` has
 * no writer, which makes it read-only: a value in the file is ignored.
 */
const BUTTON: Keys<Button, file.ButtonKeys, Omit<file.WidgetKeys, "enabled">> = {
  tag: ["getTag", "setTag"],
  trigger: ["isTrigger", "setTrigger"],
  group: [() => undefined],
  enabled: ["isEnabled", "setEnabled"],
};

const TEXT_BUTTON: Keys<TextButton, file.TextButtonKeys, file.ButtonKeys> = {
  text_style: TEXT_STYLE,
  font_size: FONT_SIZE,
  text: ["getTextValue", "setText"],
  states: STATES,
  frame: ["isFrame", "setFrame"],
  text_width_fixed: ["isTextWidthFixed", "setTextWidthFixed"],
  text_width: ["getTextWidth", "setTextWidth"],
};

/**
 * `size` has to stay behind `style` and `states`. Widget's table has already called setSize once,
 * before the picture was known; ahead of `states` the second call would come too early as well.
 */
const IMAGE_BUTTON: Keys<
  ImageButton,
  WithSize<file.ImageButtonKeys>,
  Omit<file.ButtonKeys, "size">
> = {
  style: STYLE,
  states: STATES,
  size: ["getSize", "setSize"],
};

/**
 * Here too `size` is set twice, and the second call must follow `bitmap`.
 */
const IMAGE: Keys<Image, WithSize<file.ImageKeys>, Omit<file.WidgetKeys, "size">> = {
  style: STYLE,
  bitmap: BITMAP,
  color: ["getColor", "setColor"],
  size: ["getSize", "setSize"],
};

/**
 * Without WithSize the size is set once, by Widget's table, before the bitmap.
 */
const FRAME: Keys<Frame, file.FrameKeys, file.WidgetKeys> = {
  bitmap: BITMAP,
};

/**
 * `opacity` follows `text_style` because it changes the alpha of the colours in that style; a
 * style set afterwards would bring its own alpha with it.
 */
const LABEL: Keys<Label, file.LabelKeys, file.WidgetKeys> = {
  text_style: TEXT_STYLE,
  font_size: FONT_SIZE,
  opacity: [sharedAlpha, "setAlpha"],
  h_align: ["getHorizontalAlignment", "setHorizontalAlignment"],
  v_align: ["getVerticalAlignment", "setVerticalAlignment"],
  text: ["getTextValue", "setText"],
  word_wrap: ["getWordWrap", "setWordWrap"],
  overflow_hidden: ["isOverflowHidden", "setOverflowHidden"],
  text_width_fixed: ["isTextWidthFixed", "setTextWidthFixed"],
  text_width: ["getTextWidth", "setTextWidth"],
};

/** Nothing where the shadow has an alpha of its own, which setting the opacity would overwrite. */
function sharedAlpha(label: Label): number | undefined {
  const style = label.getTextStyle();
  // Without a style the whole chain gives undefined, and so does the function.
  const alpha = style?.text_color.a;
  // Text alpha 255 with shadow alpha 128 gives undefined; both at 200, or 200 without a shadow,
  // gives 200. A shadow without a colour counts as different from a text that has an alpha.
  return style?.shadow && style.shadow_color?.a !== alpha ? undefined : alpha;
}

const PROGRESS_BAR: Keys<ProgressBar, file.ProgressBarKeys, file.WidgetKeys> = {
  background_bitmap: BACKGROUND_BITMAP,
  bar_bitmap: BAR_BITMAP,
  additional_bar_bitmap: [(bar) => idOf(bar.getAdditionalBarBitmap()), "setAdditionalBarBitmap"],
  value: ["getValue", "setValue"],
  additional_value: ["getAdditionalValue", "setAdditionalValue"],
  background_nine_patch: ["isBackgroundNinePatch", "setIsBackgroundNinePatch"],
};

/**
 * The setter for the nine-patch key is named differently in ProgressBar, so the two tables cannot
 * share a pair for it as they do for the bitmaps.
 */
const SCROLL_BAR: Keys<ScrollBar, file.ScrollBarKeys, file.WidgetKeys> = {
  background_bitmap: BACKGROUND_BITMAP,
  bar_bitmap: BAR_BITMAP,
  background_nine_patch: ["isBackgroundNinePatch", "setBackgroundNinePatch"],
  vetical: ["isVertical", "setVertical"],
};

const SCROLL_WIDGET: Keys<ScrollWidget, file.ScrollWidgetKeys, file.WidgetKeys> = {
  mode: ["getScrollMode", "setScrollMode"],
};

const ROW: Keys<HorizontalLayout, file.HorizontalLayoutRecord> = {
  vsize_policy: ["getVerticalSizePolicy", "setVerticalSizePolicy"],
  item_spacing: ["getItemSpacing", "setItemSpacing"],
};

const COLUMN: Keys<VerticalLayout, file.VerticalLayoutRecord> = {
  hsize_policy: ["getHorizontalSizePolicy", "setHorizontalSizePolicy"],
  item_spacing: ["getItemSpacing", "setItemSpacing"],
};

/**
 * `default` names a state, so it is set after the states have been added.
 */
const CONTROLLER: Keys<AnimationController, file.AnimationControllerFile> = {
  states: ["getStates", addStates],
  default: ["getDefaultState", "setDefaultState"],
};

function addStates(
  controller: AnimationController,
  states: readonly (AnimationState | undefined)[],
): void {
  // Gaps are skipped as in addChildren, so one unreadable state does not keep the others out.
  for (const state of states) if (state) controller.addState(state);
}

/**
 * These are plain fields, hence field(): a bare name would be taken for a method, and calling the
 * field's value would throw. A key missing from the file leaves the field as the class set it.
 */
const STATE: Keys<AnimationState, file.AnimationStateRecord> = {
  name: field("name"),
  anim: field("anim"),
  loop: field("loop"),
  exit: field("exit"),
  track_index: field("trackIndex"),
  transitions: field("transitions"),
};

/**
 * setNodes works out all segments from the full list at once and needs three nodes or more. A
 * curve without nodes reads as undefined.
 */
const SPLINE: Keys<CSpline, file.CSplineRecord> = {
  nodes: ["getNodes", "setNodes"],
};

/** Called by the application; calling it again changes nothing. */
export function registerEngineClasses(): void {
  // Widget is the first class added below, so finding it stands for the whole set.
  if (reflect.GetClass("engine.ui.Widget")) return;
  // These names must match the `__class` strings of the files letter for letter.
  const widget = "engine.ui.Widget";
  const button = "engine.ui.Button";
  // Class.create calls the constructor without arguments, so every class added here must be
  // constructible that way.
  reflect.AddClass(widget, Widget, { properties: WIDGET });
  // The base is looked up by name when a Class is made, and an unknown one fails an assertion.
  // Widget therefore comes before Button, and Button before the two buttons built on it.
  reflect.AddClass(button, Button, { base: widget, properties: BUTTON });
  // For a text button the tables of Widget, Button and TextButton are applied in that order, so
  // its text is set after its size and tag.
  reflect.AddClass("engine.ui.TextButton", TextButton, { base: button, properties: TEXT_BUTTON });
  reflect.AddClass("engine.ui.ImageButton", ImageButton, {
    base: button,
    properties: IMAGE_BUTTON,
  });
  reflect.AddClass("engine.ui.Image", Image, { base: widget, properties: IMAGE });
  reflect.AddClass("engine.ui.Frame", Frame, { base: widget, properties: FRAME });
  reflect.AddClass("engine.ui.Label", Label, { base: widget, properties: LABEL });
  reflect.AddClass("engine.ui.ProgressBar", ProgressBar, {
    base: widget,
    properties: PROGRESS_BAR,
  });
  reflect.AddClass("engine.ui.ScrollBar", ScrollBar, { base: widget, properties: SCROLL_BAR });
  reflect.AddClass("engine.ui.ScrollWidget", ScrollWidget, {
    base: widget,
    properties: SCROLL_WIDGET,
  });
  // It adds no keys of its own; those of Widget are all it takes.
  reflect.AddClass("engine.ui.GestureRecognizer", GestureRecognizer, { base: widget });
  // Layouts have no base, so no widget key applies to them. They reach a widget as the value of
  // its `layout` key.
  reflect.AddClass("engine.ui.HorizontalLayout", HorizontalLayout, { properties: ROW });
  reflect.AddClass("engine.ui.VerticalLayout", VerticalLayout, { properties: COLUMN });
  reflect.AddClass("engine.anim.AnimationController", AnimationController, {
    properties: CONTROLLER,
  });
  reflect.AddClass("engine.anim.AnimationState", AnimationState, { properties: STATE });
  reflect.AddClass("engine.math.CSpline", CSpline, { properties: SPLINE });
}
