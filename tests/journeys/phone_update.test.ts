/*
 * Starts a phone's game again and again while the pack on its server changes, and checks which
 * files it downloads, keeps and shows. A test first starts with the package, then publishes
 * changed files with a fitting manifest, and reloads, since an update takes effect at a start. The
 * phone object is the shared state: what the server offers, the list of downloads, and the folder
 * where updates are stored. The files come from the build folder, so the pack has to be built
 * before these tests run.
 */
import { readFileSync } from "node:fs";
import { expect, test, vi } from "vitest";
import { engine } from "#engine/globals";
import { Assets } from "#engine/resources/assets";
import { AutoreleasePool } from "#engine/resources/autorelease_pool";
import { LoaderScene } from "#game/scenes/login/loader/loader_scene";
import { BUNDLES } from "#pack/bundles";
import { packArchive } from "#platform/loading/archive";
import { PROJECT_MANIFEST } from "#platform/phone/project_manifest";
import { publish } from "../play/newer_pack";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const WELCOME = "res/ui/menu/login/sign_in.json";
const STORED = `/data/norvale/${WELCOME}`;
const packed = (path: string) => readFileSync(`build/${path}`);
/** The welcome screen with another text on a button. */
const NEW_WELCOME = String(packed(WELCOME)).replace("sign_in_vk", "loading_error");
/** The bundle's manifest with one more file. */
function withAsset(manifest: string, name: string): string {
  // A file is found by an id such as "ui:added.json" only if its bundle lists it, so a new file
  // needs a changed manifest of the bundle beside it.
  const bundle = JSON.parse(String(packed(manifest)));
  return JSON.stringify({ ...bundle, assets: [...bundle.assets, name] });
}
/**
 * Tells the new welcome screen by its exchanged button text. The loader shows the same words when
 * it fails, so the tests also look at the buttons where the two could be mixed up.
 */
const showsUpdate = (visitor: Visitor) => visitor.texts().includes("Loading error");
const start = () => play(undefined, { phone: "android" });

test("a changed pack is downloaded once, shown at once, and still there without the server's manifest", async () => {
  const visitor = await start();
  const { phone } = visitor;
  const absent = BUNDLES.filter(({ manifest }) => !engine.assets.isBundleLoaded(manifest));
  // That one only the server reads.
  expect(absent.map(({ id }) => id)).toEqual(["offers"]);
  const logoWidth = Assets.loadTexture("textures_ui:img_logo").width;
  const logo = engine.assets.getPictureUrl("textures_ui:img_logo")!;
  // Covers a changed layout, a changed picture, a changed bundle and a new file. The logo gets the
  // content of another picture under its old path, so its width tells which one was loaded.
  const changed = {
    [WELCOME]: NEW_WELCOME,
    [logo]: packed(engine.assets.getPictureUrl("textures_ui:icons/ico_loader2")!),
    "res/ui.json": withAsset("res/ui.json", "added.json"),
    "res/ui/added.json": "[7]",
  };
  publish(phone, changed);
  // The first round downloads, the second must find all of it stored, and the third has no
  // manifest from the server and must live on what is stored.
  for (const isOnline of [true, true, false]) {
    if (!isOnline) phone.published.set(PROJECT_MANIFEST, undefined);
    await visitor.reload();
    expect([showsUpdate(visitor), Assets.load("ui:added.json")]).toEqual([true, [7]]);
    expect(Assets.loadTexture("textures_ui:img_logo").width).not.toBe(logoWidth);
  }
  const downloads = phone.downloads.filter((url) => url !== PROJECT_MANIFEST);
  // Sorted lists of equal length leave no room for repeats, so each changed file was downloaded
  // exactly once over all three starts.
  expect(downloads.sort()).toEqual(Object.keys(changed).sort());
});

