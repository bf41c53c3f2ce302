/*
 * Checks when a session refreshes itself, when it ends and what stands still afterwards. The tests
 * log in on a test game, move the clock and the frames by hand and count the requests that reach
 * the server.
 */
import { expect, test } from "vitest";
import { startTestGame } from "../../testing/test_game";

function sleepAndCount(sleepS: number) {
  const { server, platform, logIn, run } = startTestGame();
  platform.log.level = "off";
  logIn();
  let ticks = 0;
  platform.scheduler.schedule({}, "training", () => ticks++, 0.5);
  // The first update notes the time; without it the sleep would count as zero, since checkTimeout
  // would have nothing to compare with.
  run();
  platform.advanceMs(sleepS * 1000);
  for (let i = 0; i < 100; i++) platform.step(0.1);
  return { logins: server.sentTo("auth").length, ticks };
}

test.each([
  { sleepS: 239, logins: 0 },
  { sleepS: 240, logins: 1 },
])("after $sleepS s without a frame the client logs in $logins times", ({ sleepS, logins }) => {
  const result = sleepAndCount(sleepS);
  expect(result.logins).toBe(logins);
  // What counts on the session stands still until the next one.
  expect(result.ticks > 0).toBe(logins === 0);
});

test("the session is kept alive every 45 s, from the first frame on", () => {
  const { server, platform, logIn } = startTestGame();
  logIn();
  const times: number[] = [];
  const start = platform.now();
  server.set("profile/resources", () => {
    times.push(Math.round((platform.now() - start) / 1000));
    return 500;
  });
  platform.log.level = "off";
  for (let i = 0; i < 100; i++) platform.step(1);
  // The first frame, at 1 s, refreshes at once, and a failed answer brings the next one no sooner:
  // 1 + 45 = 46, 46 + 45 = 91.
  expect(times).toEqual([1, 46, 91]);
});

test("a clock that is set back does not hold up the next refresh", () => {
  const { server, platform, logIn, run } = startTestGame();
  logIn();
  run();
  // The distance of 3600 s exceeds 45 s, so a refresh is due, while the negative sleep does not
  // count as a timeout.
  platform.advanceMs(-3_600_000);
  run();
  expect(server.sentTo("profile/resources")).toHaveLength(2);
});

test("several refused requests of one session lead to one login, and the old session keeps still", () => {
  const { server, platform, logIn, run } = startTestGame();
  platform.log.level = "off";
  logIn();
  server.set("profile/resources", 401);
  server.set("auth", "never");
  run();
  for (let i = 0; i < 100; i++) platform.step(0.15);
  expect(server.sentTo("auth")).toHaveLength(1);
  expect(server.sentTo("profile/resources")).toHaveLength(1);
});
