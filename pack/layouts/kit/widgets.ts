// What the screens are made of: groups, rows, pictures, buttons, panels.
import {
  type AssetId,
  type ButtonKeys,
  type ButtonsFactoryRecord,
  type FrameRecord,
  type ImageButtonRecord,
  type ImageRecord,
  localized,
  type ProgressBarRecord,
  type WidgetKeys,
  type WidgetNode,
  type WidgetRecord,
} from "#engine/reflect/layout_file";
import { at, type FixedPlace, item, on, type Place, pin, whole } from "./placing";
import { heading, line, type TextOptions } from "./texts";

type Children = readonly WidgetNode[];

/** What stands together. */
export function group(place: Place, children: Children, keys: WidgetKeys = {}): WidgetRecord {
  return { __class: "engine.ui.Widget", ...place, ...keys, children };
}

export function row(
  place: Place,
  spacing: number,
  children: Children,
  keys: WidgetKeys = {},
): WidgetRecord {
  const layout = { __class: "engine.ui.HorizontalLayout", item_spacing: spacing } as const;
  return { ...group(place, children, keys), layout };
}

export function column(
  place: Place,
  spacing: number,
  children: Children,
  keys: WidgetKeys = {},
): WidgetRecord {
  const layout = { __class: "engine.ui.VerticalLayout", item_spacing: spacing } as const;
  return { ...group(place, children, keys), layout };
}

/** Keeps its proportions within its place. */
export function icon(place: Place, bitmap?: AssetId, keys: WidgetKeys = {}): ImageRecord {
  return { __class: "engine.ui.Image", ...place, style: "fit", ...(bitmap && { bitmap }), ...keys };
}

/** Stretched to its place. */
export function picture(place: Place, bitmap?: AssetId, keys: WidgetKeys = {}): ImageRecord {
  return {
    __class: "engine.ui.Image",
    ...place,
    style: "fill",
    ...(bitmap && { bitmap }),
    ...keys,
  };
}

/** Corners keep their size. */
export function frame(place: Place, bitmap: AssetId, keys: WidgetKeys = {}): FrameRecord {
  return { __class: "engine.ui.Frame", ...place, bitmap, ...keys };
}

/** Where the program wants an image and the eye a frame: corners keep their size all the same. */
export function backed(place: Place, bitmap: AssetId, keys: WidgetKeys = {}): ImageRecord {
  const children = [frame(whole, bitmap), ...(keys.children ?? [])];
  return picture(place, undefined, { ...keys, children });
}

/** The program lays it around what a tutorial points at. */
export function tutorialRing(name: string, keys: WidgetKeys = {}): ImageRecord {
  return backed(item(160, 160), "textures_ui:hl_tutorial", { name, ...keys });
}

type BarColour = "green" | "red" | "blue" | "yellow" | "violet";

export function bar(
  place: Place,
  colour: BarColour,
  keys: Omit<ProgressBarRecord, "__class"> = {},
): ProgressBarRecord {
  return {
    __class: "engine.ui.ProgressBar",
    ...place,
    background_bitmap: "textures_ui:bars/bar_base",
    bar_bitmap: `textures_ui:bars/bar_${colour}`,
    background_nine_patch: true,
    ...keys,
  };
}

/** A frame whose picture the program may change: only a progress bar has a background to set. */
export function changeableFrame(
  place: Place,
  bitmap: AssetId,
  keys: WidgetKeys = {},
): ProgressBarRecord {
  return {
    __class: "engine.ui.ProgressBar",
    ...place,
    background_bitmap: bitmap,
    value: 0,
    ...keys,
  };
}

type Look = "neutralButton" | "positiveButton" | "premiumButton" | "shopButton";

type ButtonOptions = ButtonKeys & { fontSize?: number };

/** A button of the game's usual looks; a long text gets smaller letters. */
export function button(
  look: Look,
  name: string,
  text: string | undefined,
  place: FixedPlace,
  { fontSize = 20, ...keys }: ButtonOptions = {},
): ButtonsFactoryRecord {
  return {
    __factory: "game.client.ui.widgets.ButtonsFactory",
    __method: look,
    name,
    ...place,
    ...(text && { text: localized(text) }),
    font_size: fontSize,
    text_width_fixed: true,
    text_width: place.size.width - 24,
    ...keys,
  };
}

