// What only the whole game can show, as npm starts it: that it comes up, takes a real click and ends when it is told to.
import { once } from "node:events";
import { statSync } from "node:fs";
import { connect } from "node:net";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test, vi } from "vitest";
import { play } from "../play/play";
import { openBrowser, serveProject, watchErrors } from "./browser";
import { npmStart } from "./npm_start";

/** Under software drawing on a busy machine. */
const PATIENTLY = { timeout: 60_000, interval: 500 };

// The flag takes WebGL away from the whole browser. Each locale gets a page of its own, and the
// sentence must both begin with the need and go on to the advice to update.
test("a browser without WebGL is told what the game needs, in its language", async () => {
  const [browser, project] = await Promise.all([
    openBrowser(["--disable-3d-apis"]),
    serveProject(),
  ]);
  // The browser goes first, so that no page is left asking a server that has closed.
  onTestFinished(() => browser.close().then(() => project.close()));
  for (const [locale, sentence] of [
    ["en-GB", /^Norvale needs WebGL 2.* Update the browser/],
    ["ru-RU", /^Norvale нужен WebGL 2.* Обнови браузер/],
  ] as const) {
    const page = await browser.newPage({ locale });
    await page.goto(project.address);
    await page.getByText(sentence).waitFor({ timeout: 60_000 });
  }
});

test("a browser without sound plays the game in silence", async () => {
  const [browser, project] = await Promise.all([openBrowser(), serveProject()]);
  onTestFinished(() => browser.close().then(() => project.close()));
  const page = await browser.newPage();
  // Runs before the page's own scripts, so the client finds no AudioContext from the start.
  await page.addInitScript(() => Reflect.deleteProperty(window, "AudioContext"));
  await page.goto(project.address);
  await page.waitForSelector("#loading", { state: "detached", timeout: 60_000 });
});

/** What extensions and portals may do in the page. */
function failAsStranger(page: Page): Promise<void> {
  // Leaves an unhandled rejection and a script that cannot load, neither of them the game's. Names
  // under .invalid never resolve, so the script fails on any machine. It returns only after that
  // failure, so the caller can check at once that the page took no notice.
  return page.evaluate(async () => {
    Promise.reject(new Error("a stranger's"));
    const script = document.createElement("script");
    script.src = "https://extension.invalid/script.js";
    document.head.append(script);
    await new Promise((resolve) => script.addEventListener("error", resolve));
  });
}

test("only who waits for files is told of a lost connection, and then the game goes on", async () => {
  const [browser, project] = await Promise.all([openBrowser(), serveProject()]);
  onTestFinished(() => browser.close().then(() => project.close()));
  const page = await browser.newPage();
  // Only what the program fetches is cut off. The document and its scripts still come through, so
  // the client runs and can show the notice itself.
  const cutLine = () =>
    page.route("**", (route) =>
      route.request().resourceType() === "fetch" ? route.abort() : route.continue(),
    );
  const notice = page.getByText("No connection");
  await cutLine();
  await page.goto(project.address);
  await notice.waitFor({ timeout: 60_000 });
  // The page is not loaded again: the client has to try anew by itself and finish its start.
  await page.unroute("**");
  await page.waitForSelector("#loading", { state: "detached", timeout: 60_000 });
  await notice.waitFor({ state: "hidden" });

  await cutLine();
  // Four failed requests show that the client has kept trying for the music. Looking for the
  // notice any sooner would prove little.
  const lostChecks: string[] = [];
  page.on("requestfailed", (request) => lostChecks.push(request.url()));
  const music = 'platform.audio.playMusic("res/music.mp3")';
  // Passed as text, so that the page resolves the import from its own server, not the test from
  // the disk.
  await page.evaluate(`import("/src/platform/globals.ts").then(({ platform }) => ${music})`);
  await vi.waitUntil(() => lostChecks.length > 3, PATIENTLY);
  expect(await notice.isVisible()).toBe(false);
}, 240_000);

