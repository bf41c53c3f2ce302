// The game's standard buttons. Screens state text, size and place; layout files call the same operations.

import type { TextButtonKeys } from "#engine/reflect/layout_file";
import { loadLayout } from "#engine/reflect/load_layout";
import { reflect } from "#engine/reflect/reflect";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import type { TextStyle, TextValue } from "#engine/ui/text_style";
import type { Length } from "#engine/units";
import type { Color } from "#platform/geometry";

/** Keys as in layout files; null leaves a property as it is. */
export type ButtonParameters = {
  [Key in keyof Omit<TextButtonKeys, "text" | "children">]?: TextButtonKeys[Key] | null;
} & { text?: TextValue };

const BLACK: Color = { r: 0, g: 0, b: 0, a: 255 };
const PALE: Color = { r: 210, g: 210, b: 210, a: 255 };

/** Pictures of the normal and the pressed state; a disabled button is the normal one, darker. */
const STYLES = {
  neutral: { normal: "btn_normal_grey", pressed: "btn_normal_hl", color: BLACK },
  positive: { normal: "btn_normal_yellow", pressed: "btn_normal_hl", color: BLACK },
  premium: { normal: "btn_normal_pink", pressed: "btn_normal_hl", color: BLACK },
  shop: { normal: "btn_normal_green", pressed: "btn_normal_hl", color: BLACK },
  locked: { normal: "btn_lock", pressed: "btn_lock", color: PALE },
} as const;
export type ButtonStyle = keyof typeof STYLES;

export type CostButtonParameters = ButtonParameters & {
  style?: ButtonStyle;
  cost?: string | number;
  icon?: string;
};

/** A caption, a price and the currency's icon. */
export interface CostButton extends TextButton {
  setCost(cost: string | number): void;
  setIcon(bitmapId: string): void;
  setStyle(style: ButtonStyle): void;
}

export class ButtonsFactory {
  defaultButton(): TextButton {
    const button = new TextButton();
    button.setSize({ width: "0.15vw", height: "0.0727vh" });
    button.setFrame(false);
    button.setHorizontalSizePolicy(SizePolicy.Minimum);
    button.setVerticalSizePolicy(SizePolicy.Fixed);
    button.setTextStyle(textStyle(BLACK));
    button.setStates(statesOf("positive"));
    return button;
  }

  neutralButton(parameters?: ButtonParameters): TextButton {
    return this.styledButton("neutral", parameters);
  }

  positiveButton(parameters?: ButtonParameters): TextButton {
    return this.styledButton("positive", parameters);
  }

  premiumButton(parameters?: ButtonParameters): TextButton {
    return this.styledButton("premium", parameters);
  }

  shopButton(parameters?: ButtonParameters): TextButton {
    return this.styledButton("shop", parameters);
  }

  userButton(parameters?: ButtonParameters): TextButton {
    return this.styledButton("positive", parameters);
  }

  buttonWithCost(parameters: CostButtonParameters = {}): CostButton {
    const root = loadLayout("ui:shared/btn_text_icon_text.json", TextButton);
    const caption = root.requireChild("text1", Label);
    const price = root.requireChild("text2", Label);
    const icon = root.requireChild("icon", Image);
    const setTextStyle = (style: TextStyle) => {
      // One record for each label: it is converted in place.
      for (const label of [caption, price]) label.setTextStyle({ ...style });
    };
    const button: CostButton = Object.assign(root, {
      setTextStyle,
      setFontSize: (size: number) => {
        for (const label of [caption, price]) label.setFontSize(size);
      },
      setText: (text: TextValue) => caption.setText(text),
      setCost: (cost: string | number) => price.setText(String(cost)),
      setIcon: (bitmapId: string) => icon.setBitmap(bitmapId),
      setStyle: (style: ButtonStyle) => {
        if (!Object.hasOwn(STYLES, style)) return;
        root.setStates(statesOf(style));
        setTextStyle(textStyle(STYLES[style].color));
      },
    });
    const { style, cost, icon: iconId, text = "", ...rest } = parameters;
    setTextStyle(textStyle(BLACK));
    // Before the rest: a text style or size that is given wins over the style's own.
    if (style) button.setStyle(style);
    if (cost) button.setCost(cost);
    if (iconId) button.setIcon(iconId);
    // The labels have the room that they need.
    if (rest.text_width_fixed) rest.text_width_fixed = rest.text_width = null;
    fill(button, { ...rest, text });
    return button;
  }

  /** Looks disabled and shows a lock. `ico_width` is the lock's. */
  lockedButton({
    ico_width,
    ...parameters
  }: ButtonParameters & { ico_width?: Length }): TextButton {
    const root = loadLayout("ui:shared/locked_btn.json", TextButton);
    const label = root.requireChild("text", Label);
    root.setStates(statesOf("locked"));
    if (ico_width) root.requireChild("icon", Image).setWidth(ico_width);
    const button = Object.assign(root, {
      setTextStyle: (style: TextStyle) => label.setTextStyle(style),
      setFontSize: (size: number) => label.setFontSize(size),
      setText: (text: TextValue) => label.setText(text),
    });
    fill(button, parameters);
    return button;
  }

  private styledButton(style: ButtonStyle, parameters?: ButtonParameters): TextButton {
    const button = this.defaultButton();
    button.setStates(statesOf(style));
    if (parameters) fill(button, parameters);
    return button;
  }
}

/** A grey button that is left as a dialog's only answer becomes its main one. */
export function makeMainButton(button: TextButton): void {
  button.setStates(statesOf("positive"));
}

/** In the order of the layout files' properties: a size comes before the policies that overrule it. */
function fill(button: TextButton, parameters: object): void {
  const values = new Map(Object.entries(parameters));
  reflect.GetClass("engine.ui.TextButton")?.setProperties(button, (key) => values.get(key));
}

function statesOf(style: ButtonStyle) {
  const { normal, pressed } = STYLES[style];
  return {
    normal: `textures_ui:${normal}`,
    pressed: `textures_ui:${pressed}`,
    disabled: `textures_ui:${normal}`,
  };
}

function textStyle(color: Color): TextStyle {
  const font_id = "fonts:OpenSans-ExtraBoldItalic.ttf";
  return { font_id, font_size: 20, text_color: { ...color } };
}
