/*
 * Plays whole fights through the workflow with a scripted calculator and a test server, from the
 * start request to the report of the result. A test queues the server's answers, starts a fight,
 * ends the stories by hand, enters the scene and pushes the calculator's verdict. What the
 * workflow tells its listeners is collected as words, so that order as well as content can be
 * compared. The shared variables below are filled along the way, so the steps cannot be swapped
 * freely.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Button } from "#engine/ui/button";
import { TextButton } from "#engine/ui/text_button";
import { Arc } from "#game_core/campaign/arc";
import { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import { CampaignState } from "#game_core/campaign/campaign_state";
import { FightInfo } from "#game_core/campaign/fight_info";
import { Rewards } from "#game_core/campaign/rewards";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import { PointsDatabase } from "#game_core/model/databases/points_database";
import { DialogTriggerType } from "#game_core/model/enums";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { decodeBase64 } from "#platform/host/base64";
import { SecuritySession } from "../../../core/login/security_session";
import { CommandsProcessor } from "../../../core/network/commands_processor";
import { game } from "../../../globals";
import { HERO, MOB } from "../../../player/testing/test_pitch";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import { ScriptedCalculator } from "../../../scenes/fight/testing/scripted_calculator";
import { startFightData } from "../../../scenes/fight/testing/start_test_fight";
import { TestScene } from "../../../testing/test_game";
import { TestServer } from "../../../testing/test_server";
import { initEventsQueue } from "../../events/init_events_queue";
import { type FightContext, FightWorkflow } from "./fight_workflow";

let stage: ReturnType<typeof startFightData>;
let server: TestServer;
let calculator: ScriptedCalculator;
let scene: FightScene;
/**
 * Stories do not end by themselves here: a test calls `end` when the player would have finished
 * reading.
 */
const stories: { id: string; end: () => void }[] = [];

/**
 * A frame lasts 0.1, so the default covers 0.3 and `run(14)` covers 1.4, which the tests use to
 * let the end of a fight play out.
 */
const run = (frames = 3) => {
  for (let i = 0; i < frames; i++) stage.platform.step(0.1);
};

// Replaces the global services for each test, so that progress, session and queued events do not
// leak from one to the next. The stories are emptied in place, because the dialog stub keeps
// pushing into that same array.
beforeEach(() => {
  stage = startFightData();
  stage.platform.director.runScene(new TestScene());
  run(1);
  server = new TestServer(stage.platform);
  stories.length = 0;
  const arcs = new ArcDatabase();
  arcs.add(new Arc("arc00"));
  game.PointsDatabase = new PointsDatabase([], arcs);
  game.MissionsDatabase = new MissionsDatabase([]);
  game.CampaignProgressService = new CampaignProgressService(
    new CampaignState(),
    game.PointsDatabase,
  );
  game.services.commandsProcessor = new CommandsProcessor();
  game.session = new SecuritySession("s1");
  initEventsQueue();
  game.PlayerEntity.playerHeroes.push(new PlayerHero(HERO, 5));
  game.PlayerEntity.team = [HERO, null, null];
  game.classes.createAndRunDialog = (_scene, id, _name, end) => void stories.push({ id, end });
  // The scripted calculator comes into being when the workflow creates its fight. Until then
  // `calculator` is unset or still belongs to the previous test, so use it only after
  // `enterFight()`.
  vi.spyOn(CalculatorFactory, "create").mockImplementation(() => {
    calculator = new ScriptedCalculator();
    return calculator.asCalculator();
  });
});

/**
 * With `hasStories` the fight gets an opening and a closing story, told apart by the ids "before"
 * and "after".
 */
function makeFight(uid: string, enemies = [MOB], hasStories = false): FightInfo {
  const fight = new FightInfo();
  fight.uid = uid;
  for (const id of enemies) fight.addEnemy(id, 5, 1, true);
  const { FIGHT_START, FIGHT_OVER } = DialogTriggerType;
  if (hasStories) {
    fight.dialogues = [
      { type: FIGHT_START, dialogueId: "before" },
      { type: FIGHT_OVER, dialogueId: "after" },
    ];
  }
  return fight;
}

const context = (unlockedHero?: UnlockedHero): FightContext => ({
  missionId: { arcUid: "arc00", pointUid: "arc00_p1" },
  missionRewards: Object.assign(new Rewards(), { account: { unlockedHero } }),
  fightIndex: 1,
});

