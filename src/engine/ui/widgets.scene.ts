/*
 * Builds one playground page that sets buttons, images, labels, a scroll bar and progress bars
 * side by side for comparison by eye. Small helpers return plain layout records and `PAGE` gathers
 * them into named rows; `open` hands that tree to `showLayout`. What the records leave unset, such
 * as a pressed state, is then applied to widgets found by name, so the names in `PAGE` and in
 * `open` must agree.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import type { ImageRecord, LabelRecord, LayoutFile, WidgetNode } from "../reflect/layout_file";
import { showLayout, textStyle } from "../testing/play_engine";
import { ImageButton } from "./image_button";
import type { ImageStyleName } from "./image_style";
import { ScrollBar } from "./scroll_bar";
import { TextButton } from "./text_button";

/**
 * Text buttons and image buttons share these pictures, so a difference between the two rows comes
 * from the widget class and its style, not from the art.
 */
const STATES = {
  normal: "textures_ui:button",
  pressed: "textures_ui:button_pressed",
  disabled: "textures_ui:button_disabled",
} as const;

/** One line of the page: its name, then the widgets. */
function line(name: string, ...widgets: WidgetNode[]): WidgetNode {
  // The name leads each row with the same 280 px. The progress bars make the widest row: 280 + 4 ×
  // 220 + 4 gaps of 24 = 1256 px.
  return {
    __class: "engine.ui.Widget",
    hsize_policy: 4,
    children: [
      {
        __class: "engine.ui.Label",
        text: name,
        text_style: textStyle(20),
        size: { width: 280, height: 40 },
        hsize_policy: 3,
        vsize_policy: 3,
        v_align: 1,
      },
      ...widgets,
    ],
    layout: { __class: "engine.ui.HorizontalLayout", item_spacing: 24 },
  };
}

/**
 * Spread into records that give their own `size`, for both axes at once.
 */
const fixed = { hsize_policy: 3, vsize_policy: 3 } as const;

/**
 * Same picture, same 150 by 90 box: the style alone differs between the four images of the row.
 */
function image(style: ImageStyleName): ImageRecord {
  return {
    __class: "engine.ui.Image",
    bitmap: "textures_ui:picture",
    style,
    size: { width: 150, height: 90 },
    ...fixed,
  };
}

/**
 * The panel comes first among the children and so lies behind the text. The label has the full 210
 * by 90 of its holder, which lets the panel's edges show where text is aligned, wrapped or cut.
 * `keys` is spread last and can override any default here, the size included.
 */
function label(text: string, keys: Partial<LabelRecord>): WidgetNode {
  return {
    __class: "engine.ui.Widget",
    size: { width: 210, height: 90 },
    ...fixed,
    children: [
      {
        __class: "engine.ui.Frame",
        bitmap: "textures_ui:panel",
        hsize_policy: 4,
        vsize_policy: 4,
      },
      {
        __class: "engine.ui.Label",
        text,
        text_style: textStyle(),
        size: { width: 210, height: 90 },
        ...fixed,
        ...keys,
      },
    ],
  };
}

/**
 * Holds neither size nor text, so each record that spreads it has to add them.
 */
const button = { __class: "engine.ui.TextButton", states: STATES, ...fixed } as const;
/**
 * A function, so `textStyle` is called anew for each button that uses it.
 */
const buttonStyle = () => textStyle(22, { r: 38, g: 24, b: 52, a: 255 });
const buttonSize = { width: 160, height: 56 };

/**
 * Margins of 40 on both sides bring the widest row to 1336 px, so one more progress bar would need
 * 220 + 24 px on top. Disabled buttons are described right here by `enabled: false`, while the
 * pressed ones carry only a name for `open` to find. In the long text button, `text_width` 140
 * leaves 20 of the 160 px free. The progress values take both ends, a sliver of 0.02 and a middle
 * one, all with the same additional 0.2.
 */
const PAGE: LayoutFile = {
  __class: "engine.ui.Widget",
  margins: { left: 40, right: 40, top: 24, bottom: 24 },
  children: [
    line(
      "Text buttons",
      { ...button, size: buttonSize, text: "Normal", text_style: buttonStyle() },
      { ...button, size: buttonSize, text: "Pressed", text_style: buttonStyle(), name: "pressed" },
      { ...button, size: buttonSize, text: "Disabled", text_style: buttonStyle(), enabled: false },
      { ...button, size: buttonSize, text: "Trigger", text_style: buttonStyle(), trigger: true },
      {
        ...button,
        size: buttonSize,
        text: "A long text that shrinks",
        text_style: buttonStyle(),
        text_width_fixed: true,
        text_width: 140,
      },
    ),
    line(
      "Image buttons, a scroll bar",
      {
        __class: "engine.ui.ImageButton",
        states: STATES,
        style: "fill",
        size: { width: 56, height: 56 },
        ...fixed,
      },
      {
        __class: "engine.ui.ImageButton",
        states: STATES,
        style: "fill",
        name: "pressed_image",
        size: { width: 56, height: 56 },
        ...fixed,
      },
      {
        __class: "engine.ui.ImageButton",
        states: STATES,
        style: "fill",
        enabled: false,
        size: { width: 56, height: 56 },
        ...fixed,
      },
      {
        __class: "engine.ui.ScrollBar",
        name: "scroll_bar",
        vetical: false,
        background_bitmap: "textures_ui:panel",
        bar_bitmap: "textures_ui:bar",
        size: { width: 300, height: 24 },
        ...fixed,
      },
    ),
    line("Images", image("center"), image("fill"), image("fit"), image("tiled")),
    line(
      "Labels",
      label("Centred", { h_align: 1, v_align: 1 }),
      label("Wrapped, since it does not fit on one line", { word_wrap: true }),
      label("Cut, since it does not fit on one line", { overflow_hidden: true, v_align: 1 }),
      label("Справа внизу", { h_align: 2, v_align: 2 }),
    ),
    line(
      "Progress bars",
      ...[0, 0.02, 0.4, 1].map(
        (value): WidgetNode => ({
          __class: "engine.ui.ProgressBar",
          background_bitmap: "textures_ui:panel",
          background_nine_patch: true,
          bar_bitmap: "textures_ui:bar",
          additional_bar_bitmap: "textures_ui:bar_more",
          value,
          additional_value: 0.2,
          size: { width: 220, height: 30 },
          ...fixed,
        }),
      ),
    ),
    line(
      "Turned, scaled",
      { ...button, size: buttonSize, text: "10°", text_style: buttonStyle(), rotationX: 10 },
      { ...button, size: buttonSize, text: "0.8", text_style: buttonStyle(), scale: 0.8 },
    ),
  ],
  layout: { __class: "engine.ui.VerticalLayout", item_spacing: 28 },
};

export const scene: PlayScene = {
  title: "Widgets in all their states",
  // Runs on the loaded tree, because the lookups need real widgets. Each of the three names stands
  // once in `PAGE`; a repeated one would make it unclear which widget is meant.
  open(stage) {
    const page = showLayout(stage, PAGE);
    // No finger is on the button, so the state is forced. Each class supplies its own
    // `StatePressed`.
    page.requireChild("pressed", TextButton).setState(TextButton.StatePressed);
    page.requireChild("pressed_image", ImageButton).setState(ImageButton.StatePressed);
    const bar = page.requireChild("scroll_bar", ScrollBar);
    // The scroll bar's record gives only its pictures, direction and box; the size and place of
    // the bar are set here.
    bar.setBarSize(0.3);
    bar.setBarPosition(0.5);
  },
};
