// The client's classes that layout files may name.
import { reflect } from "#engine/reflect/reflect";
import { ContextAwareString } from "../../core/l10n/context_aware_string";
import { LocalizedString } from "../../core/l10n/localized_string";
import {
  LocalizedVariableString,
  type TextParameters,
} from "../../core/l10n/localized_variable_string";
import { RawString } from "../../core/l10n/raw_string";
import { ButtonsFactory } from "./buttons/buttons_factory";
import { WidgetsFactory } from "./widgets_factory";

const setKey = (text: { key: string }, key: string) => {
  text.key = key;
};
const setText = (text: { text: string }, value: string) => {
  text.text = value;
};

/** Called by the start code before the first layout is read; calling it again changes nothing. */
export function registerClientClasses(): void {
  if (reflect.GetClass("game.core.l10n.LocalizedString")) return;
  reflect.AddClass("game.core.l10n.LocalizedString", LocalizedString, {
    properties: { key: setKey },
  });
  reflect.AddClass("game.core.l10n.RawString", RawString, { properties: { text: setText } });
  reflect.AddClass("game.core.l10n.ContextAwareString", ContextAwareString, {
    properties: { text: setText },
  });
  reflect.AddClass("game.core.l10n.LocalizedVariableString", LocalizedVariableString, {
    properties: {
      key: setKey,
      parameters: (text, parameters: TextParameters) => {
        text.parameters = parameters;
      },
    },
  });
  reflect.AddClass("game.client.ui.widgets.ButtonsFactory", ButtonsFactory);
  reflect.AddClass("game.client.ui.widgets.WidgetsFactory", WidgetsFactory);
}