/** Listens to everything that the workflow tells. */
function makeWorkflow(...fights: FightInfo[]) {
  const told: string[] = [];
  // The callback given here hears of a lost connection, while a refusal or an unknown fight
  // arrives as `eventFailed`. The two leave different words in `told`.
  const workflow = new FightWorkflow("owner", (owner) => told.push(`${owner} told of a failure`), {
    get: (uid) => fights.find((fight) => fight.uid === uid),
  });
  workflow.eventFailed.connect(() => told.push("failed"));
  workflow.eventReady.connect(() => told.push("ready"));
  workflow.eventFightIsFinished.connect(({ victory }) => told.push(victory ? "won" : "lost"));
  workflow.eventFinished.connect(() => told.push("finished"));
  workflow.eventQuitRequest.connect(() => told.push("quit"));
  return { workflow, told };
}

/**
 * The cast is unchecked: call this once the opening story, if there is one, has ended, or `scene`
 * will hold some other scene.
 */
function enterFight(): void {
  run();
  scene = stage.platform.director.getRunningScene() as FightScene;
}

/**
 * Searches the scene stored by `enterFight()`. Without a dialog there is no button block, and the
 * result is undefined instead of an error.
 */
function findButton(text: string): Button | undefined {
  const buttons = scene.getRootWidget()?.findChildByName("btn_block", true)?.getChildren() ?? [];
  return buttons.find((b): b is TextButton => b instanceof TextButton && b.getText() === text);
}

/**
 * Throws when the button is missing, so a press also proves that the dialog is there.
 */
function press(text: string): void {
  const button = findButton(text)!;
  button.onClicked.notify(button);
  run();
}

const health = { health_0: 10, health_1: 0, health_2: 0 };

// The player asks for "f1", which has no stories. Seeing "before" therefore shows that the
// server's "surprise" was taken.
test("the server may choose another fight; its stories frame it, and the end waits for both", () => {
  server.set("campaign/startFight", { success: true, id: 7, fightUid: "surprise" });
  server.set("campaign/finishFight", { success: true, account: { level: 3 }, missionState: "x" });
  const { workflow, told } = makeWorkflow(makeFight("f1"), makeFight("surprise", [MOB], true));
  workflow.run_continue("f1", context());
  run();
  expect(stories.map(({ id }) => id)).toEqual(["before"]);
  stories[0]!.end();
  enterFight();
  calculator.cmd.push("player", "victory", health);
  run(14);
  expect([stories[1]?.id, told]).toEqual(["after", ["won"]]);
  stories[1]!.end();
  // No frame runs in between: the server's answer is already in, so ending the story finishes the
  // workflow at once.
  expect(told).toEqual(["won", "finished"]);
  const [request] = server.sentTo("campaign/finishFight");
  expect(request!.body).toMatchObject({
    arcUid: "arc00",
    pointUid: "arc00_p1",
    id: 7,
    victory: true,
  });
  expect(workflow.getResult()).toMatchObject({ victory: true, missionState: "x" });
  // The account has risen from level 0: the player will be told.
  expect(game.eventsQueue.dequeueEvent()?.objectId).toBe(3);
});

test("a defeat has no closing story, and a late answer keeps the player waiting", () => {
  server.set("campaign/finishFight", "never");
  const { workflow, told } = makeWorkflow(makeFight("f1", [MOB], true));
  // `run_first` is handed the fight's id, 7, so the opening story is there without a start request
  // being answered first.
  workflow.run_first("f1", 7, context());
  stories[0]!.end();
  enterFight();
  calculator.cmd.push("player", "defeat", health);
  run(14);
  // The verdict is told at once, but "finished" has to wait for the server. The single story is
  // the opening one.
  expect([stories.length, told]).toEqual([1, ["lost"]]);
});

test("a result that did not reach the server is sent again when the player wants it", () => {
  server.set("campaign/finishFight", 500);
  const { workflow, told } = makeWorkflow(makeFight("f1", [MOB], true));
  workflow.run_first("f1", 7, context());
  stories[0]!.end();
  enterFight();
  calculator.cmd.push("player", "victory", health);
  run(14);
  // He reads the closing story first.
  expect(findButton("Try again")).toBeUndefined();
  stories[1]!.end();
  // The workflow's owner would lead him away from here.
  expect(told).toEqual(["won"]);
  // Changed before the press, so the second try succeeds where the first got a 500.
  server.set("campaign/finishFight", { success: true });
  press("Try again");
  expect(told.at(-1)).toBe("finished");
  // The repeated report has to equal the first, so that the server can recognise it and pay once.
  const [first, second] = server.sentTo("campaign/finishFight");
  expect(second!.body).toEqual(first!.body);
});

