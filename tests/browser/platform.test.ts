// What only a real page can show: the browser's events, sound, and fields to type in.
import type { Page } from "playwright-core";
import { beforeEach, expect, test, vi } from "vitest";
import { encodeMp3 } from "#pack/sounds/mp3";
import { SAMPLE_RATE } from "#pack/sounds/signal";
import { watchErrors } from "./browser";
import { openForTests } from "./open_for_tests";
import type { Probe } from "./platform_page";

/**
 * Browser and project are shared by all tests here, while each test gets a page of its own.
 */
const opened = openForTests();
/**
 * Set anew before each test and used by all of them, so these tests cannot run side by side.
 */
let page: Page;
let errors: string[];
/** What the page says on its console. */
let lines: string[];

/**
 * Exists only in the page, which puts it on its window. Here it may be named only inside functions
 * that are sent there to run.
 */
declare const probe: Probe;

beforeEach(async () => {
  // The picture of 1024 × 768 lies in the middle, half as large, with bands of 50 px beside it.
  page = await opened.browser.newPage({ viewport: { width: 612, height: 384 }, hasTouch: true });
  errors = watchErrors(page);
  lines = [];
  // Must listen before the page is opened, or the line "open" could be missed.
  page.on("console", (message) => lines.push(message.text()));
  // Returns as soon as the answer begins; that the game is ready is told by the line "open" alone.
  await page.goto(`${opened.project.address}tests/browser/platform_page.html`, {
    waitUntil: "commit",
  });
  await vi.waitUntil(() => lines.includes("open"), { timeout: 100_000 });
  // Vitest runs the returned function after the test. Errors are looked at last, so those that
  // come during the test or the closing count too.
  return async () => {
    await page.close();
    expect(errors).toEqual([]);
  };
});

test("mouse, wheel and Control arrive in design pixels, y up", async () => {
  // x is (150 - 50) * 2 = 200, and y is 768 - 100 * 2 = 568. The next move, 10 px right and 10 up,
  // makes 20 and 20.
  await page.mouse.move(50 + 100, 100);
  await page.mouse.down();
  await page.mouse.move(50 + 110, 90);
  await page.mouse.up();
  await page.mouse.wheel(0, -100);
  await page.keyboard.press("Control");
  // The wheel's event may arrive after the call for it has returned, so its line is waited for,
  // and left out of the comparison of order below.
  await page.waitForFunction("probe.told.includes('wheel 30')");
  const told = await page.evaluate(() => probe.told);
  expect(told.filter((line) => !line.startsWith("wheel"))).toEqual([
    "began 200 568",
    "moved by 20 20",
    "ended 220 588",
    "Control down",
    "Control up",
  ]);
});

test("a touch that the browser takes away ends outside everything, and is no swipe", async () => {
  await page.mouse.move(60, 50);
  await page.mouse.down();
  await page.evaluate(() => {
    // Made without coordinates, so its own would be 0, which is x -100 in the picture. The
    // expected 20 is that of the press: (60 - 50) * 2.
    const cancel = new PointerEvent("pointercancel", { pointerId: 1, bubbles: true });
    document.querySelector("#gameCanvas")?.dispatchEvent(cancel);
  });
  await page.mouse.up();
  // The list after "began" must hold one line only, so the mouse button's release afterwards adds
  // nothing.
  expect((await page.evaluate(() => probe.told)).slice(1)).toEqual(["ended 20 far below"]);
});

test("a finger drags as the mouse does", async () => {
  const screen = await page.context().newCDPSession(page);
  // touchEnd is sent with no points, so the end must be told from the last place: 768 - 180 * 2 =
  // 408. Each step of 40 px up makes 80.
  const touch = (
    type: "touchStart" | "touchMove" | "touchEnd",
    ...touchPoints: { x: number; y: number }[]
  ) => screen.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", { x: 150, y: 300 });
  for (const y of [260, 220, 180]) await touch("touchMove", { x: 150, y });
  await touch("touchEnd");
  expect(await page.evaluate(() => probe.told)).toEqual([
    "began 200 168",
    ...Array(3).fill("moved by 0 80"),
    "ended 200 408",
  ]);
});

test("a busy page knows afterwards when the finger came down", async () => {
  // The pointer is put in place while the page still answers.
  await page.mouse.move(60, 50);
  await page.evaluate(() => {
    // The timer lets evaluate return before the page blocks itself for three seconds; the press
    // then waits in the queue until the loop is over.
    setTimeout(() => {
      console.log("busy");
      const end = performance.now() + 3000;
      while (performance.now() < end);
    });
  });
  await vi.waitUntil(() => lines.includes("busy"), { timeout: 10_000 });
  await page.mouse.down();
  // The press comes at an uncertain moment of the three seconds, so the bound is far below them.
  expect(await page.evaluate(() => probe.latestDelayMs)).toBeGreaterThan(300);
});

test("the latest music starts with the first touch and goes on when asked for again; one blow on three sounds once", async () => {
  const sounds = () => lines.filter((line) => line.startsWith("sound"));
  await vi.waitUntil(() => sounds().length > 0, { timeout: 10_000 });
  // The page asked for music of 1 s, then of 3 s, then for no effect at all; only the 3 s may have
  // been started, and it is held back until a gesture.
  expect(sounds()).toEqual(["sound of 3 s, suspended"]);
  await page.touchscreen.tap(100, 50);
  await vi.waitUntil(() => sounds().includes("sound running"), { timeout: 10_000 });
  expect(sounds()).toHaveLength(2);
  await page.evaluate(() => probe.soundAgain());
  await vi.waitUntil(() => sounds().length > 2, { timeout: 10_000 });
  // Gives a second or third blow, or music started again, the time to show up in the list.
  await page.waitForTimeout(100);
  expect(sounds().slice(2)).toEqual(["sound of 2 s, running"]);
});

