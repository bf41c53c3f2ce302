import { strings } from "../../l10n/strings";
import { Platform } from "../platform/platform";

/** The key's text in the player's present language, if there is one. */
export function getString(key: string): string | undefined {
  const table = strings[Platform.getStoredLocale()];
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/** For texts that are shown: a missing one shows its key. */
export function textOf(key: string): string {
  return getString(key) ?? `l ${key}`;
}

/** Replaces each "${name}"; what is put in is not looked through again. */
export function fillPlaceholders(text: string, textFor: (name: string) => string): string {
  return text.replace(/\$\{([^}]+)\}/g, (_, name: string) => textFor(name));
}
