// The phone's writable folder in the browser's database.
import { Folder, type KeepChanges } from "./folder";

const FILES = "files";

/** Where the browser allows no database, the folder lasts as long as the page. */
export async function openPageFolder(name: string): Promise<Folder> {
  try {
    const opening = indexedDB.open(name);
    opening.onupgradeneeded = () => opening.result.createObjectStore(FILES);
    const database = await resultOf(opening);
    const store = database.transaction(FILES).objectStore(FILES);
    const [paths, contents] = await Promise.all([
      resultOf(store.getAllKeys()),
      resultOf(store.getAll()),
    ]);
    const files = new Map(paths.map((path, index) => [String(path), contents[index]]));
    return new Folder(files, keepIn(database));
  } catch {
    return new Folder();
  }
}

function keepIn(database: IDBDatabase): KeepChanges {
  return (changes, done) => {
    let transaction: IDBTransaction;
    try {
      transaction = database.transaction(FILES, "readwrite");
    } catch {
      // The browser has closed the database, as it does when a site's data are cleared.
      done(false);
      return;
    }
    transaction.oncomplete = () => done(true);
    transaction.onabort = () => done(false);
    const store = transaction.objectStore(FILES);
    for (const [path, bytes] of changes) {
      if (bytes) store.put(bytes, path);
      else store.delete(path);
    }
  };
}

function resultOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