/** Caption, price and the icon of what is paid. */
export function costButton(
  style: "neutral" | "positive" | "premium" | "shop" | "locked",
  name: string,
  text: string,
  icon: AssetId,
  place: Place,
  { fontSize = 20, ...keys }: ButtonOptions = {},
): ButtonsFactoryRecord {
  return {
    __factory: "game.client.ui.widgets.ButtonsFactory",
    __method: "buttonWithCost",
    style,
    name,
    ...place,
    text: localized(text),
    icon,
    font_size: fontSize,
    ...keys,
  };
}

/** Pictures of a button whose pressed state is the same name with "_hl" behind it. */
function pressable(bitmap: AssetId): ImageButtonRecord["states"] {
  return { normal: bitmap, pressed: `${bitmap}_hl`, disabled: bitmap };
}

type RoundSign =
  | "back"
  | "close"
  | "plus"
  | "minus"
  | "previous"
  | "next"
  | "settings"
  | "edit"
  | "info"
  | "send"
  | "skip"
  | "leave"
  | "blank";

/** A square button with a sign on it. */
export function signButton(
  sign: RoundSign,
  name: string,
  place: Place,
  keys: ButtonKeys = {},
): ImageButtonRecord {
  return {
    __class: "engine.ui.ImageButton",
    name,
    ...place,
    style: "fill",
    states: pressable(`textures_ui:buttons/btn_${sign}`),
    ...keys,
  };
}

/** Looks the same whether pressed or not. */
export function pictureButton(
  name: string | undefined,
  place: Place,
  bitmap: AssetId | undefined,
  children: Children = [],
  keys: ButtonKeys = {},
): ImageButtonRecord {
  return {
    __class: "engine.ui.ImageButton",
    ...(name && { name }),
    ...place,
    style: "fill",
    ...(bitmap && { states: { normal: bitmap, pressed: bitmap, disabled: bitmap } }),
    children,
    ...keys,
  };
}

/** A red dot with a number, hidden until there is something to tell. */
export function badge(place: FixedPlace, name: string, numberName: string): ImageRecord {
  const { width, height } = place.size;
  return icon(place, "textures_ui:frames/fr_notif", {
    name,
    hidden: true,
    children: [
      line(at(4, 0, width - 8, height - 2), heading(height * 0.5), {
        name: numberName,
        align: "centre",
      }),
    ],
  });
}

/** Height of the title's ribbon above the panel's edge. */
const RIBBON_RISE = 22;
const RIBBON_HEIGHT = 56;

/** A red ribbon with a text, along the upper edge of what holds it. */
export function ribbon(width: number, title: TextOptions, size = 26): WidgetRecord {
  return group(pin("top", width, RIBBON_HEIGHT), [
    frame(whole, "textures_ui:frames/fr_ribbon"),
    line(at(34, 1, width - 68, 42), heading(size), { align: "centre", ...title }),
  ]);
}

interface DialogOptions {
  name?: string;
  width: number;
  height: number;
  title?: TextOptions & { width?: number; size?: number };
  /** Name of the button in the upper right corner. */
  close?: string;
  place?: Place;
  /** Comes and goes too often to darken the screen behind it at once: its "shade" is hidden. */
  isBrief?: boolean;
}

/** Covers the widest screen, also from a dialog that stands beside the middle. */
export const darkening = picture(on(0.5, 0.5, 3000, 2000), "textures:ui/frames/frame_darkening_50");

/** A panel in the middle of the screen, with its title on a ribbon. */
export function dialog(
  { name, width, height, title, close, place, isBrief }: DialogOptions,
  children: Children,
): WidgetRecord {
  const { width: titleWidth = Math.min(width - 150, 460), size, ...text } = title ?? {};
  const rise = title ? RIBBON_RISE : close ? 12 : 0;
  return group(
    place ?? pin("centre", width, height),
    [
      isBrief ? { ...darkening, name: "shade", hidden: true } : darkening,
      frame(at(0, rise, width, height - rise), "textures_ui:frames/fr_panel"),
      ...(title ? [ribbon(titleWidth, text, size)] : []),
      ...children,
      ...(close ? [signButton("close", close, at(width - 58, rise - 12, 58, 58))] : []),
    ],
    name ? { name } : {},
  );
}
