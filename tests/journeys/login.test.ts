// From the first visit on, and whatever may happen to the connection.
import { expect, test } from "vitest";
import { tellAccountLevel } from "#game/client/events/tell_account_level";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { platform } from "#platform/platform";
import { consumableSlots, fightEnd } from "#server/testing/test_player";
import { ANY_PATH, askForAnything } from "../play/ask_for_anything";
import { FULL_FIGHT, openFight, unitsOf, VETERAN } from "../play/fights";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const SECOND_MISSION = "arc00_step002_point001";
const MINUTE_MS = 60_000;

test("a guest lands in his first fight, is known when he comes back, and keeps what he wins", async () => {
  const visitor = await play();
  await visitor.tap("btn_guest");
  await visitor.skipStory();
  await visitor.isOn("FightScene");
  // Kept to prove after two reloads that the guest is still the same player and was not made anew.
  const playerId = game.PlayerEntity.getId();

  await visitor.reload();
  // Without a second argument the request is cut off before the server acts on it. The victory is
  // therefore still unknown there, and the second try has to deliver it.
  visitor.network.drop("campaign/finishFight");
  await visitor.winFight();
  await visitor.tap("btn_try_again");
  await visitor.isOn("FightResultScene");

  await visitor.reload();
  await visitor.isOn("DashboardScene");
  // These values are read after the last reload, so they come from a new login and not from what
  // the fight left in memory.
  expect(game.PlayerEntity.getId()).toBe(playerId);
  expect(game.PlayerEntity.playerHeroes[0]).toMatchObject({ heroId: "korvald_base", exp: 100 });
  expect(game.Profile.getResources()).toMatchObject({ softCurrency: 600 });
});

test("a login that does not get through is tried again", async () => {
  // The loss has to be planned in this hook, because play itself goes through the login and a
  // later plan would come too late.
  const visitor = await play({}, { before: ({ network }) => network.drop("auth") });
  await visitor.reads("Failed to connect to server");
  await visitor.tap("btn_retry");
  await visitor.isOn("DashboardScene");
  expect(game.CampaignProgressService.getCurrentPoint()?.pointUid).toBe("arc00_step001_point002");
});

test.each(["[{", "{}", '[null, { "path": "auth" }]'])(
  "what is left unreadable on the device (%s) keeps nobody out",
  async (text) => {
    const visitor = await play(
      {},
      { before: ({ tab }) => tab.storage.setItem("server.unheard", text) },
    );
    await visitor.isOn("DashboardScene");
  },
);

test("the player sees that an answer is late, until it comes", async () => {
  const visitor = await play({});
  // The delay lasts until the returned function is called, so the test decides when the answer
  // arrives.
  const release = visitor.network.delay(ANY_PATH);
  askForAnything();
  await visitor.wait(5);
  expect(visitor.texts()).toContain("Connection to server...");
  release();
  await visitor.settle();
  expect(visitor.texts()).not.toContain("Connection to server...");
});

// The last column is the name that the server holds afterwards. A refused request, or one lost on
// the way there, leaves "Ann"; one that lost its answer or waits for it has already stored "Bo".
test.each<[string, (network: Visitor["network"]) => unknown, string, string]>([
  ["is refused", (network) => network.refuse(ANY_PATH), "Request failed", "Ann"],
  ["is lost", (network) => network.drop(ANY_PATH), "Cannot reach game server", "Ann"],
  [
    "loses its answer",
    (network) => network.drop(ANY_PATH, "after"),
    "Cannot reach game server",
    "Bo",
  ],
  ["is never answered", (network) => network.delay(ANY_PATH), "Cannot reach game server", "Bo"],
])(
  "when a request %s the player is told, and goes on in the same session",
  async (_, plan, words, storedName) => {
    const visitor = await play({ name: "Ann" });
    const me = await visitor.me();
    plan(visitor.network);
    askForAnything("Bo");
    await visitor.reads(words);
    expect((await me.state()).name).toBe(storedName);
    await visitor.tap("btn_close");
    await visitor.doesNotRead(words);

    // The second request goes through on the same connection plan, which shows that one plan
    // spoils one request and that the game has not locked itself up.
    askForAnything("Cleo");
    await visitor.settle();
    expect((await me.state()).name).toBe("Cleo");
    // One login in all: a failed request must not be taken for a lost session.
    expect(visitor.network.sent("auth")).toHaveLength(1);
  },
);

test("a session that the server has forgotten is replaced, and the screen with it", async () => {
  const visitor = await play({});
  const screen = await visitor.isOn("DashboardScene");
  const session = game.session.getUid();
  // The new login is held back, so that the notice stays long enough to be read.
  const letIn = visitor.network.delay("auth");
  // One day, 24 * 60 * 60,000 = 86,400,000 ms, passes on the server's clock, so the session is too
  // old there while the game still holds on to it.
  visitor.server.moveClock(24 * 60 * MINUTE_MS);
  askForAnything();
  await visitor.reads("Your session was interrupted");
  letIn();
  await visitor.settle();
  // Both screens are of the same kind, so the objects are compared: the dashboard must have been
  // built again.
  expect(await visitor.isOn("DashboardScene")).not.toBe(screen);
  expect(game.session.getUid()).not.toBe(session);
});