test("a wrong file is tried five times, nothing of its update counts, and the player may try again", async () => {
  const visitor = await start();
  const { phone } = visitor;
  visitor.expectError(/^Assets: /);
  publish(phone, { [WELCOME]: NEW_WELCOME, "res/ui/added.json": "[7]" });
  // Has to follow publish, whose manifest describes "[7]". The wrong content is just as long, so
  // the size alone cannot give it away.
  phone.published.set("res/ui/added.json", Buffer.from("[8]"));
  await visitor.reload();
  expect(LoaderScene.loaderScene?._label.text).toBe("Loading error");
  const tries = (path: string) => phone.downloads.filter((url) => url === path).length;
  // The good file is not fetched again while the wrong one is retried.
  expect([tries(WELCOME), tries("res/ui/added.json")]).toEqual([1, 5]);
  // The welcome file arrived whole, yet it is not kept either: an update counts as a whole or not
  // at all.
  expect(phone.folder.list("/data/")).toEqual([]);
  await visitor.check();
  phone.published.set("res/ui/added.json", Buffer.from("[7]"));
  await visitor.tap("btn_retry");
  await visitor.sees("btn_guest");
  expect([showsUpdate(visitor), visitor.tab.storage.getItem("assets.status")]).toEqual([
    true,
    null,
  ]);
});

test("a phone without room for an update goes on with the one before, until there is room", async () => {
  const visitor = await start();
  const { phone } = visitor;
  publish(phone, { [WELCOME]: NEW_WELCOME });
  // Stores a first update while there is room. This is the state that the failed one must leave
  // untouched.
  await visitor.reload();
  const newer = {
    "res/ui.json": withAsset("res/ui.json", "added.json"),
    "res/ui/added.json": "[7]",
  };
  publish(phone, { [WELCOME]: NEW_WELCOME, ...newer }, (manifest) => {
    manifest.version += 1;
  });
  // Every write reports failure, as on a full disk, and stores nothing.
  const write = vi.spyOn(phone.folder, "write").mockImplementation((_, done) => done?.(false));
  // Two starts, because the first failure must not spoil what the second one finds. The true says
  // that the earlier update is still in use, not the package.
  for (let starts = 0; starts < 2; starts++) {
    await visitor.reload();
    expect([showsUpdate(visitor), visitor.shows("btn_retry")]).toEqual([true, false]);
  }
  write.mockRestore();
  await visitor.reload();
  expect([showsUpdate(visitor), Assets.load("ui:added.json")]).toEqual([true, [7]]);
});

test.each([
  { names: ["a.txt", "b.txt"], isSound: true },
  { names: ["a.txt", "b.txt", "../../../package/first"], isSound: false },
  { names: ["a.txt", "c.txt"], isSound: false },
])("an archive of $names is believed: $isSound", async ({ names, isSound }) => {
  const visitor = await start();
  const { phone } = visitor;
  visitor.expectError(/^Assets: failed to decompress/);
  const bytes = new Uint8Array(500);
  const archive = packArchive(names.map((name) => ({ name, bytes })));
  const changed = { "res/ui.bin": archive, "res/ui/a.txt": bytes, "res/ui/b.txt": bytes };
  // Marks the last two files of the manifest as parts of the archive. That is why the text files
  // stand after the archive in the changes above.
  publish(phone, changed, ({ files }) => {
    for (const file of files.slice(-2)) file.archive = "res/ui.bin";
  });
  await visitor.reload();
  // The archive is the last thing downloaded, so its two files were not fetched one by one after
  // it, even when it is refused.
  expect(phone.downloads.at(-1)).toBe("res/ui.bin");
  expect([visitor.shows("btn_guest"), visitor.shows("btn_retry")]).toEqual([isSound, !isSound]);
  // One name that climbs out of the folder is enough to refuse the whole archive, and so is c.txt
  // where b.txt is due. Nothing of a refused one stays, not even the a.txt that was right.
  expect(phone.folder.list("/data/")).toHaveLength(isSound ? 3 : 0);
});

