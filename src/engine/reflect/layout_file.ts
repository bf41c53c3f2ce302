// The vocabulary of layout and animation-controller files, for those who write them in TypeScript:
//
//   export const layout: LayoutFile = {
//     __class: "engine.ui.Widget",
//     name: "root",
//     size: { width: "1vw", height: "1vh" },
//     children: [{ __class: "engine.ui.Label", name: "title", text: localized("hub_title"), ... }],
//   };
//
// Keys are applied in the order in which they stand here, base classes first, whatever their order in
// the file: so children join before the size and the layout are set. A key left out keeps the value that
// the class gives it. engine_classes.ts holds what each key does.
import type { Color, Point } from "#platform/geometry";
import type { HorizontalAlignment, VerticalAlignment } from "../ui/alignment";
import type { ImageStyle, ImageStyleName } from "../ui/image_style";
import type { ScrollMode } from "../ui/scroll_widget";
import type { SizePolicy } from "../ui/size_policy";
import type { TextStyle } from "../ui/text_style";
import type { Margins } from "../ui/widget_geometry";
import type { Anchor, SizeConstraints } from "../ui/widget_sizing";
import type { Length, PointValue, SizeValue } from "../units";

/** Bundle, colon, path in the bundle: "textures_ui:btn_normal_yellow". Pictures may leave out the ending. */
export type AssetId = `${string}:${string}`;

/** What a layout file holds: the root of a widget tree. */
export type LayoutFile = WidgetNode;

/** Anything that may stand in "children". */
export type WidgetNode =
  | WidgetRecord
  | ButtonRecord
  | TextButtonRecord
  | ImageButtonRecord
  | ImageRecord
  | FrameRecord
  | LabelRecord
  | ProgressBarRecord
  | ScrollBarRecord
  | ScrollWidgetRecord
  | GestureRecognizerRecord
  | ButtonsFactoryRecord
  | WidgetsFactoryRecord;

// ───────── keys, by class ─────────

export interface WidgetKeys {
  /** By which the screen finds the widget; unique within a file, or the lookups disagree. */
  name?: string;
  /** Not drawn, not touched, no room in box layouts. */
  hidden?: boolean;
  /** false: takes no touches, nor does anything in it. */
  enabled?: boolean;
  margins?: Margins<Length>;
  /** In drawing order: the last stands on top. */
  children?: readonly WidgetNode[];
  /** Top left corner in the parent; overruled by an anchor or the parent's layout. */
  origin?: PointValue;
  /** Without it a widget is as large as the screen, unless its policy says otherwise. */
  size?: SizeValue;
  /** Fractions of the parent's size, for size policy 5. */
  sizeFromParent?: { width: number; height: number };
  /** Puts the point `self` of the widget on the point `parent` of its parent; fractions from the top left. */
  anchor?: Anchor;
  /** Degrees clockwise; rotationY sets the same. */
  rotationX?: number;
  rotationY?: number;
  /** Drawing-only shift in px. */
  translate?: Point;
  scale?: number | Point;
  scaleX?: number;
  scaleY?: number;
  layout?: LayoutRecord;
  /** Both are needed; only box layouts heed `max`. */
  size_constraints?: SizeConstraints<SizeValue>;
  /** 1 minimum (default), 2 maximum, 3 fixed, 4 expanding, 5 from parent: see SizePolicy. */
  vsize_policy?: SizePolicy;
  hsize_policy?: SizePolicy;
}

export interface ButtonKeys extends WidgetKeys {
  /** Any value the screen wants to find on the button. */
  tag?: string | number | boolean;
  /** Stays pressed after a click. */
  trigger?: boolean;
  /** Allowed, and without effect. */
  group?: string;
}

/** A state without a picture draws nothing. */
export interface ButtonStates {
  normal?: AssetId;
  pressed?: AssetId;
  disabled?: AssetId;
}

