// Where the files of hot updates lie, and how the next start learns of them.
import type { Phone } from "#platform/phone/phone";
import { isInnerPath } from "#platform/phone/project_manifest";
import { platform } from "#platform/platform";

const SEARCH_PATHS = "Scene3SearchPaths";

export function updateFolder(phone: Phone): string {
  return `${phone.writablePath}norvale/`;
}

export function storeSearchPaths(paths: readonly string[]): void {
  platform.storage.setItem(SEARCH_PATHS, JSON.stringify(paths));
}

/** Before the first file is read. What is stored may be anything: only paths within the update folder count. */
export function restoreSearchPaths(phone: Phone): void {
  const folder = updateFolder(phone);
  const isWithin = (path: unknown): path is string =>
    typeof path === "string" && path.startsWith(folder) && isInnerPath(path.slice(1, -1));
  phone.setSearchPaths(storedList().filter(isWithin));
}

function storedList(): unknown[] {
  try {
    const list: unknown = JSON.parse(platform.storage.getItem(SEARCH_PATHS) ?? "[]");
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
