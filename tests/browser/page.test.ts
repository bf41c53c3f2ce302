// What only the built page can show: that it starts, takes a real click and talks to its server over HTTP.
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { expect, onTestFinished, test, vi } from "vitest";
import { createServer } from "#server/create_server";
import { play } from "../play/play";
import { openBrowser, serveProject, watchErrors } from "./browser";

/** Under software drawing on a busy machine. */
const PATIENTLY = { timeout: 60_000, interval: 500 };

test("a browser without WebGL is told what the game needs, in its language", async () => {
  const [browser, project] = await Promise.all([
    openBrowser(["--disable-3d-apis"]),
    serveProject(),
  ]);
  onTestFinished(() => browser.close().then(() => project.close()));
  for (const [locale, sentence] of [
    ["en-GB", /^Norvale needs WebGL 2.* Update the browser/],
    ["ru-RU", /^Norvale нужен WebGL 2.* Обнови браузер/],
  ] as const) {
    const page = await browser.newPage({ locale });
    await page.goto(project.address);
    expect(await page.innerText("#gameCanvas p", { timeout: 60_000 })).toMatch(sentence);
  }
});

test("a guest clicks his way into the first mission, and is known when he comes back", async () => {
  const guestButton = (await play()).centreOf("btn_guest");
  const clientFolder = mkdtempSync(join(tmpdir(), "norvale-client-"));
  onTestFinished(() => rmSync(clientFolder, { recursive: true }));
  // The test's own would leave the client as talkative as in development.
  vi.stubEnv("NODE_ENV", "production");
  await build({ logLevel: "error", build: { outDir: clientFolder, minify: false } });
  vi.unstubAllEnvs();
  const server = createServer({ packFolder: "build", clientFolder, log: () => {} });
  const browser = await openBrowser();
  onTestFinished(() => browser.close().then(() => server.close()));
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
    isInMission ||= answer.ok() && answer.url().endsWith("/campaign/startMission");
  });

  await page.goto(await server.listen({ host: "127.0.0.1", port: 0 }));
  // The same clicks turn the pages of the story.
  await vi.waitUntil(
    () => page.mouse.click(guestButton.x, guestButton.y).then(() => isInMission),
    PATIENTLY,
  );
  await page.reload();
  await vi.waitUntil(() => loadedProfiles.length === 2, PATIENTLY);
  expect(loadedProfiles[1]).toBe(loadedProfiles[0]);
  expect(programs.filter((url) => url.includes("phone"))).toEqual([]);
  expect(errors).toEqual([]);
}, 240_000);
