// What only a page can show of our phone: its box, and a folder that outlasts the page.
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test, vi } from "vitest";
import { seededRandom } from "#game_core/random";
import { writeProjectManifest } from "#pack/project_manifest";
import { createServer } from "#server/create_server";
import { newPlayer } from "#server/player/new_player";
import { Turn } from "#server/player/turn";
import { readSettings } from "#server/settings";
import { Store } from "#server/store/store";
import { DataFiles } from "#server/world/data_files";
import { World } from "#server/world/world";
import { prepareAccount } from "../play/server/prepare_account";
import { openBrowser, serveProject, watchErrors } from "./browser";

/** Under software drawing on a busy machine. */
const PATIENTLY = { timeout: 90_000, interval: 300 };
/**
 * Used twice: joined to the pack's folder it is the file to change, and with a slash before it the
 * path that the page asks for.
 */
const WELCOME = "res/ui/menu/login/sign_in.json";
/**
 * Given to the store with the player and put into the page's storage before its first script, so
 * both sides speak of the same player.
 */
const CLIENT_ID = "on-a-phone";

/** With a pack of its own, which may be changed, and a player who is out of energy. */
async function openServer() {
  // A copy, because the test rewrites a layout and the manifest; build/res itself stays as it was
  // built.
  const packFolder = mkdtempSync(join(tmpdir(), "norvale-pack-"));
  onTestFinished(() => rmSync(packFolder, { recursive: true }));
  cpSync("build/res", join(packFolder, "res"), { recursive: true });
  const dataFiles = DataFiles.ofPack("build");
  const [store, world, random] = [new Store(), new World(dataFiles), seededRandom(1)];
  const server = createServer({ packFolder, dataFiles, store, world, random, log: () => {} });
  onTestFinished(() => server.close());
  // The player is added first because a Turn needs his id. What changes after that, the prepared
  // account and the energy, is written by the save at the end.
  const id = store.transaction(() => {
    const player = newPlayer("Player", "", store.nextId("hero"));
    const id = store.players.add(player, Date.now(), CLIENT_ID);
    const surroundings = { store, world, settings: readSettings({}), random, now: Date.now };
    prepareAccount(new Turn(surroundings, id, player, Date.now()), { act: 2 });
    player.energy.pve.value = 1;
    store.players.save(id, player);
    return id;
  });
  // Port 0 lets the system choose a free one, so the address is known only from the answer.
  const address = await server.listen({ host: "127.0.0.1", port: 0 });
  // Reads the store anew at each call, so the test can poll it for what the server has saved.
  return { packFolder, address, player: () => store.players.get(id)!.state };
}

/**
 * The call is pasted in as source text, so callers must quote their own strings. The page awaits
 * the import, and only plain values can come back.
 */
const askEyes = (page: Page, call: string) =>
  page.evaluate(`import("/tests/browser/page_eyes.ts").then((eyes) => eyes.${call})`);

/** Where it stands, once it can be tapped and has come to rest. */
async function placeOf(page: Page, target: string): Promise<[number, number]> {
  // Two looks in a row must agree, so the first can never be enough. They are compared as text,
  // such as "120,80", because each look brings a new array.
  let last: unknown;
  const rests = async () => {
    const before = last;
    last = await askEyes(page, `placeOf("${target}")`);
    return last !== undefined && String(last) === String(before);
  };
  // A timeout alone would not say what was on show; this fails with the texts that were.
  await vi.waitUntil(rests, PATIENTLY).catch(async () => {
    expect.fail(`"${target}" cannot be tapped among: ${await askEyes(page, "shownTexts()")}`);
  });
  return last as [number, number];
}

test("a phone goes from its first start through an update, a login, a purchase and a video", async () => {
  const { packFolder, address, player } = await openServer();
  const [browser, project] = await Promise.all([openBrowser(), serveProject(address)]);
  onTestFinished(() => browser.close().then(() => project.close()));
  // So low that the sheets come up under the finger.
  const page = await browser.newPage({ viewport: { width: 844, height: 390 }, hasTouch: true });
  const errors = watchErrors(page);
  // Grows over all reloads of the page, so the counts below are for the whole test.
  const asked: string[] = [];
  page.on("request", (request) => asked.push(new URL(request.url()).pathname));
  const tap = async (target: string) => page.touchscreen.tap(...(await placeOf(page, target)));
  // These buttons are elements of the page and found by selector, unlike the game's own, which
  // need a place to tap.
  const agree = (kind: string) => page.tap(`[data-kind=${kind}] button[value=agree]`);
  await page.addInitScript(`
    localStorage.setItem("android/client_id", "${CLIENT_ID}");
    localStorage.setItem("android/rate_us.shown", "1");`);

  // The init script above runs again at each reload, so all three starts have the same client id.
  await page.goto(`${project.address}?phone=android`);
  await placeOf(page, "sign_in_vk");
  const welcome = join(packFolder, WELCOME);
  // The widget gets a new name, so "updated" can be found only if the changed file has arrived.
  // The manifest is written afterwards, to take in the change.
  writeFileSync(welcome, readFileSync(welcome, "utf8").replace("sign_in_vk", "updated"));
  writeProjectManifest(packFolder);
  for (let start = 0; start < 2; start++) {
    await page.reload();
    await placeOf(page, "updated");
  }
  // One request over three starts: the second reload shows the changed layout without asking for
  // it again.
  expect(asked.filter((path) => path === `/${WELCOME}`)).toHaveLength(1);

  await tap("btn_fb");
  await agree("sign_in");
  // Taken before the purchase, as the amount that must be exceeded.
  const { hard } = player();
  await placeOf(page, "btn_continue");
  await askEyes(page, "showShop()");
  for (const target of ["hard_pack1_name", "btn_buy"]) await tap(target);
  await agree("pay");
  await vi.waitUntil(() => player().hard > hard, PATIENTLY);

  // showMapAt takes "arc01" from before the first underscore, and the whole uid then serves
  // placeOf as the name of the point to tap.
  await askEyes(page, 'showMapAt("arc01_step009_point001")');
  // With an energy of 1 the way into the fight leads through the video; the mission's start is
  // waited for only after agreeing to it.
  for (const target of ["arc01_step009_point001", "btn_fight", "btn_video"]) await tap(target);
  await agree("video");
  await vi.waitUntil(() => asked.includes("/game/campaign/startMission"), PATIENTLY);
  expect(asked).toContain("/game/dev/videos/reward");
  expect(await page.evaluate('localStorage.getItem("login.type")')).toBeNull();
  expect(errors).toEqual([]);
}, 400_000);
