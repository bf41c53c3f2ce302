// The client's texts and buttons as layout files name them, for a page that runs without the client.

import { ObjectSerializer } from "../../engine/reflect/object_serializer";
import { reflect } from "../../engine/reflect/reflect";
import { Assets } from "../../engine/resources/assets";
import { Image } from "../../engine/ui/image";
import { Label } from "../../engine/ui/label";
import { TextButton } from "../../engine/ui/text_button";
import { Widget } from "../../engine/ui/widget";
import { ContextAwareString } from "../../game/core/l10n/context_aware_string";
import { LocalizedString } from "../../game/core/l10n/localized_string";
import {
  LocalizedVariableString,
  type TextParameters,
} from "../../game/core/l10n/localized_variable_string";
import { RawString } from "../../game/core/l10n/raw_string";

/**
 * Defaults for buttons made without a layout file; a key given by the layout replaces the one
 * here.
 */
const BUTTON = {
  __class: "engine.ui.TextButton",
  size: { width: "0.15vw", height: "0.0727vh" },
  frame: false,
  hsize_policy: 1,
  vsize_policy: 3,
};

/**
 * One value for red, green and blue: 0 gives black, 255 white, always opaque.
 */
const textStyle = (grey: number) => ({
  font_id: "fonts:OpenSans-ExtraBoldItalic.ttf",
  font_size: 20,
  text_color: { r: grey, g: grey, b: grey, a: 255 },
});

/**
 * Only the normal and disabled pictures depend on the colour; the pressed one is shared.
 */
const states = (colour: string) => ({
  normal: `textures_ui:btn_normal_${colour}`,
  pressed: "textures_ui:btn_normal_hl",
  disabled: `textures_ui:btn_normal_${colour}`,
});

/**
 * Colours by the `style` key of `buttonWithCost`; a style not listed here becomes yellow.
 */
const COLOURS: Readonly<Record<string, string>> = {
  neutral: "grey",
  positive: "yellow",
  premium: "pink",
  shop: "green",
};

type Keys = Readonly<Record<string, unknown>>;

/**
 * The caller's keys are spread last and win. The merge is shallow: a `text_style` of theirs
 * replaces the whole style, not single fields of it.
 */
const plain = (colour: string, keys: Keys) =>
  new ObjectSerializer().deserialize(
    { ...BUTTON, text_style: textStyle(0), states: states(colour), ...keys },
    TextButton,
  );

/**
 * The keys are laid over the root of the file's layout in a new object, so the loaded one keeps
 * its own top-level keys.
 */
const fromFile = (path: string, keys: Keys) =>
  new ObjectSerializer().deserialize({ ...(Assets.load(path) as Keys), ...keys }, Widget);

/**
 * Each method takes one bag of keys, picks out what it handles itself and passes the rest on to
 * the root widget.
 */
class Buttons {
  neutralButton = (keys: Keys) => plain("grey", keys);
  positiveButton = (keys: Keys) => plain("yellow", keys);
  premiumButton = (keys: Keys) => plain("pink", keys);
  shopButton = (keys: Keys) => plain("green", keys);

  /**
   * `text_style` is picked out only to keep it from the root widget; the labels get black text.
   * `states` stands after the other keys, so the pictures follow `style` even if the layout names
   * its own.
   */
  buttonWithCost({
    style = "positive",
    text,
    icon,
    cost = 12,
    font_size = 20,
    text_style,
    ...keys
  }: Keys) {
    const button = fromFile("ui:shared/btn_text_icon_text.json", {
      ...keys,
      states: states(COLOURS[String(style)] ?? "yellow"),
    });
    for (const [name, value] of [
      ["text1", text],
      ["text2", cost],
    ] as const) {
      const label = button.requireChild(name, Label);
      // The style brings a font size of 20 along, so the wanted size is set after it.
      label.setTextStyle(textStyle(0));
      label.setFontSize(Number(font_size));
      label.setText(String(value));
    }
    // Without an icon the child keeps what the layout file gave it.
    if (icon) button.requireChild("icon", Image).setBitmap(String(icon));
    return button;
  }

  lockedButton({ text, ...keys }: Keys) {
    const lock = "textures_ui:btn_lock";
    // One picture for all three states: pressing or disabling changes nothing to see, and the
    // layout's keys can't override it.
    const button = fromFile("ui:shared/locked_btn.json", {
      ...keys,
      states: { normal: lock, pressed: lock, disabled: lock },
    });
    button.requireChild("text", Label).setText(String(text));
    return button;
  }
}

class Widgets {
  /**
   * `path` chooses the file and is not handed on as a key of the widget.
   */
  createFromJson = ({ path, ...keys }: Keys) => fromFile(String(path), keys);
}

/**
 * Ties the class names used in layout files to classes, with a setter for each property. Raw and
 * context-aware strings take `text`, localized ones take `key`, and the variable string takes
 * `parameters` as well.
 */
export function registerClientClasses(): void {
  const text = {
    text: (target: { text: string }, value: string) => {
      target.text = value;
    },
  };
  const key = {
    key: (target: { key: string }, value: string) => {
      target.key = value;
    },
  };
  reflect.AddClass("game.core.l10n.RawString", RawString, { properties: text });
  reflect.AddClass("game.core.l10n.ContextAwareString", ContextAwareString, { properties: text });
  reflect.AddClass("game.core.l10n.LocalizedString", LocalizedString, { properties: key });
  reflect.AddClass("game.core.l10n.LocalizedVariableString", LocalizedVariableString, {
    properties: {
      ...key,
      parameters: (target: LocalizedVariableString, value: TextParameters) => {
        target.parameters = value;
      },
    },
  });
  // The factories are registered without properties: they offer methods only.
  reflect.AddClass("game.client.ui.widgets.ButtonsFactory", Buttons);
  reflect.AddClass("game.client.ui.widgets.WidgetsFactory", Widgets);
}