// In the first row the server agrees, but the lookup knows no fight called "gone", which counts as
// a failure just like a refusal.
test.each([
  {
    what: "an unknown fight",
    answer: { success: true, id: 7, fightUid: "gone" },
    told: ["failed"],
  },
  { what: "a refusal", answer: { success: false }, told: ["failed"] },
  { what: "a lost connection", answer: 500, told: ["owner told of a failure"] },
])("$what starts nothing", ({ answer, told: expected }) => {
  server.set("campaign/startFight", answer);
  const { workflow, told } = makeWorkflow(makeFight("f1"));
  workflow.run_manual("f1", context());
  run();
  // Continuing after a failure must neither start a fight nor tell anything more.
  workflow.continue();
  expect([told, workflow.isReady()]).toEqual([expected, false]);
});

test("a fight that was prepared waits for its start, and a refused end can be left", () => {
  server.set("campaign/startFight", { success: true, id: 7, fightUid: "f1" });
  server.set("campaign/finishFight", { success: false });
  const { workflow, told } = makeWorkflow(makeFight("f1", [MOB], true));
  workflow.run_manual("f1", context());
  run();
  expect(told).toEqual(["ready"]);
  workflow.continue();
  enterFight();
  // The fight has both stories, yet a prepared fight enters without its opening one, and the
  // defeat then leaves out the closing one.
  expect(stories).toEqual([]);
  calculator.cmd.push("player", "defeat", health);
  run(14);
  expect(told).toEqual(["ready", "lost"]);
  press("Leave");
  expect(told).toEqual(["ready", "lost", "failed"]);
});

// Kind 1 begins with the player's own hero and the unlocked one joins; kind 2 begins with the
// unlocked hero and the player's own joins.
test.each([
  { unlockType: 1, begins: [HERO], joins: ["zerethan_base"] },
  { unlockType: 2, begins: ["zerethan_base"], joins: [HERO] },
])("a hero of kind $unlockType joins when half of the first one's health is gone", (row) => {
  const unlocked = {
    uid: "zerethan_base",
    level: 4,
    instanceId: 9,
    unlockType: { fightId: 2, unlockType: row.unlockType, dialogId: "joins" },
  } as UnlockedHero;
  const { workflow } = makeWorkflow(makeFight("f1"));
  workflow.run_first("f1", 7, context(unlocked));
  enterFight();
  const party = scene.player.__teams[0]!;
  expect(party.map(({ state }) => (state as PlayerHero).heroId)).toEqual(row.begins);
  const { enter } = calculator;
  // Taken off its object above, `enter` needs the calculator handed back as `this`. It returns the
  // unit's id, by which the player finds the unit.
  const id = enter.call(calculator, 0, 0, row.begins[0]!);
  run();
  expect(stories).toEqual([]);
  // Exactly half is enough to trigger the story. The pause comes before the next frame, so the
  // story has to be held back until the scene goes on.
  scene.player.getUnit(id).onHealthValueChanged(0.5);
  scene.setPause(true);
  run();
  expect(stories).toEqual([]);
  scene.setPause(false);
  run();
  // The story itself pauses the fight, and its end lifts that pause.
  expect([stories.map((story) => story.id), scene.isPaused()]).toEqual([["joins"], true]);
  stories[0]!.end();
  expect(scene.isPaused()).toBe(false);
  const added = calculator.orders.map(([, member, partyId, place]) => [
    (member as { id: string }).id,
    partyId,
    place,
  ]);
  // The newcomer joins party 0 at place 1, next to the hero who began at place 0, and is ordered
  // just once.
  expect(added).toEqual([[row.joins[0], 0, 1]]);
});

test("the server learns how much health each enemy has kept", () => {
  const { workflow } = makeWorkflow(makeFight("f1"));
  workflow.run_first("f1", 7, context());
  enterFight();
  const unit = (id: string, share: number) => ({
    getId: () => id,
    getNormalizedHealth: () => share,
  });
  // Must be in place before the verdict, since the report reads the enemies when the fight ends.
  // Two units share the id "a": the later entry replaces the earlier one, so 0.5 is kept and not
  // 0.
  calculator.fightAI.unitsRight = [unit("a", 0), unit("b", 0.25), unit("a", 0.5)] as never;
  calculator.cmd.push("player", "defeat", health);
  // Three frames suffice, because the report leaves while the last blows are still being shown.
  run();
  const { missionState } = server.sentTo("campaign/finishFight")[0]!.body as never;
  expect(JSON.parse(decodeBase64(missionState))).toEqual({ a: 0.5, b: 0.25 });
});
