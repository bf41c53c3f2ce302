// The client on its server, from the first visit on, and whatever may happen to the connection between them. Each
// stage leaves a picture in build/screenshots/login/.
import type { Browser, Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, test } from "vitest";
import { TestPlayer } from "#server/testing/test_player";
import { openBrowser, watchErrors } from "./browser";
import { buildClient, GameServer, Visitor } from "./client";
import type { ClientProbe } from "./client_probe";

declare const probe: ClientProbe;

const FIRST_MISSION = "arc00_step001_point002";
const SECOND_MISSION = "arc00_step002_point001";
const SKIP_STORY = "skip_dialog_button";
/** What the browser and the client say of it on the console. */
const LOST_CONNECTION =
  /^Failed to load resource.*\/game(-login)?\/|^Server: (error invoking|status)|LoginWorkflow: login failed|^Session: timed out/;
const ELEVEN_MINUTES_MS = 660_000;
const FOUR_MINUTES_MS = 240_000;

let browser: Browser;
let server: GameServer;
let page: Page;
let visitor: Visitor;
let errors: string[];

beforeAll(async () => {
  server = new GameServer(await buildClient());
  await server.start();
  browser = await openBrowser();
});

afterAll(async () => {
  await browser?.close();
  await server?.remove();
});

async function visit(width: number, storage: Record<string, string> = {}): Promise<void> {
  page = await browser.newPage({ viewport: { width, height: 768 } });
  errors = watchErrors(page);
  visitor = new Visitor(page);
  await page.addInitScript((storage) => Object.assign(localStorage, storage), storage);
}

afterEach(() => page.close());

function expectNoOtherErrors(): void {
  expect(errors.filter((text) => !LOST_CONNECTION.test(text))).toEqual([]);
}

/** Keeps back what the client asks for there, until the returned function lets it through. */
async function holdBack(address: string): Promise<() => void> {
  let letThrough = () => {};
  const isOpen = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(address, (route) => isOpen.then(() => route.continue()));
  return letThrough;
}

/** The same player at the server's other door, who plays much faster. */
async function playElsewhere(clientId: string): Promise<TestPlayer> {
  const player = new TestPlayer(server.app);
  player.clientId = clientId;
  return player.logIn();
}

test("a guest lands in his first fight, is known when he comes back, and keeps what he wins", async () => {
  await visit(1366);
  await page.goto(server.address);
  await visitor.reads("Save your progress");
  await visitor.photograph("1_welcome");
  await visitor.clicks("btn_guest");
  await visitor.clicks(SKIP_STORY);
  await visitor.isOn("FightScene");
  await visitor.photograph("2_first_fight");
  const playerId = await visitor.playerId();

  await page.reload();
  await visitor.clicks(SKIP_STORY);
  await visitor.isOn("FightScene");
  expect(await visitor.playerId()).toBe(playerId);

  // The server is away when he wins.
  await visitor.clicks("btn_next");
  await server.stop();
  await page.evaluate(() => probe.winFight());
  await visitor.clicks(SKIP_STORY);
  await visitor.reads("Cannot reach game server");
  await server.start();
  await visitor.clicks("btn_close");
  await visitor.isOn("FightResultScene");

  await page.reload();
  await visitor.isOn("DashboardScene");
  await visitor.photograph("3_missions");
  expect(await visitor.playerId()).toBe(playerId);
  expectNoOtherErrors();
});

test("whatever happens to the connection, the player is told and goes on", async () => {
  const player = await new TestPlayer(server.app).logIn();
  await player.win(FIRST_MISSION);
  await visit(1024, { "login.type": "3", client_id: player.clientId });
  const rename = (name = "Bo") => page.evaluate((name) => probe.rename(name), name);
  const sessionId = () => page.evaluate(() => probe.sessionId());

  // The login does not get through at first.
  await page.route("**/game-login/auth", (route) => route.abort());
  await page.goto(server.address);
  await visitor.reads("Failed to connect to server");
  await visitor.photograph("4_no_login");
  await page.unroute("**/game-login/auth");
  await visitor.clicks("btn_retry");
  await visitor.isOn("DashboardScene");
  const playerId = await visitor.playerId();

  // An answer comes late.
  const answer = await holdBack("**/profile/update");
  await rename();
  await visitor.reads("Connection to server...");
  await visitor.photograph("5_connecting");
  answer();
  await visitor.doesNotRead("Connection to server...");

  // It never comes.
  await page.route("**/profile/update", () => {});
  await page.evaluate(() => probe.setRequestTimeout(500));
  await rename();
  await visitor.reads("Cannot reach game server");
  await visitor.photograph("6_no_answer");
  await visitor.clicks("btn_close");
  await visitor.doesNotRead("Cannot reach game server");
  await page.evaluate(() => probe.setRequestTimeout(20_000));

  // It is a refusal.
  await page.route("**/profile/update", (route) => route.fulfill({ json: { success: false } }));
  await rename();
  await visitor.reads("Request failed");
  await visitor.photograph("7_refused");
  await visitor.clicks("btn_close");
  await visitor.doesNotRead("Request failed");
  await page.unroute("**/profile/update");

  // The server has forgotten the session.
  const first = await sessionId();
  const letIn = await holdBack("**/game-login/auth");
  await visitor.getsNewScreen(async () => {
    server.passTime(ELEVEN_MINUTES_MS);
    await rename();
    await visitor.reads("Your session was interrupted");
    letIn();
  });
  await visitor.isOn("DashboardScene");

  // The server goes away and comes back: nobody has to log in again.
  const second = await sessionId();
  expect(second).not.toBe(first);
  await server.stop();
  await rename();
  await visitor.reads("Cannot reach game server");
  await visitor.clicks("btn_close");
  await server.start();
  await rename("Cleo");
  await visitor.doesNotRead("Connection to server...");
  expect(await sessionId()).toBe(second);

  // The machine sleeps in the middle of a mission, and wakes up without a connection.
  const again = await playElsewhere(player.clientId);
  expect((await again.load()).playerName).toBe("Cleo");
  const { fight } = await again.startMission(SECOND_MISSION);
  await again.finishFight(SECOND_MISSION, fight.id);
  await server.stop();
  await page.evaluate((ms) => probe.sleep(ms), FOUR_MINUTES_MS);
  await visitor.reads("Failed to connect to server");
  await visitor.photograph("8_woken_up");
  await server.start();
  await visitor.clicks("btn_retry");
  await visitor.isOn("FightScene");
  expect(await visitor.playerId()).toBe(playerId);
  expectNoOtherErrors();
});
