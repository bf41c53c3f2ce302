/*
 * Drives the transport through the Server endpoints, and once directly, against a test game whose
 * server gives prepared answers. Time stands still until a test advances the platform's clock, so
 * an answer has to be set up before that, and the moment between sending and answering can be
 * examined. The tests look at which callbacks ran, what was sent, and what an answer changed in
 * the game.
 */
import { expect, test, vi } from "vitest";
import { Event } from "#game_core/events/event";
import { EventType } from "#game_core/model/enums";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { game } from "../../globals";
import { startTestGame } from "../../testing/test_game";
import type { TestAnswer } from "../../testing/test_server";
import { Server } from "./server";
import { generalSuccessHandler } from "./transport";

// A refusal is still an answer, so it goes to onAnswer. The text "null" is valid JSON but no
// object, and therefore counts as a failure, as does a request that is never answered.
test.each([
  { answer: { success: true }, calls: ["answer"] },
  { answer: { success: false }, calls: ["answer"] },
  { answer: "<html>", calls: ["failure"] },
  { answer: "null", calls: ["failure"] },
  { answer: 500, calls: ["failure"] },
  { answer: "never", calls: ["failure"] },
  // The login that follows starts the game afresh.
  { answer: 401, calls: [] },
] satisfies { answer: TestAnswer; calls: string[] }[])(
  "after $answer: $calls, and the player is not kept waiting",
  ({ answer, calls }) => {
    const { server, run, platform, logIn, shows } = startTestGame();
    platform.log.level = "off";
    logIn();
    server.set("heroes/skipTraining", answer);
    const heard: string[] = [];
    Server.skipTraining(
      { id: 1, price: 2 },
      "context",
      (_, context) => heard.push("answer", context),
      (context) => heard.push("failure", context),
    );
    // Right after sending, neither callback may have run, and the loading block must be up because
    // skipTraining is not silent.
    expect([heard, shows("loading_block")]).toEqual([[], true]);
    // Long enough for the unanswered request to run into its timeout.
    platform.advanceMs(30_000);
    // Each expected call is paired with its context: ["failure"] becomes ["failure", "context"].
    // Comparing the whole list also proves that no callback ran twice and that the other one
    // stayed silent.
    expect(heard).toEqual(calls.flatMap((call) => [call, "context"]));
    expect(shows("loading_block")).toBe(false);
    run(1);
    // Of these answers only the 401 ends the session, so only it leads to a new login request.
    expect(server.sentTo("auth")).toHaveLength(answer === 401 ? 1 : 0);
  },
);

test.each([{ success: true }, 500])(
  "an answer (%o) to a session that has ended since disturbs no login",
  (answer) => {
    const { server, run, platform, logIn, shows } = startTestGame();
    platform.log.level = "off";
    logIn();
    // The new login is left unanswered, so that its own loading block is still up when the late
    // answer arrives.
    server.set("auth", "never");
    server.set("campaign/startMission", answer);
    const hear = vi.fn();
    Server.startMission({} as never, undefined, hear, hear);
    // The session ends while the mission request is open; the transport compares against the
    // session it captured when sending.
    game.session.invalidate();
    run();
    platform.advanceMs(1);
    expect(hear).not.toHaveBeenCalled();
    // The late answer releases its own hold on the loader, but must not take away the one of the
    // login.
    expect(shows("loading_block")).toBe(true);
  },
);

test("requests carry their data, the session and, once, the player's way through the screens", () => {
  const { server, platform, logIn } = startTestGame();
  // Sent before the login, so it is expected with neither session nor profile headers.
  Server.getPremiumPacks(undefined);
  logIn();
  platform.advanceMs(250);
  game.LogService.addEntry("shop", "runesTab");
  Server.getProfileInfo({ id: "a b&c=d" }, undefined);
  Server.repickPvpOpponent(7, undefined);
  Server.restorePveEnergy({ not: "sent" }, undefined);
  const json = { "Content-Type": "application/json;charset=UTF-8" };
  const player = { ...json, "X-TN-SESSION": "session-1", "X-TN-PROFILE": "1001" };
  // Expected on getProfileInfo alone, the first request after the entry was logged; the two that
  // follow go without it.
  const activity = btoa('[{"action":"shop","timestamp":267,"param":"runesTab"}]');
  expect(
    server.requests.map(({ method, path, query, body, headers }) => [
      `${method} ${path}?${query}`,
      body,
      headers,
    ]),
  ).toEqual([
    ["GET shop/premiumPacks?", undefined, json],
    [
      "GET players/get?id=a%20b%26c%3Dd",
      undefined,
      { ...player, "X-TN-PLAYER-ACTIVITY": activity },
    ],
    ["POST pvp/repickOpponent?", { matchId: 7 }, player],
    ["POST shop/restoreEnergy/pve?", {}, player],
  ]);
});

