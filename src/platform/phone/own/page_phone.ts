// Our own phone in a page, as "/?phone=android" and "/?phone=ios" play it. Each system has a storage of its own.
import { type KeyValueStorage, RememberedStorage } from "../../host/key_value_storage";
import { PageFiles } from "../../loading/page_files";
import type { Phone, PhoneSystem } from "../phone";
import { OwnPhone } from "./own_phone";
import { pageSheets } from "./page_sheets";

/** `holder` is the game's element, over which the sheets come up. */
export async function openPagePhone(system: PhoneSystem, holder: HTMLElement): Promise<Phone> {
  const language = navigator.language.startsWith("ru") ? "ru" : "en";
  return new OwnPhone({
    system,
    language,
    storage: new RememberedStorage(() => withPrefix(`${system}/`, window.localStorage)),
    network: new PageFiles(),
    sheets: pageSheets(holder, language),
  });
}

function withPrefix(prefix: string, storage: KeyValueStorage): KeyValueStorage {
  return {
    getItem: (key) => storage.getItem(prefix + key),
    setItem: (key, value) => storage.setItem(prefix + key, value),
    removeItem: (key) => storage.removeItem(prefix + key),
  };
}