export interface TextButtonKeys extends ButtonKeys {
  text_style?: TextStyle;
  /** In 1/750 of the screen's height, like the size in the style. */
  font_size?: number;
  text?: TextNode;
  states?: ButtonStates;
  /** true (default): the pictures are drawn as frames; false: as stretchable bars. */
  frame?: boolean;
  /** The font shrinks until the text fits `text_width`. */
  text_width_fixed?: boolean;
  text_width?: Length;
}

export interface ImageButtonKeys extends ButtonKeys {
  style?: ImageStyle | ImageStyleName;
  states?: ButtonStates;
}

export interface ImageKeys extends WidgetKeys {
  /** "center" (default) draws the picture at its own size, "fit" and "fill" draw it as large as the widget. */
  style?: ImageStyle | ImageStyleName;
  bitmap?: AssetId;
  /** Tint of the style "center". */
  color?: Color;
}

export interface FrameKeys extends WidgetKeys {
  /** Its corners keep their size, the middle is stretched. */
  bitmap?: AssetId;
}

export interface LabelKeys extends WidgetKeys {
  /** Without a style a label draws nothing. */
  text_style?: TextStyle;
  /** In 1/750 of the screen's height, like the size in the style. */
  font_size?: number;
  /** 0 to 255. */
  opacity?: number;
  /** 0 left (default), 1 centre, 2 right. */
  h_align?: HorizontalAlignment;
  /** 0 top (default), 1 centre, 2 bottom. */
  v_align?: VerticalAlignment;
  text?: TextNode;
  /** The height follows the text broken at the label's width. */
  word_wrap?: boolean;
  /** One line, cut with "..."; such a label has no minimum size of its own. */
  overflow_hidden?: boolean;
  /** The font shrinks until the text fits `text_width`. */
  text_width_fixed?: boolean;
  text_width?: Length;
}

export interface ProgressBarKeys extends WidgetKeys {
  background_bitmap?: AssetId;
  bar_bitmap?: AssetId;
  additional_bar_bitmap?: AssetId;
  /** 0 to 1. */
  value?: number;
  additional_value?: number;
  /** The background stretches as a bar does; otherwise it is drawn as a frame. */
  background_nine_patch?: boolean;
}

export interface ScrollBarKeys extends WidgetKeys {
  background_bitmap?: AssetId;
  bar_bitmap?: AssetId;
  background_nine_patch?: boolean;
  /** Spelt so in every file. */
  vetical?: boolean;
}

export interface ScrollWidgetKeys extends WidgetKeys {
  /** 1 horizontal, 2 vertical, 3 both (default). */
  mode?: ScrollMode;
}

// ───────── records ─────────

export type WidgetRecord = { __class: "engine.ui.Widget" } & WidgetKeys;
/** Draws nothing: a touch area. */
export type ButtonRecord = { __class: "engine.ui.Button" } & ButtonKeys;
export type TextButtonRecord = { __class: "engine.ui.TextButton" } & TextButtonKeys;
export type ImageButtonRecord = { __class: "engine.ui.ImageButton" } & ImageButtonKeys;
export type ImageRecord = { __class: "engine.ui.Image" } & ImageKeys;
export type FrameRecord = { __class: "engine.ui.Frame" } & FrameKeys;
export type LabelRecord = { __class: "engine.ui.Label" } & LabelKeys;
/** With nothing but a background also the stretchable panel of headers, badges and separators. */
export type ProgressBarRecord = { __class: "engine.ui.ProgressBar" } & ProgressBarKeys;
export type ScrollBarRecord = { __class: "engine.ui.ScrollBar" } & ScrollBarKeys;
export type ScrollWidgetRecord = { __class: "engine.ui.ScrollWidget" } & ScrollWidgetKeys;
export type GestureRecognizerRecord = { __class: "engine.ui.GestureRecognizer" } & WidgetKeys;

export type LayoutRecord = HorizontalLayoutRecord | VerticalLayoutRecord;