test("a decoded sound has no silence of the encoder's at its ends, so that music loops without a gap", async () => {
  const tone = (_: unknown, index: number) => Math.sin((2 * Math.PI * 441 * index) / SAMPLE_RATE);
  // Half a second of a pure tone. Shifted by a quarter of a period it would differ from itself by
  // up to 1.4, so the bound of 0.2 leaves room for the loss of MP3 but not for a shift.
  const samples = Float32Array.from({ length: SAMPLE_RATE / 2 }, tone);
  for (const channels of [[samples], [samples, samples]]) {
    const file = await encodeMp3(channels);
    const decoded = await page.evaluate(
      async ([bytes, rate]) => {
        // Decoding converts to the context's rate, so it must be that of the samples for the
        // lengths to agree. Nothing is rendered, so a length of 1 will do.
        const context = new OfflineAudioContext(1, 1, rate);
        const sound = await context.decodeAudioData(new Uint8Array(bytes).buffer);
        return [...sound.getChannelData(0)];
      },
      [[...file], SAMPLE_RATE] as const,
    );
    expect(decoded).toHaveLength(samples.length);
    const furthest = decoded.map((sample, index) => Math.abs(sample - samples[index]!));
    expect(Math.max(...furthest)).toBeLessThan(0.2);
  }
});

test("a text box keeps text and handler when taken off, ends at its length, and goes full screen", async () => {
  const field = page.locator("#gameCanvas input");
  await field.tap();
  // One short of the 30 that the box takes, so that after its return the "y" still fits and both
  // "z" are refused.
  await page.keyboard.type("x".repeat(29));
  await page.evaluate(() => probe.removeBox());
  expect(await field.count()).toBe(0);
  await page.evaluate(() => probe.addBox());
  await field.click();
  await page.keyboard.press("End");
  await page.keyboard.type("yz");
  await page.keyboard.press("Home");
  await page.keyboard.type("z");
  expect(await field.inputValue()).toBe(`${"x".repeat(29)}y`);
  const told = await page.evaluate(() => probe.told);
  // 29 letters and the "y" make 30 lines. Neither the taps on the field nor its keys have reached
  // the game's other listeners, which write to the same list.
  expect([told.length, told.at(-1)]).toEqual([30, "text 30"]);
  await page.evaluate(() => probe.fullScreen());
  await page.waitForFunction("probe.told.includes('full screen')");
  // In full screen only the element shown so and what lies in it can be seen, so the field has to
  // be inside.
  expect(await field.isVisible()).toBe(true);
  expect(await page.evaluate(() => probe.askFullScreen())).toEqual([true, true]);
  // As on an iPhone.
  await page.evaluate(() => {
    // An own property of the document hides the one it inherits. The answers must still be real
    // booleans, as undefined would not equal false.
    for (const name of ["fullscreenEnabled", "fullscreenElement"])
      Object.defineProperty(document, name, { value: undefined });
  });
  expect(await page.evaluate(() => probe.askFullScreen())).toEqual([false, false]);
});

test("a tap beside a text box ends the typing, but not before the finger is up", async () => {
  const field = page.locator("#gameCanvas input");
  const isTyping = () => field.evaluate((box) => box === document.activeElement);
  await field.click();
  await page.mouse.move(60, 50);
  await page.mouse.down();
  // The press alone must leave the field its focus; only the release takes it.
  expect(await isTyping()).toBe(true);
  await page.mouse.up();
  expect(await isTyping()).toBe(false);
});

test("words that a phone's keyboard composes count at once, and only its own Enter is left to it", async () => {
  const field = page.locator("#gameCanvas input");
  await field.tap();
  // Emptied in place, because the listeners go on pushing to this very array.
  await page.evaluate(() => probe.told.splice(0));
  const keyboard = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    keyboard.send("Input.imeSetComposition", { text, selectionStart: 0, selectionEnd: 0 });
  const pressEnter = (keyCode: number) =>
    keyboard.send("Input.dispatchKeyEvent", {
      type: "rawKeyDown",
      key: "Enter",
      windowsVirtualKeyCode: keyCode,
    });
  await compose("Wolves");
  // Key code 229 marks a key that the input method is handling, so it adds no line; 13 is a plain
  // Enter and gives "return 6".
  await pressEnter(229);
  await pressEnter(13);
  // While it is composed the field may hold all 40 letters, but the handler hears of 30, and the
  // cut to 30 adds no second line.
  await compose("x".repeat(40));
  // Whatever changes the field's text ends the word that is being composed.
  expect(await field.inputValue()).toHaveLength(40);
  await keyboard.send("Input.insertText", { text: "x".repeat(40) });
  expect(await field.inputValue()).toHaveLength(30);
  const told = await page.evaluate(() => probe.told);
  expect(told).toEqual(["text 6", "return 6", "text 30"]);
});

test("the player is told when the browser has taken the graphics card away, until it is back", async () => {
  // The extension is fetched and held beforehand, since a lost context no longer hands any out and
  // restoreContext would be out of reach.
  const card = await page.evaluateHandle(
    () =>
      document.querySelector("canvas")!.getContext("webgl2")!.getExtension("WEBGL_lose_context")!,
  );
  const notice = page.getByText("reload the page");
  await card.evaluate((card) => card.loseContext());
  await notice.waitFor();
  await card.evaluate((card) => card.restoreContext());
  await notice.waitFor({ state: "hidden" });
});
