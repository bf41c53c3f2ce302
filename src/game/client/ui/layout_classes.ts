// The client's classes that layout files may name.
import { field } from "#engine/reflect/class";
import { reflect } from "#engine/reflect/reflect";
import { ContextAwareString } from "../../core/l10n/context_aware_string";
import { LocalizedString } from "../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { RawString } from "../../core/l10n/raw_string";
import { ButtonsFactory } from "./buttons/buttons_factory";
import { WidgetsFactory } from "./widgets_factory";

/** Called by the start code before the first layout is read; calling it again changes nothing. */
export function registerClientClasses(): void {
  // This one name stands for the whole set: it is registered first, so finding it means that an
  // earlier call has been here. Classes added below need no check of their own, but if this one
  // were no longer registered here, a second call would add them all again.
  if (reflect.GetClass("game.core.l10n.LocalizedString")) return;
  reflect.AddClass("game.core.l10n.LocalizedString", LocalizedString, {
    properties: { key: field("key") },
  });
  reflect.AddClass("game.core.l10n.RawString", RawString, { properties: { text: field("text") } });
  reflect.AddClass("game.core.l10n.ContextAwareString", ContextAwareString, {
    properties: { text: field("text") },
  });
  // Needs `parameters` beside its key, as with `locked_item_upgrade`, whose text is given
  // `acc_lvl`.
  reflect.AddClass("game.core.l10n.LocalizedVariableString", LocalizedVariableString, {
    properties: {
      key: field("key"),
      parameters: field("parameters"),
    },
  });
  // The two factories are registered without properties, unlike the strings above.
  reflect.AddClass("game.client.ui.widgets.ButtonsFactory", ButtonsFactory);
  reflect.AddClass("game.client.ui.widgets.WidgetsFactory", WidgetsFactory);
}