test("without a usable manifest, its own or the server's, the game goes on with its package", async () => {
  const visitor = await play(undefined, {
    phone: "ios",
    // Must happen before the first start, so that the game has no stored update and gets no
    // manifest from the server either.
    before: ({ phone }) => void phone.published.set(PROJECT_MANIFEST, undefined),
  });
  visitor.expectError(/failed to load local manifest/);
  await visitor.sees("btn_guest");
  visitor.phone.published.clear();
  await visitor.reload();
  // A single path that leads out of the pack makes the whole manifest unusable, so the harmless
  // new welcome screen beside it is not shown either.
  publish(visitor.phone, { [WELCOME]: NEW_WELCOME, "res/../../package/first": "{}" });
  await visitor.reload();
  expect([visitor.shows("btn_guest"), showsUpdate(visitor)]).toEqual([true, false]);
});

test.each<[string, (visitor: Visitor) => void]>([
  ["is damaged", ({ phone }) => phone.folder.write(new Map([[STORED, packed("res/ui.json")]]))],
  ["was interrupted", ({ tab }) => tab.storage.setItem("assets.status", "updating")],
  [
    "is older than the package",
    ({ phone }) => {
      // The package itself changes here, as when the app is installed anew over a stored update.
      phone.edition = "second";
      publish(phone, { [WELCOME]: NEW_WELCOME }, (manifest) => {
        manifest.version += 1;
      });
    },
  ],
])("a stored update that %s is dropped", async (_, befall) => {
  const visitor = await start();
  publish(visitor.phone, { [WELCOME]: NEW_WELCOME });
  await visitor.reload();
  visitor.phone.published.clear();
  // Comes between two starts: the update was sound when it was stored, and only the next start can
  // notice what has become of it.
  befall(visitor);
  await visitor.reload();
  expect([visitor.shows("btn_guest"), showsUpdate(visitor)]).toEqual([true, false]);
  expect(visitor.phone.folder.list("/data/")).toEqual([]);
});

test.each<[string, Record<string, string>]>([
  ["names a file that is nowhere", { "res/ui.json": withAsset("res/ui.json", "nowhere.json") }],
  ["breaks the first screen", { [WELCOME]: "{}" }],
  ["breaks the loader's own layout", { "res/ui/menu/login/loader_retry.json": "{}" }],
])("an update that %s stops no start, and a better one is fetched", async (_, broken) => {
  const visitor = await start();
  visitor.expectError(/nowhere\.json|The first screen has to wait/);
  publish(visitor.phone, broken);
  // The second start meets the same broken update again and must still reach the buttons, not only
  // the start that first fetched it.
  for (let starts = 0; starts < 2; starts++) {
    await visitor.reload();
    await visitor.sees("btn_guest");
  }
  // The raised version sets this update apart from the broken one, so the game has a reason to
  // fetch it.
  publish(visitor.phone, { [WELCOME]: NEW_WELCOME }, (manifest) => {
    manifest.version += 1;
  });
  await visitor.reload();
  expect(showsUpdate(visitor)).toBe(true);
});

test("the loader finishes once for each order, and an empty list is all there", async () => {
  const visitor = await start();
  const ends: string[] = [];
  // The callback reads the loader, which is assigned only when preload returns. Even with nothing
  // to load, the end therefore has to come later and not within the call.
  const loader = LoaderScene.preload([], () => ends.push(loader._label.text));
  LoaderScene.preload(WELCOME, () => ends.push("second"));
  await visitor.wait(2);
  expect(ends).toEqual(["Updating campaign...100%", "second"]);
});

test("a resource lives until the last pool that loaded it is drained, and can be read again at once", async () => {
  await start();
  const id = "ui:menu/login/dialog.json";
  const resource = () => engine.application.resources.get(engine.assets.getUrl(id)!);
  // Two pools load the same id, so the resource has two holders at once. Releasing the first must
  // not take it from the second.
  const pools = [0, 1].map(() => {
    const pool = new AutoreleasePool();
    Assets.load(id);
    return pool;
  });
  // The object is kept, because once the last pool is drained a new lookup need not find the same
  // one.
  const first = resource();
  pools[0]?.release();
  expect(first.getData()).toBeDefined();
  pools[1]?.release();
  expect(first.getData()).toBeUndefined();
  expect(Assets.load(id)).toBeDefined();
});