test("an answer's clock, resources, events, offers and missions count before the caller hears of it", () => {
  const { server, platform, logIn } = startTestGame();
  logIn();
  const start = vi.fn();
  const showRewards = vi.fn();
  const updateState = vi.fn();
  // The answer handler looks services up by name and skips absent ones, so they have to be put in
  // place before the answer comes.
  Object.assign(game.services, {
    offerService: { start, showRewards, finish: vi.fn() },
    dailyMissionsService: { updateState },
  });
  const event = (id: string) =>
    SerializationService.serialize(new Event(id, EventType.IncomingMessage, new Date(0)));
  // Deliberately a refusal: what it brings along has to count all the same.
  server.set("profile/resources", {
    success: false,
    serverTime: platform.now() - 5000,
    resources: { currencySoft: 70, level: 9 },
    updates: {
      events: [event("1"), event("2")],
      specialEvents: [
        { uid: "a", status: "new" },
        { uid: "b", status: "purchased", rewards: { account: { hard: 3 } } },
      ],
      dailyMissions: [{ id: 4 }],
    },
  });
  // Checked inside the callback to prove the order: clock, resources and events must already be
  // applied when the caller hears.
  const onAnswer = vi.fn(() => {
    expect(game.Profile.__deltaTime).toBe(5000);
    expect(game.Profile.getResources()).toMatchObject({ softCurrency: 70, level: 0 });
    expect([game.eventsQueue.dequeueEvent()?.id, game.eventsQueue.dequeueEvent()?.id]).toEqual([
      "1",
      "2",
    ]);
  });
  Server.loadResources(undefined, onAnswer);
  platform.advanceMs(1);
  // The transport catches whatever the callback throws, so a failed expectation in there would go
  // unnoticed; having returned shows that all of them held.
  expect(onAnswer).toHaveReturned();
  // The new offer is started and the purchased one is not; for that one only the account part of
  // its rewards is shown.
  expect(start.mock.calls).toEqual([[{ uid: "a", status: "new" }]]);
  expect(showRewards.mock.calls).toEqual([[{ hard: 3 }]]);
  expect(updateState.mock.calls).toEqual([[[{ id: 4 }]]]);
});

test("an answer that was overtaken brings no missions of before", () => {
  startTestGame().logIn();
  const updateState = vi.fn();
  Object.assign(game.services, { dailyMissionsService: { updateState } });
  // The later request is answered first: number 2 at time 20, then number 1 at time 10. The second
  // is no news to the profile, so its missions are dropped.
  for (const [requestNumber, serverTime] of [
    [2, 20],
    [1, 10],
  ] as const) {
    const updates = { dailyMissions: [{ id: requestNumber }] } as never;
    // Called directly, because the transport's own counter would not let the test choose the
    // request numbers.
    generalSuccessHandler({ success: true, serverTime, updates }, requestNumber);
  }
  expect(updateState.mock.calls).toEqual([[[{ id: 2 }]]]);
});

test("an unreadable event does not keep the answer from its caller", () => {
  const { server, platform, logIn } = startTestGame();
  logIn();
  // What the answer brings and the caller's callback are guarded separately, so an error over this
  // event ends the first step only.
  server.set("profile/resources", { success: true, updates: { events: ["nonsense"] } });
  const onAnswer = vi.fn();
  Server.loadResources(undefined, onAnswer);
  platform.log.level = "off";
  platform.advanceMs(1);
  expect(onAnswer).toHaveBeenCalledOnce();
});
