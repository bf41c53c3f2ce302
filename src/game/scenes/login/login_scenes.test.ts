/*
 * Plays the login screens through in a test game, where the tests set the server's answers and
 * move the clock themselves. The tests open a scene, let the game run, and then check which scene
 * or dialog stands and what the server was sent. Time matters in two of them, because the loading
 * screen's watchdog and the login's own dialog compete for the player's attention. The last one
 * breaks the fetching of files instead, and mends it midway.
 */
import { expect, test } from "vitest";
import { Context } from "#engine/ui/context";
import { startTestGame } from "../../testing/test_game";
import type { TestAnswer } from "../../testing/test_server";
import { HelloScene } from "./hello_scene";
import { LoginScene } from "./login_scene";

function startHello() {
  const started = startTestGame();
  const { platform, run } = started;
  platform.log.level = "off";
  const open = () => {
    platform.director.runScene(new HelloScene());
    run(1);
  };
  return { ...started, open };
}

test("the player says once that he plays as a guest, and is logged in at once from then on", () => {
  const { platform, run, press, open, server } = startHello();
  server.set("auth", "never");
  open();
  // Nothing is stored yet, so the scene has no login to resume and must still be there after more
  // updates.
  run(5);
  expect(platform.director.getRunningScene()).toBeInstanceOf(HelloScene);
  press("btn_guest");
  run(1);
  expect(platform.director.getRunningScene()).toBeInstanceOf(LoginScene);
  // The press stored the guest's way to log in, so this second HelloScene moves on by itself,
  // without another press.
  open();
  run(2);
  expect(platform.director.getRunningScene()).toBeInstanceOf(LoginScene);
});

test.each([
  { answer: 500 },
  // Without data files the balance cannot be built.
  { answer: { success: true, clientId: 1, sessionId: "s" } },
] satisfies { answer: TestAnswer }[])(
  "half a minute after the login was answered with $answer, its own dialog still stands alone",
  ({ answer }) => {
    const { platform, run, shows, server } = startHello();
    server.set("auth", answer);
    platform.director.runScene(new LoginScene());
    run();
    platform.advanceMs(31_000);
    run();
    expect(shows("login_dialog")).toBe(true);
    const steps = server
      .sentTo("commands/process")
      .map(({ body }) => (body as { data: { step: string } }).data.step);
    // The delay is reported to the server even when another dialog is open. Only the player's
    // report is held back then.
    expect(steps.at(-1)).toBe("loading");
  },
);

test("a start that drags on shows whom to write to, until a dialog leads on", () => {
  const { platform, run, press, shows, server } = startHello();
  server.set("auth", "never");
  platform.director.runScene(new LoginScene());
  run();
  // More than one Context among the scene's children counts as a dialog lying on the scene's own
  // interface.
  const reportIsShown = () =>
    platform.director
      .getRunningScene()!
      .getChildren()
      .filter((child) => child instanceof Context).length > 1;
  platform.advanceMs(25_000);
  run();
  press("btn_retry");
  // That makes 31 seconds since the start but only 6 since the retry: the watchdog was not reset
  // by the press, while the new login is still within its time.
  platform.advanceMs(6000);
  run();
  expect([reportIsShown(), shows("login_dialog")]).toEqual([true, false]);
  // Now 26 seconds after the retry, the login's own dialog comes, and the pause it causes hides
  // the report.
  platform.advanceMs(20_000);
  run();
  expect([reportIsShown(), shows("login_dialog")]).toEqual([false, true]);
});

test("without a connection the player is held up on the loading screen, and the login comes with its return", () => {
  const { platform, run, server } = startHello();
  const { files } = platform;
  const fetch = files.fetch.bind(files);
  // Every fetch fails, but through a timer, so the answer comes after the call has returned, as it
  // would from a network.
  files.fetch = (_url, done) => {
    platform.timers.setTimeout(() => done(undefined, "the connection broke", true), 0);
  };
  platform.director.runScene(new LoginScene(["late.txt"]));
  run(10);
  expect(platform.loader.isHeldUp).toBe(true);
  // The login has to wait for late.txt, so nothing may have been sent yet.
  expect(server.sentTo("auth")).toEqual([]);
  files.set("late.txt", "late");
  files.fetch = fetch;
  run(300);
  expect(server.sentTo("auth")).toHaveLength(1);
});
