/*
 * Runs whole logins, from the first request to the first screen, against a game whose server
 * answers, clock and frames are set by hand. startLogin prepares answers that succeed, and a test
 * replaces one of them before the step that should fail. Requests and timers need run() or
 * advanceMs to move on, so these come before the checks. The last tests let a finished login's
 * session run out and follow the re-login.
 */
import { expect, test, vi } from "vitest";
import { Label } from "#engine/ui/label";
import { CampaignState } from "#game_core/campaign/campaign_state";
import { MissionState } from "#game_core/campaign/mission_state";
import { PassedPointState } from "#game_core/campaign/passed_point_state";
import { Player } from "#game_core/model/player/player";
import { record } from "#game_core/model/record";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { SceneNode } from "#platform/nodes/scene_node";
import { game } from "../../globals";
import { BALANCE_FILES, CAMPAIGN_FILES } from "../../testing/test_data_files";
import { startTestGame, TestScene } from "../../testing/test_game";
import type { TestAnswer } from "../../testing/test_server";
import { textOf } from "../l10n/get_string";
import { error } from "../log/client_log";
import { Navigator } from "../navigation/navigator";
import { LoginWorkflow } from "./login_workflow";

class Dashboard extends TestScene {}

function profileAnswer(): object {
  const campaign = new CampaignState();
  campaign.openedArcsPassedPoints.set("arc00", [record(PassedPointState, { uid: "p1" })]);
  return {
    success: true,
    clientId: 123,
    state: SerializationService.serialize(new Player(1001)),
    campaignState: SerializationService.serialize(campaign),
    completedTutorials: ["fight"],
    serverTime: 1000,
    resources: { level: 4 },
  };
}

/**
 * Both answers succeed until a test overrides them with server.set, which also works between two
 * attempts.
 */
function startLogin() {
  const started = startTestGame();
  const { stage, server, platform, press } = started;
  platform.log.level = "off";
  stage.mount("balance", BALANCE_FILES);
  stage.mount("campaign", CAMPAIGN_FILES);
  Object.assign(game.classes, { DashboardScene: Dashboard });
  server.set("auth", { success: true, clientId: 123, sessionId: "s1" });
  server.set("profile/load", profileAnswer());
  const messages: string[] = [];
  // This view has no startGame, so takeProfile leaves the first screen to Navigator.startGame().
  const workflow = new LoginWorkflow({ showMessage: (key) => messages.push(key) });
  return {
    ...started,
    messages,
    workflow,
    retry: () => press("btn_retry"),
    isPlaying: () => platform.director.getRunningScene() instanceof Dashboard,
  };
}

test("a login ends on the game's first screen, with the player, his session and his level", () => {
  const { workflow, run, server, messages, isPlaying, platform } = startLogin();
  workflow.run();
  run();
  expect(isPlaying()).toBe(true);
  expect(messages).toEqual(["login_authenticating", "login_loading_profile"]);
  expect(game.Profile.getResources().level).toBe(4);
  expect(game.Profile.getCompletedTutorials()).toEqual(["fight"]);
  expect(platform.storage.getItem("client_id")).toBe("123");
  const [load] = server.sentTo("profile/load");
  expect(load?.query).toBe(`clientId=123&deviceId=${platform.storage.getItem("device_id")}`);
  expect(load?.headers["X-TN-SESSION"]).toBe("s1");
  // The new session's last refresh lies at minus infinity, so its first frame asks for the
  // resources; the frames after it fall within the 45 s interval.
  expect(server.sentTo("profile/resources")).toHaveLength(1);
});

// What fails decides the text. An auth request that brings no usable JSON counts as no connection,
// while a refusal without a code and the profile/load failures end in the unknown error. A 401 on
// profile/load starts no re-login, since the session is still new and endedByServer returns false.
test.each([
  { path: "auth", answer: 500, text: "service_no_server_text" },
  { path: "auth", answer: "never", text: "service_no_server_text" },
  { path: "auth", answer: "<html>", text: "service_no_server_text" },
  { path: "auth", answer: { success: false }, text: "service_server_error_text" },
  { path: "profile/load", answer: 500, text: "service_server_error_text" },
  { path: "profile/load", answer: 401, text: "service_server_error_text" },
  { path: "profile/load", answer: "never", text: "service_server_error_text" },
  { path: "profile/load", answer: { success: false }, text: "service_server_error_text" },
  {
    path: "profile/load",
    answer: { success: true, state: "nonsense" },
    text: "service_server_error_text",
  },
] satisfies { path: string; answer: TestAnswer; text: string }[])(
  "$path answers $answer: the player is told and can try again",
  ({ path, answer, text }) => {
    const { workflow, run, server, platform, scene, retry, isPlaying } = startLogin();
    server.set(path, answer);
    workflow.run();
    // A request answered "never" ends only by its timeout, which these 30 s have to cover.
    platform.advanceMs(30_000);
    run();
    expect(scene.root.requireChild("text", Label).getText()).toBe(textOf(text));
    server.set("auth", { success: true, clientId: 123, sessionId: "s2" });
    server.set("profile/load", profileAnswer());
    retry();
    run();
    // The uid s2 shows that the button starts again from auth, even in the rows where only the
    // profile failed: session s1 is retired and replaced.
    expect([isPlaying(), game.session.getUid()]).toEqual([true, "s2"]);
  },
);