test("a session that ends while the next screen's files are on their way is replaced on that screen", async () => {
  const visitor = await play({ act: 2 });
  const letIn = visitor.network.delay("auth");
  // Within a frame, before any file can come.
  platform.timers.setTimeout(() => {
    // The change of screen must begin before the session is ended. In the other order the new
    // login would start from the dashboard, which is not the case meant here.
    Navigator.startOrContinueCampaignFromMap();
    game.session.invalidate();
  }, 1);
  await visitor.isOn("CampaignMapScene");
  await visitor.reads("Your session was interrupted");
  letIn();
  await visitor.isOn("DashboardScene");
  await visitor.settle();
  // The notice of the interruption must not outlive the screen on which it appeared.
  expect(Navigator.currentModals).toEqual([]);
});

test("a new enemy who is introduced during a new login doesn't keep the player from trying it again", async () => {
  const visitor = await play(VETERAN);
  const fight = await openFight(visitor, FULL_FIGHT);
  // Makes the new login fail partway, which is what brings up the retry button that is tapped
  // below.
  visitor.network.drop("profile/load");
  visitor.network.loseSession();
  askForAnything();
  await visitor.reads("Your session was interrupted");
  // The introduction comes while the login's own notice is up. If it covered that notice, the tap
  // on the retry button would fail.
  fight.announceMob(unitsOf(fight).at(-1)!);
  await visitor.tap("btn_retry");
  await visitor.isOn("DashboardScene");
});

test("a game that stays open keeps its session, and its energy comes back", async () => {
  const visitor = await play({ edit: (player) => Object.assign(player.energy.pve, { value: 0 }) });
  await visitor.passTime(9.5 * MINUTE_MS);
  expect(game.Profile.getResources().pveEnergy).toBe(12);
  // With the first span this makes 62 minutes. At the pace of 12 in 9.5 minutes about 78 would be
  // due, so the 20 shows that the filling does not go on at that pace.
  await visitor.passTime(52.5 * MINUTE_MS);
  expect(visitor.network.sent("auth")).toHaveLength(1);
  expect(game.Profile.getResources().pveEnergy).toBe(20);
});

test("who wakes up without a connection gets back into the mission that he has begun elsewhere", async () => {
  const visitor = await play({});
  const playerId = game.PlayerEntity.getId();
  // Speaks to the server as the same player, past the running game, which therefore knows nothing
  // of the mission begun here.
  const elsewhere = await visitor.me();
  const { fight } = await elsewhere.post("campaign/startMission", {
    team: ["korvald_base"],
    fight: {
      arcUid: "arc00",
      pointUid: SECOND_MISSION,
      fightUid: "",
      equippedConsumables: consumableSlots([]),
    },
  });
  // Ends one fight of the mission and leaves the mission itself open, which is why the login leads
  // to its progress screen.
  await elsewhere.post("campaign/finishFight", fightEnd(SECOND_MISSION, fight.id));

  visitor.network.isDown = true;
  await visitor.sleep(4 * MINUTE_MS);
  await visitor.reads("Failed to connect to server");
  // The line has to be back before the retry, or the retry would meet the same failure.
  visitor.network.mend();
  await visitor.tap("btn_retry");
  await visitor.isOn("MissionProgressFightScene");
  expect(game.PlayerEntity.getId()).toBe(playerId);
});

test("a new login brings each waiting card once, and a rank that is still to be told", async () => {
  const visitor = await play({
    act: 2,
    level: 3,
    edit({ heroes: [hero] }) {
      hero!.training = { startedAt: 0, endsAt: 1, skipCost: 0 };
    },
  });
  const { levelId } = game.Profile.getHeroes().getByIndex(0)!;
  // The rank is raised on the server, and the call below tells the game of it, so the news is
  // still waiting when the game goes to sleep.
  await (await visitor.me()).edit((player) => {
    player.level = 4;
  });
  tellAccountLevel(4);
  // Two rounds, so that a card that was queued again at each return would be there more than once.
  for (const _ of [1, 2]) {
    await visitor.wait(1);
    await visitor.sleep(5 * MINUTE_MS);
    await visitor.isOn("DashboardScene");
  }
  await visitor.wait(1);
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  await visitor.reads("unlockPvp");
  await visitor.rest();
  // Exactly two cards may wait. The two taps below clear them, and the empty list after that shows
  // that no copy was hiding behind.
  expect(Navigator.currentModals).toHaveLength(2);
  await visitor.tapAll("btn_ok", "btn_ok");
  await visitor.wait(2);
  expect(Navigator.currentModals).toEqual([]);
  // The training was over before the first login, and it must count once, not once for each
  // return: from level 3, say, to 4 and not to 5.
  expect(game.Profile.getHeroes().getByIndex(0)!.levelId).toBe(levelId + 1);
});