/** A row: the widget's children from left to right. */
export interface HorizontalLayoutRecord {
  __class: "engine.ui.HorizontalLayout";
  /** Counts where the row is itself an item of another layout. */
  vsize_policy?: SizePolicy;
  item_spacing?: Length;
}

/** A column: the widget's children from the top down. */
export interface VerticalLayoutRecord {
  __class: "engine.ui.VerticalLayout";
  hsize_policy?: SizePolicy;
  item_spacing?: Length;
}

// ───────── texts ─────────

export type TextNode =
  | string
  | LocalizedStringRecord
  | RawStringRecord
  | ContextAwareStringRecord
  | LocalizedVariableStringRecord;

/** The text of a key in the player's language. */
export interface LocalizedStringRecord {
  __class: "game.core.l10n.LocalizedString";
  key: string;
}

/** The text itself, in every language. */
export interface RawStringRecord {
  __class: "game.core.l10n.RawString";
  text: string;
}

/** Free text in which "${key}" is replaced by that key's text. */
export interface ContextAwareStringRecord {
  __class: "game.core.l10n.ContextAwareString";
  text: string;
}

/** The text of a key in which "${name}" is replaced by the parameter of that name. */
export interface LocalizedVariableStringRecord {
  __class: "game.core.l10n.LocalizedVariableString";
  key: string;
  parameters?: Readonly<Record<string, string | number>>;
}

export function localized(key: string): LocalizedStringRecord {
  return { __class: "game.core.l10n.LocalizedString", key };
}

// ───────── factories of the client ─────────

type CostButtonKeys = ButtonKeys &
  Pick<TextButtonKeys, "text" | "text_style" | "font_size" | "text_width_fixed" | "text_width"> & {
    style?: "neutral" | "positive" | "premium" | "shop" | "locked";
    cost?: string | number;
    icon?: AssetId;
  };

type LockedButtonKeys = ButtonKeys &
  Pick<TextButtonKeys, "text" | "text_style" | "font_size"> & { ico_width?: Length };

/** The game's ready-made buttons; keys given here replace what the factory sets. */
export type ButtonsFactoryRecord = { __factory: "game.client.ui.widgets.ButtonsFactory" } & (
  | { __method: "defaultButton" }
  | ({
      __method: "neutralButton" | "positiveButton" | "premiumButton" | "shopButton" | "userButton";
    } & TextButtonKeys)
  | ({ __method: "buttonWithCost" } & CostButtonKeys)
  | ({ __method: "lockedButton" } & LockedButtonKeys)
);

/** Another layout file, with keys that replace those of its root. */
export type WidgetsFactoryRecord = {
  __factory: "game.client.ui.widgets.WidgetsFactory";
  __method: "createFromJson";
  path: AssetId;
} & Partial<
  Omit<
    TextButtonKeys & ImageKeys & LabelKeys & ProgressBarKeys & ScrollWidgetKeys,
    "style" | "bitmap"
  >
> &
  Pick<ImageKeys, "style" | "bitmap">;

// ───────── animation controllers ─────────

export interface AnimationControllerFile {
  __class: "engine.anim.AnimationController";
  states: readonly AnimationStateRecord[];
  /** State entered when a model takes the controller. */
  default: string;
}

export interface AnimationStateRecord {
  __class: "engine.anim.AnimationState";
  name: string;
  /** Name of the skeletal animation. */
  anim: string;
  loop?: boolean;
  /** State entered when the animation has ended; a looping one never ends. */
  exit?: string;
  track_index?: number;
  transitions?: readonly AnimationTransition[];
}

/** The first transition that holds is taken. A trigger "on_attack" leads to the state "attack". */
export type AnimationTransition =
  | { type: "trigger"; name: string; state: string }
  | { type: "lequal" | "gequal"; name: string; value: number; state: string }
  | { type: "equal"; name: string; value?: string | number | boolean; state: string };

/** A curve through nodes of rising x. */
export interface CSplineRecord {
  __class: "engine.math.CSpline";
  nodes: readonly Point[];
}
