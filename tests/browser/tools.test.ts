// The pages of those who work on the game.
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { watchErrors } from "./browser";
import { openForTests } from "./open_for_tests";

const opened = openForTests();

/**
 * Opens a tool and waits until its body says it is open. The errors are a living list that goes on
 * filling, so tests look at it at their end.
 */
async function open(tool: string): Promise<{ page: Page; errors: string[] }> {
  const page = await opened.browser.newPage({ viewport: { width: 1000, height: 780 } });
  const errors = watchErrors(page);
  await page.goto(`${opened.project.address}src/tools/${tool}/index.html`, { waitUntil: "commit" });
  await page.waitForSelector("body[data-state=open]", { timeout: 100_000 });
  return { page, errors };
}

/**
 * Gives the picture's bytes for comparing, besides writing the file; a second picture of the same
 * name replaces the first.
 */
const photograph = (page: Page, name: string) =>
  page.locator("#gameCanvas").screenshot({ path: `build/screenshots/tool_${name}.png` });

test("the model viewer shows whom its lists name", async () => {
  const { page, errors } = await open("model_viewer");
  await page.waitForTimeout(500);
  const hero = await photograph(page, "hero");
  await page.selectOption("#mobs", "daemon_medium_spear");
  // Choosing a mob must clear the choice of hero, so that the lists name only what is shown.
  expect(await page.inputValue("#heroes")).toBe("--");
  await page.waitForTimeout(500);
  const mob = await photograph(page, "mob");
  expect(mob.equals(hero)).toBe(false);
  await page.close();
  expect(errors).toEqual([]);
});

test("the playground shows a layout as its script has changed it, also one that fails", async () => {
  const { page, errors } = await open("script_playground");
  const alerts: string[] = [];
  // With a listener present, Playwright leaves the dialog to it; unanswered, the alert would block
  // the page and the click would hang.
  page.on("dialog", (dialog) => {
    alerts.push(dialog.message());
    void dialog.accept();
  });
  const script = page.getByLabel("Script");
  const run = async (text: string) => {
    await script.fill(text);
    await page.click("button");
    await page.waitForTimeout(300);
    return photograph(page, "playground");
  };
  const plain = await run("");
  const changed = await run("widget.setText('Changed');");
  expect(changed.equals(plain)).toBe(false);
  const failed = await run("widget.setText('Changed'); nobody.home();");
  // The text is set before the script fails at the unknown name, and that change must remain: the
  // picture equals that of the script without the failing part.
  expect(failed.equals(changed)).toBe(true);
  expect(alerts).toEqual([expect.stringContaining("nobody is not defined")]);
  // A failing script is told by an alert and not as an error of the page. This has to be checked
  // before the broken layout below, which does cause one.
  expect(errors).toEqual([]);
  await page.getByLabel("Layout").fill("{");
  await run("");
  expect(errors[0]).toContain("Failed to build UI:");
  await page.close();
});
