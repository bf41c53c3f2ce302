// What each key of a layout file does, for all classes of the framework. The tables are checked against
// the records of layout_file.ts: a key that one side lacks does not build.
import type { Color, Point } from "#platform/geometry";
import { AnimationController } from "../anim/animation_controller";
import { AnimationState } from "../anim/animation_state";
import { CSpline } from "../math/c_spline";
import type { HorizontalAlignment, VerticalAlignment } from "../ui/alignment";
import { Button } from "../ui/button";
import { Frame } from "../ui/frame";
import { GestureRecognizer } from "../ui/gesture_recognizer";
import { HorizontalLayout } from "../ui/horizontal_layout";
import { Image } from "../ui/image";
import { ImageButton } from "../ui/image_button";
import { type ImageStyle, type ImageStyleName, imageStyleOf } from "../ui/image_style";
import { Label } from "../ui/label";
import type { Layout } from "../ui/layout";
import type { StatePictures } from "../ui/picture_button";
import { ProgressBar } from "../ui/progress_bar";
import { ScrollBar } from "../ui/scroll_bar";
import { type ScrollMode, ScrollWidget } from "../ui/scroll_widget";
import type { SizePolicy } from "../ui/size_policy";
import { TextButton } from "../ui/text_button";
import type { TextStyle, TextValue } from "../ui/text_style";
import { VerticalLayout } from "../ui/vertical_layout";
import { Widget } from "../ui/widget";
import type { Margins } from "../ui/widget_geometry";
import type { Anchor, SizeConstraints } from "../ui/widget_sizing";
import type { Length, PointValue, SizeValue } from "../units";
import type * as file from "./layout_file";
import { reflect } from "./reflect";

/** One setter for each key of the record, less those of its base and the class name. */
type Setters<Target, Keys, BaseKeys = object> = {
  [Key in Exclude<keyof Keys, keyof BaseKeys | "__class">]-?: (
    target: Target,
    value: never,
  ) => void;
};

const WIDGET: Setters<Widget, file.WidgetKeys> = {
  name: (widget, name: string) => widget.setName(name),
  hidden: (widget, hidden: boolean) => widget.setHidden(hidden),
  enabled: (widget, enabled: boolean) => widget.setEnabled(enabled),
  margins: (widget, margins: Margins<Length>) => widget.setMargins(margins),
  children: (widget, children: readonly (Widget | undefined)[]) => {
    // A child of an unknown class is missing here; the reader has reported it.
    for (const child of children) if (child) widget.addChild(child);
  },
  origin: (widget, origin: PointValue) => widget.setOrigin(origin),
  size: (widget, size: SizeValue) => widget.setSize(size),
  sizeFromParent: (widget, size: SizeValue) => widget.setSizeFromParent(size),
  anchor: (widget, anchor: Anchor) => widget.setAnchor(anchor),
  rotationX: (widget, degrees: number) => widget.setRotationDeg(degrees),
  rotationY: (widget, degrees: number) => widget.setRotationDeg(degrees),
  translate: (widget, translate: Point) => widget.setTranslate(translate),
  scale: (widget, scale: number | Point) => widget.setScale(scale),
  scaleX: (widget, x: number) => widget.setScaleX(x),
  scaleY: (widget, y: number) => widget.setScaleY(y),
  layout: (widget, layout: Layout) => widget.setLayout(layout),
  size_constraints: (widget, constraints: SizeConstraints<SizeValue>) =>
    widget.setSizeConstraints(constraints),
  vsize_policy: (widget, policy: SizePolicy) => widget.setVerticalSizePolicy(policy),
  hsize_policy: (widget, policy: SizePolicy) => widget.setHorizontalSizePolicy(policy),
};

const BUTTON: Setters<Button, file.ButtonKeys, file.WidgetKeys> = {
  tag: (button, tag: unknown) => button.setTag(tag),
  trigger: (button, trigger: boolean) => button.setTrigger(trigger),
};

const TEXT_BUTTON: Setters<TextButton, file.TextButtonKeys, file.ButtonKeys> = {
  text_style: (button, style: TextStyle) => button.setTextStyle(style),
  font_size: (button, size: number) => button.setFontSize(size),
  text: (button, text: TextValue) => button.setText(text),
  states: (button, pictures: StatePictures) => button.setStates(pictures),
  frame: (button, frame: boolean) => button.setFrame(frame),
  text_width_fixed: (button, fixed: boolean) => button.setTextWidthFixed(fixed),
  text_width: (button, width: Length) => button.setTextWidth(width),
};

/** Images and image buttons set their size again once they know their picture: a fitted one keeps its proportions. */
type WithSize<Keys> = Keys & { size?: SizeValue };

const IMAGE_BUTTON: Setters<
  ImageButton,
  WithSize<file.ImageButtonKeys>,
  Omit<file.ButtonKeys, "size">
> = {
  style: (button, style: ImageStyle | ImageStyleName) => button.setStyle(imageStyleOf(style)),
  states: (button, pictures: StatePictures) => button.setStates(pictures),
  size: (button, size: SizeValue) => button.setSize(size),
};