// Codes 4 and 42 bring the outdated-version dialog, whose button opens the update address and
// leaves the dialog standing. Code 7 means maintenance, a dialog built without caption or
// callback, so there is no link and no retry.
test.each([
  { code: 4, links: 1 },
  { code: 42, links: 1 },
  { code: 7, links: 0 },
])("refused with code $code, the player is offered $links links to a new client", (row) => {
  const { workflow, run, server, retry, shows, platform } = startLogin();
  const openUrl = vi.spyOn(platform.host, "openUrl");
  server.set("auth", { success: false, error: { code: row.code } });
  workflow.run();
  run();
  retry();
  run();
  expect([server.sentTo("auth").length, shows("login_dialog")]).toEqual([1, true]);
  expect(openUrl).toHaveBeenCalledTimes(row.links);
});

test("data files that did not arrive at the start come when the player tries again", () => {
  const { workflow, run, retry, isPlaying, server, platform } = startLogin();
  const files = Object.entries(BALANCE_FILES).map(
    ([name, content]) => [`res/balance/${name}`, JSON.stringify(content)] as const,
  );
  for (const [url] of files) {
    platform.loader.release(url);
    platform.files.delete(url);
  }
  workflow.run();
  run();
  expect([server.sentTo("profile/load").length, game.has("Balance")]).toEqual([0, false]);
  for (const [url, content] of files) platform.files.set(url, content);
  retry();
  // Without a Balance, retry first loads the preload list and logs in from its callback, so the
  // loader gets a few short steps of time before the frames run.
  for (let i = 0; i < 10; i++) platform.advanceMs(1);
  run();
  expect(isPlaying()).toBe(true);
});

test("neither the session nor the page's proof of who plays gets into a log", () => {
  const { workflow, run, server, platform } = startLogin();
  const lines: string[] = [];
  for (const level of ["log", "warn", "error"] as const) {
    // Replacing the methods catches the lines even though startLogin has set the level to off.
    vi.spyOn(platform.log, level).mockImplementation((text) => void lines.push(text));
  }
  platform.host.profile!.token = "host-secret";
  server.set("auth", { success: true, clientId: "client-secret", sessionId: "session-secret" });
  server.set("profile/load", 500);
  workflow.run();
  run();
  error("something", "login");
  const [report] = server.sentTo("commands/process");
  const { log } = (report!.body as { data: { log: string } }).data;
  // Proves that the log was filled; an empty one would pass the next check as well.
  expect(log).toContain("LoginWorkflow: login success");
  expect(`${lines.join()} ${log}`).not.toContain("-secret");
});

test("a lost session is replaced under a dialog, also when the server is away for a while", () => {
  const { workflow, run, server, platform, retry, shows, isPlaying } = startLogin();
  workflow.run();
  run();
  const screen = new TestScene();
  const story = new SceneNode();
  // Stands for a story that covers the screen's own interface; the dialogs' root has to go above
  // 9999.
  screen.addChild(story, 9999);
  platform.director.pushScene(screen);
  run(1);
  const { PlayerEntity: player } = game;
  server.set("auth", 500);
  // 300 s without a frame is past the 240 s limit, so the next update ends the session.
  platform.advanceMs(300_000);
  run();
  // What the screen had begun goes on behind the dialogs.
  Navigator.showDashboard();
  Navigator.navigateBack();
  run();
  expect([shows("loading_block"), shows("login_dialog"), game.has("PlayerEntity")]).toEqual([
    true,
    true,
    false,
  ]);
  expect(screen.getChildren().at(-1)).not.toBe(story);
  server.set("auth", { success: true, clientId: 123, sessionId: "s2" });
  retry();
  run(5);
  // No screen that shows the old player lies beneath.
  expect(platform.director.getSceneCount()).toBe(1);
  expect([isPlaying(), shows("loading_block"), game.session.getUid()]).toEqual([true, false, "s2"]);
  expect(game.PlayerEntity).not.toBe(player);
  // And once more.
  platform.advanceMs(300_000);
  run(5);
  // The first login, the one answered 500, its retry and the second re-login make four. The last
  // one happens only if startGame has dropped isReloggingIn, since ReloginWorkflow.start begins
  // nothing while it is set.
  expect(server.sentTo("auth")).toHaveLength(4);
});

test("a mission that a lost session has broken off goes on without the old fight beneath", () => {
  const { workflow, run, platform, server, isPlaying } = startLogin();
  workflow.run();
  run();
  let frames = 0;
  class Fight extends TestScene {
    override onEnter(): void {
      super.onEnter();
      this.scheduleUpdate();
    }
    override update(): void {
      frames += 1;
    }
  }
  platform.director.runScene(new Fight());
  run(2);
  const campaign = new CampaignState();
  campaign.openedArcsPassedPoints.set("arc00", [record(PassedPointState, { uid: "p1" })]);
  // A mission under way in the loaded campaign sends the restart on to CampaignWorkflow instead of
  // leaving the player on the dashboard.
  campaign.currentMissionState = record(MissionState, { finishedFightsUids: ["f1"] });
  server.set("profile/load", {
    ...profileAnswer(),
    campaignState: SerializationService.serialize(campaign),
  });
  const goOn = vi.fn();
  const workflowClass: unknown = class {
    run = goOn;
  };
  Object.assign(game.classes, { CampaignWorkflow: workflowClass });
  platform.advanceMs(300_000);
  // Counted from here, after the clock has moved, to leave out the fight's ordinary frames.
  frames = 0;
  run(10);
  expect(goOn).toHaveBeenCalledOnce();
  // The frame that notices the timeout may still reach the fight; after that freezeTarget holds
  // it, and leaveAll removes it once the login is done.
  expect(frames).toBeLessThanOrEqual(1);
  // Whoever goes back from the mission's first screen finds the dashboard.
  platform.director.pushScene(new TestScene());
  run(1);
  Navigator.navigateBack();
  run(2);
  expect(isPlaying()).toBe(true);
});
