// Our own phone in a page, as "/?phone=android" and "/?phone=ios" play it. Each system has a storage of its own.
import { type KeyValueStorage, RememberedStorage } from "../../host/key_value_storage";
import { PageFiles } from "../../loading/page_files";
import type { Phone, PhoneSystem } from "../phone";
import { install } from "./install";
import { OwnPhone } from "./own_phone";
import { openPageFolder } from "./page_folder";
import { pageSheets } from "./page_sheets";

/** `holder` is the game's element, over which the sheets come up. */
export async function openPagePhone(system: PhoneSystem, holder: HTMLElement): Promise<Phone> {
  const language = navigator.language.startsWith("ru") ? "ru" : "en";
  const files = new PageFiles();
  const folder = await openPageFolder(`norvale-${system}`);
  // The name of a built program's file changes with its content: a new program is a new package.
  const edition = new URL(import.meta.url).pathname;
  const download = (url: string) =>
    new Promise<Uint8Array | undefined>((resolve) => files.fetch(url, resolve));
  const manifest = await install(folder, edition, download);
  return new OwnPhone({
    system,
    language,
    storage: new RememberedStorage(() => withPrefix(`${system}/`, window.localStorage)),
    folder,
    packaged: { files, manifest },
    network: files,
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