test("the page says that it loads, and offers to try again when a part of the program does not come", async () => {
  const { address } = await npmStart();
  const browser = await openBrowser();
  onTestFinished(() => browser.close());
  const page = await browser.newPage({ locale: "ru-RU" });
  // The program itself, and what it asks for later.
  for (const part of ["**/assets/index-*.js", "**/assets/lib-*.js"]) {
    let textBefore: string | null = null;
    // Holds the script back until the page says that it loads, then lets a stranger's errors
    // happen and reads the text again. It must be unchanged, for only the abort that follows is a
    // failure of the game.
    await page.route(part, async (route) => {
      await page.getByText("Загрузка").waitFor();
      await failAsStranger(page);
      textBefore = await page.locator("#loading p").textContent();
      await route.abort();
    });
    await page.goto(address, { waitUntil: "commit" });
    await page.getByText("Игра не загрузилась").waitFor();
    expect(textBefore).toBe("Загрузка");
    // Must come before the click, or the new attempt would be cut off as well.
    await page.unroute(part);
    await page.getByRole("button", { name: "Повторить" }).click();
    await page.waitForSelector("#loading", { state: "detached", timeout: 60_000 });
  }
}, 240_000);

test("a guest clicks his way into the first mission, and is known when he comes back", async () => {
  // The button is drawn on a canvas, where the page has no element to look for. Its place comes
  // from play() and holds only if the viewport below has the matching size.
  const guestButton = (await play()).centreOf("btn_guest");
  const { address } = await npmStart();
  const browser = await openBrowser();
  onTestFinished(() => browser.close());
  const page = await browser.newPage({ viewport: { width: 1366, height: 768 } });
  const errors = watchErrors(page);
  const loadedProfiles: string[] = [];
  page.on("response", (answer) => {
    if (answer.ok() && answer.url().includes("/profile/load")) loadedProfiles.push(answer.url());
  });
  const programs: string[] = [];
  page.on("request", (request) => {
    if (request.resourceType() === "script") programs.push(request.url());
  });
  let isInMission = false;
  page.on("response", (answer) => {
    // Once true it stays true, whatever answers come later.
    isInMission ||= answer.ok() && answer.url().endsWith("/campaign/startMission");
  });

  await page.goto(address);
  // The same clicks turn the pages of the story.
  await vi.waitUntil(
    () => page.mouse.click(guestButton.x, guestButton.y).then(() => isInMission),
    PATIENTLY,
  );
  await page.reload();
  // One load belongs to the first visit, one to the reload. The test takes equal addresses as the
  // sign that it is the same player.
  await vi.waitUntil(() => loadedProfiles.length === 2, PATIENTLY);
  expect(loadedProfiles[1]).toBe(loadedProfiles[0]);
  // A desktop browser must not ask for any script with "phone" in its address.
  expect(programs.filter((url) => url.includes("phone"))).toEqual([]);
  expect(errors).toEqual([]);
}, 240_000);

// SIGTERM reaches npm only, which has to pass it on. SIGINT goes to the whole process group, as
// Ctrl+C in a terminal does.
test.each([
  ["SIGTERM", "npm alone"],
  ["SIGINT", "all its processes"],
] as const)("%s to %s ends the server, which leaves its data in order", async (signal, whom) => {
  const { npm, signalAll, address, dataFolder } = await npmStart();
  // Browsers hold such connections in reserve.
  const idle = connect(Number(new URL(address).port), "127.0.0.1").on("error", () => {});
  await once(idle, "connect");
  if (whom === "npm alone") npm.kill(signal);
  else signalAll(signal);
  // Not before the last process has let go of the output.
  await once(npm, "close", { signal: AbortSignal.timeout(20_000) });
  // Closed in order, the database has nothing left in its log.
  const log = statSync(join(dataFolder, "norvale.db-wal"), { throwIfNoEntry: false });
  // Without a log file there is no size, which counts as 0: a removed log is as good as an empty
  // one.
  expect(log?.size ?? 0).toBe(0);
});