const IMAGE: Setters<Image, WithSize<file.ImageKeys>, Omit<file.WidgetKeys, "size">> = {
  style: (image, style: ImageStyle | ImageStyleName) => image.setStyle(imageStyleOf(style)),
  bitmap: (image, bitmap: string) => image.setBitmap(bitmap),
  color: (image, color: Color) => image.setColor(color),
  size: (image, size: SizeValue) => image.setSize(size),
};

const FRAME: Setters<Frame, file.FrameKeys, file.WidgetKeys> = {
  bitmap: (frame, bitmap: string) => frame.setBitmap(bitmap),
};

const LABEL: Setters<Label, file.LabelKeys, file.WidgetKeys> = {
  text_style: (label, style: TextStyle) => label.setTextStyle(style),
  font_size: (label, size: number) => label.setFontSize(size),
  opacity: (label, alpha: number) => label.setAlpha(alpha),
  h_align: (label, alignment: HorizontalAlignment) => label.setHorizontalAlignment(alignment),
  v_align: (label, alignment: VerticalAlignment) => label.setVerticalAlignment(alignment),
  text: (label, text: TextValue) => label.setText(text),
  word_wrap: (label, wrap: boolean) => label.setWordWrap(wrap),
  overflow_hidden: (label, hidden: boolean) => label.setOverflowHidden(hidden),
  text_width_fixed: (label, fixed: boolean) => label.setTextWidthFixed(fixed),
  text_width: (label, width: Length) => label.setTextWidth(width),
};

const PROGRESS_BAR: Setters<ProgressBar, file.ProgressBarKeys, file.WidgetKeys> = {
  background_bitmap: (bar, bitmap: string) => bar.setBackgroundBitmap(bitmap),
  bar_bitmap: (bar, bitmap: string) => bar.setBarBitmap(bitmap),
  additional_bar_bitmap: (bar, bitmap: string) => bar.setAdditionalBarBitmap(bitmap),
  value: (bar, value: number) => bar.setValue(value),
  additional_value: (bar, value: number) => bar.setAdditionalValue(value),
  background_nine_patch: (bar, ninePatch: boolean) => bar.setIsBackgroundNinePatch(ninePatch),
};

const SCROLL_BAR: Setters<ScrollBar, file.ScrollBarKeys, file.WidgetKeys> = {
  background_bitmap: (bar, bitmap: string) => bar.setBackgroundBitmap(bitmap),
  bar_bitmap: (bar, bitmap: string) => bar.setBarBitmap(bitmap),
  background_nine_patch: (bar, ninePatch: boolean) => bar.setBackgroundNinePatch(ninePatch),
  vetical: (bar, vertical: boolean) => bar.setVertical(vertical),
};

const SCROLL_WIDGET: Setters<ScrollWidget, file.ScrollWidgetKeys, file.WidgetKeys> = {
  mode: (widget, mode: ScrollMode) => widget.setScrollMode(mode),
};

const ROW: Setters<HorizontalLayout, file.HorizontalLayoutRecord> = {
  vsize_policy: (row, policy: SizePolicy) => row.setVerticalSizePolicy(policy),
  item_spacing: (row, spacing: Length) => row.setItemSpacing(spacing),
};

const COLUMN: Setters<VerticalLayout, file.VerticalLayoutRecord> = {
  hsize_policy: (column, policy: SizePolicy) => column.setHorizontalSizePolicy(policy),
  item_spacing: (column, spacing: Length) => column.setItemSpacing(spacing),
};

const CONTROLLER: Setters<AnimationController, file.AnimationControllerFile> = {
  states: (controller, states: readonly (AnimationState | undefined)[]) => {
    for (const state of states) if (state) controller.addState(state);
  },
  default: (controller, name: string) => controller.setDefaultState(name),
};

const STATE: Setters<AnimationState, file.AnimationStateRecord> = {
  name: (state, name: string) => {
    state.name = name;
  },
  anim: (state, animation: string) => {
    state.anim = animation;
  },
  loop: (state, loop: boolean) => {
    state.loop = loop;
  },
  exit: (state, exit: string) => {
    state.exit = exit;
  },
  track_index: (state, track: number) => {
    state.trackIndex = track;
  },
  transitions: (state, transitions: file.AnimationTransition[]) => {
    state.transitions = transitions;
  },
};

const SPLINE: Setters<CSpline, file.CSplineRecord> = {
  nodes: (spline, nodes: readonly Point[]) => spline.setNodes(nodes),
};

/** Called by the application; calling it again changes nothing. */
export function registerEngineClasses(): void {
  if (reflect.GetClass("engine.ui.Widget")) return;
  const widget = "engine.ui.Widget";
  const button = "engine.ui.Button";
  reflect.AddClass(widget, Widget, { properties: WIDGET });
  reflect.AddClass(button, Button, { base: widget, properties: BUTTON });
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
  reflect.AddClass("engine.ui.GestureRecognizer", GestureRecognizer, { base: widget });
  reflect.AddClass("engine.ui.HorizontalLayout", HorizontalLayout, { properties: ROW });
  reflect.AddClass("engine.ui.VerticalLayout", VerticalLayout, { properties: COLUMN });
  reflect.AddClass("engine.anim.AnimationController", AnimationController, {
    properties: CONTROLLER,
  });
  reflect.AddClass("engine.anim.AnimationState", AnimationState, { properties: STATE });
  reflect.AddClass("engine.math.CSpline", CSpline, { properties: SPLINE });
}
