// All texts of the game by language and key.
import * as uiEn from "./en/ui";
import * as uiRu from "./ru/ui";

export type StringTable = Readonly<Record<string, string>>;

/** Of a key that stands in two tables the later table's text wins. */
export const strings: Readonly<Record<"en" | "ru", StringTable>> = {
  en: { ...uiEn.ui, ...uiEn.shop, ...uiEn.tutorial },
  ru: { ...uiRu.ui, ...uiRu.shop, ...uiRu.tutorial },
};
