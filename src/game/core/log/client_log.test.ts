/*
 * Runs the client log against a test server and a clock that the tests move by hand, and looks at
 * the uploads that arrive. Together the tests pin down which lines an upload carries and how often
 * uploads may happen.
 */
import { expect, test } from "vitest";
import { startTestGame } from "../../testing/test_game";
import { error, log } from "./client_log";

/**
 * The level "off" concerns the console only: lines are still recorded and uploaded.
 */
function startLog() {
  const { server, platform } = startTestGame();
  platform.log.level = "off";
  return {
    server,
    platform,
    /** Category and lines of each upload since the last question. */
    uploads: () =>
      server.requests.splice(0).map(({ body }) => {
        const { sequence_id, data } = body as {
          sequence_id: number;
          data: Record<string, string>;
        };
        // The log is JSON text inside the JSON body, so it is parsed separately.
        const lines = JSON.parse(data.log!) as { text: string }[];
        return [sequence_id, data.step, lines.map(({ text }) => text).join(" ")];
      }),
  };
}

// The 500 leaves the sent position at 0, so the second upload repeats "a b". Its success moves the
// position to 4, and the third carries only "e".
test("an error takes along every line that the server does not have yet", () => {
  const { server, platform, uploads } = startLog();
  log("a");
  server.set("commands/process", 500);
  error("b", "login");
  platform.advanceMs(1);
  server.set("commands/process", { success: true });
  log("c");
  error("d");
  platform.advanceMs(1);
  error("e");
  expect(uploads()).toEqual([
    [1, "login", "a b"],
    [2, "unknown", "a b c d"],
    [3, "unknown", "e"],
  ]);
});

// 1000 frames last about 16.7 seconds, so ten uploads use up the minute and one timer stands for
// the rest. It sends the log as it is when it fires, hence the last frame is in it.
test("an error in every frame neither floods the server nor gets lost", () => {
  const { platform, uploads } = startLog();
  for (let frame = 0; frame < 1000; frame++) {
    error(`frame ${frame}`, "player");
    platform.step(1 / 60);
  }
  expect(uploads()).toHaveLength(10);
  platform.advanceMs(60_000);
  const late = uploads();
  expect(late).toHaveLength(1);
  expect(late[0]?.[2]).toMatch(/frame 999$/);
});
