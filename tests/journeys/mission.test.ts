// From a mission's first fight to its container, with all that can go wrong on the way.
import { describe, expect, test, vi } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { runningRoot } from "#game/core/navigation/root_of";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import { AutofightResultModal } from "#game/modals/campaign/autofight_result/autofight_result_modal";
import { NotEnoughEnergyModal } from "#game/modals/money/not_enough_energy_modal";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { abilityHit } from "#game_core/fight/hit";
import { Scene } from "#platform/nodes/scene";
import { platform } from "#platform/platform";
import type { Account } from "../play/account";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const THREE_FIGHTS = "arc00_step002_point001";
const ONE_FIGHT = "arc01_step002_point001";
const WITH_GUEST = "arc01_step006_point001";
const HEAL = "cons_heal_1";
const START = "campaign/startFight";
const FINISH = "campaign/finishFight";
const ABORT = "campaign/abortMission";
/**
 * The way from the result to the end of the container: on from the result, open the chest, accept
 * what was in it.
 */
const TAKE_LOOT = ["btn_next", "btn_chest", "btn_ok"] as const;

/**
 * Starts a mission through its preview and returns right after the tap, without waiting for the
 * fight. The account is spread last, so a test can add fields or replace the place it starts from.
 */
async function begin(uid: string, account: Account = {}): Promise<Visitor> {
  const visitor = await play({ at: uid, ...account });
  await openPreview(visitor, uid);
  await visitor.tap("btn_fight");
  return visitor;
}

/**
 * The first five characters of a point's uid name its arc, such as arc00. A point that was not
 * passed gives undefined, not 0.
 */
const starsOf = (uid: string) =>
  game.CampaignProgressService.campaignState.getPassedPointState(uid.slice(0, 5), uid)
    ?.earnedStarsAmount;
/**
 * Reads the run from the server's state, not the client's. It is undefined when no mission is
 * under way.
 */
const runOf = async (visitor: Visitor) => (await (await visitor.me()).state()).run;

test("a new guest fights without a preview, opens his container and is back on the map", async () => {
  const visitor = await play({ act: 0 });
  await visitor.winFight();
  await visitor.isOn("FightResultScene");
  await visitor.tap("btn_next");
  await visitor.isOn("OpenContainersScene");
  // The second tap must not open the container again; the single item below would then be two.
  await visitor.doubleTap("btn_chest");
  await visitor.check();
  await visitor.tap("btn_ok");
  await visitor.until(() => !visitor.shows("btn_ok"), "The container stays open");
  const { inventory } = await (await visitor.me()).state();
  // Client and server have to agree on the loot after the container.
  expect(game.PlayerEntity.getInventory().getAll()).toEqual(inventory);
  expect(inventory).toHaveLength(1);
  expect(game.CampaignProgressService.teamIsLocked()).toBe(false);
});

test("the next fight waits for both the player and the server, whoever is late", async () => {
  const visitor = await begin(THREE_FIGHTS);
  // Holds back the server's answer until release is called, so that the player is the one who is
  // ready first.
  const release = visitor.network.delay(START);
  await visitor.winFight();
  const first = await visitor.isOn(FightScene);
  await visitor.doubleTap("btn_fight");
  await visitor.wait(3);
  // toBe compares the scene object itself: after three seconds and two taps it must still be the
  // first fight, not a new one that looks alike.
  expect(await visitor.isOn(FightScene)).toBe(first);
  release();

  await visitor.winFight();
  // Now the server is ready first, and the fight must not change until the player taps.
  const second = await visitor.isOn(FightScene);
  await visitor.wait(3);
  expect([await visitor.isOn(FightScene), visitor.shows("star_icon")]).toEqual([second, true]);
  await visitor.tap("btn_fight");

  await visitor.winFight();
  await visitor.isOn("FightResultScene");
  // Three fights need two such requests, as the first fight begins without one. The double tap
  // must not have added a third.
  expect([visitor.network.sent(START).length, starsOf(THREE_FIGHTS)]).toEqual([2, 3]);
});

test("a fight in which a hero fell earns no star", async () => {
  const visitor = await begin(THREE_FIGHTS);
  // Reports a victory with the first hero at zero health. The fight counts as won, but its star is
  // lost on the screen and in the server's run.
  (await visitor.enterFight()).onVictory({ health_0: 0, health_1: 9, health_2: 9 });
  await visitor.sees("info_block");
  expect([visitor.shows("star_icon"), (await runOf(visitor))?.stars]).toEqual([false, 0]);
});

test("after a reload the mission goes on where it was, and is not paid again", async () => {
  const visitor = await begin(THREE_FIGHTS, {
    // Sets only the amount and leaves the other fields of the energy as they are.
    edit: (player) => Object.assign(player.energy.pve, { value: 3 }),
  });
  await visitor.winFight();
  await visitor.reload();
  await visitor.isOn("MissionProgressFightScene");
  await visitor.sees("info_block");
  // A reload does not award the star of the finished fight a second time on the screen, though it
  // still counts towards the three at the end.
  expect(visitor.shows("star_icon")).toBe(false);
  // Starts at 2 because the first fight was won before the reload.
  for (let fight = 2; fight <= 3; fight++) {
    await visitor.tap("btn_fight");
    await visitor.winFight();
  }
  await visitor.isOn("FightResultScene");
  // The mission was started once, so its energy was paid once.
  expect(visitor.network.sent("campaign/startMission")).toHaveLength(1);
  expect(starsOf(THREE_FIGHTS)).toBe(3);
});

test("a hero who joins in a fight stays in the team over a reload, and goes with a defeat", async () => {
  const visitor = await begin(WITH_GUEST);
  // Reads the profile on each call, since the reload brings a new state.
  const team = () => game.Profile.getTeam().map(({ heroId }) => heroId);
  await visitor.winFight();
  expect(team()).toContain("ombrin_base");
  await visitor.reload();
  await visitor.tap("btn_fight");
  expect(team()).toContain("ombrin_base");
  await visitor.loseFight();
  await visitor.tap("btn_next");
  await visitor.isOn("CampaignMapScene");
  // The guest belongs to the run only: a defeat sends him off, and the point stays without any
  // stars.
  expect([team(), starsOf(WITH_GUEST)]).toEqual([["korvald_base"], undefined]);
});

test("nobody comes to help once the fight is lost", async () => {
  const visitor = await begin(WITH_GUEST);
  const { calculator } = await visitor.enterFight();
  // Strikes down the whole left side at once, in a mission where a hero would otherwise come to
  // join it.
  for (const hero of calculator.field.left.getUnits()!) {
    hero.onDamageReceived(calculator, abilityHit(undefined, "Fire", 1e9));
  }
  await visitor.isOn("FightResultScene");
  // Still only the one who began the fight; a helper would make it two.
  expect(calculator.fightAI.unitsLeft).toHaveLength(1);
});

test("a guest is the player's own, once, after a victory whose report was given up", async () => {
  const visitor = await begin(WITH_GUEST);
  const { fights } = game.MissionsDatabase.getMission(WITH_GUEST)!;
  // Plays each fight but the last, so that the loss below hits the report that ends the mission.
  for (const _ of fights.slice(1)) {
    await visitor.winFight();
    await visitor.tap("btn_fight");
  }
  // The server has taken the victory and only its answer is lost. Though the player then leaves,
  // the guest is his by the server's account.
  visitor.network.drop(FINISH, "after");
  await visitor.winFight();
  await visitor.tap("btn_leave");
  await visitor.isOn("CampaignMapScene");
  // The whole team is compared, so a guest who was added twice would show up in the last place.
  expect(game.PlayerEntity.team).toEqual(["korvald_base", "ombrin_base", null]);
});

test.each([
  { screen: "result", at: ONE_FIGHT, end: "loseFight", taps: ["btn_next"], wayOut: "btn_next" },
  { screen: "container", at: ONE_FIGHT, end: "winFight", taps: TAKE_LOOT, wayOut: "btn_back" },
  {
    screen: "new hero's welcome",
    at: WITH_GUEST,
    end: "winFight",
    taps: ["btn_ok"],
    wayOut: "btn_ok",
  },
] as const)("the $screen is no dead end when the map cannot be had", async (row) => {
  const visitor = await begin(row.at);
  await visitor[row.end]();
  // This mission has a second fight, and the hero's welcome comes only after the container.
  if (row.at === WITH_GUEST) {
    await visitor.tap("btn_fight");
    await visitor.winFight();
    await visitor.tapAll(...TAKE_LOOT);
  }
  visitor.expectError(/could not be loaded/);
  // Only the next load fails; later ones are real again, so the second try at leaving can succeed.
  // The failure arrives after 100 ms, with another scene already on top.
  vi.spyOn(game.services.assets, "loadBundles").mockImplementationOnce((_, done) => {
    platform.director.pushScene(new Scene());
    platform.timers.setTimeout(() => done("failed"), 100);
  });
  // The row's taps run into the failed load, the next closes the error, and the way out must then
  // still answer.
  await visitor.tapAll(...row.taps, "client_error_scene_modal_btn", row.wayOut);
  await visitor.isOn("DashboardScene");
});

describe("a fight that cannot be had", () => {
  test.each([
    { mishap: "refuse", says: "dialog_server_success_false" },
    { mishap: "drop", says: "dialog_server_fail" },
  ] as const)("$mishap: the panel says why, and tries again", async ({ mishap, says }) => {
    const visitor = await begin(THREE_FIGHTS);
    // Two mishaps are queued: one meets the request that follows the victory, the other the first
    // retry. The second retry gets through.
    visitor.network[mishap](START);
    visitor.network[mishap](START);
    await visitor.winFight();
    await visitor.reads(says);
    // The field holds the darkness that swept over it.
    expect((await visitor.isOn(FightScene)).getGameObjectsRootNode().visible).toBe(false);
    await visitor.tap("btn_try_again");
    // The button must come back after the failed retry, or the player would be stuck.
    await visitor.sees("btn_try_again");
    await visitor.check();
    await visitor.tap("btn_try_again");
    await visitor.winFight();
    // The server holds the fight won before the mishaps and the one won after them, each once.
    expect((await runOf(visitor))?.finishedFights).toHaveLength(2);
  });

  test("can be left by the panel", async () => {
    const visitor = await begin(THREE_FIGHTS);
    visitor.network.drop(START);
    await visitor.winFight();
    await visitor.tap("btn_back");
    await visitor.tap("chapter_leave_btn_ok");
    await visitor.isOn("CampaignMapScene");
    // Leaving by the panel also ends the run on the server, so nothing is left to resume.
    expect(await runOf(visitor)).toBeUndefined();
  });
});

test("a training that ends over the container is told on the map, when the new hero has joined", async () => {
  const uid = "arc02_step002_point003";
  const heroes = ["vorrel_base"];
  const visitor = await begin(uid, {
    rich: true,
    heroes,
    // Gives the last hero of the list plenty of experience, so that the training below has
    // something to turn into levels.
    edit: (player) => Object.assign(player.heroes.at(-1)!, { exp: 1_000_000 }),
  });
  await visitor.winFight();
  await visitor.tap("btn_fight");
  await visitor.winFight();
  await visitor.tap("btn_next");
  await visitor.isOn("OpenContainersScene");
  const playerHero = game.PlayerEntity.getPlayerHeroById("vorrel_base")!;
  // The training is started while the container is on the screen, and the hour that passes ends it
  // there. Its news must not break in on the container or on the new hero's scene.
  game.TrainingService.startTraining(playerHero, { widget: runningRoot(), playerHero });
  await visitor.settle();
  await visitor.passTime(3_600_000);
  await visitor.tapAll("btn_chest", "btn_ok");
  await visitor.isOn("HeroUnlockScene");
  await visitor.wait(1);
  await visitor.tap("btn_ok");
  await visitor.isOn("CampaignMapScene");
  // The level-up is told only here, after the new hero has been welcomed and the map is back.
  await visitor.sees("HeroLevelUpModal");
  expect(game.PlayerEntity.getPlayerHeroById("brannoc_base")).toBeDefined();
});

test("a new enemy is introduced once the player has closed the pause menu", async () => {
  const visitor = await begin(ONE_FIGHT);
  await visitor.tap("btn_pause");
  // Long enough for the introduction to appear if the pause did not hold it back.
  await visitor.wait(2);
  expect(visitor.shows("character_description")).toBe(false);
  await visitor.tap("btn_back");
  await visitor.sees("character_description");
  await visitor.tap("btn_next");
  // The fight must go on normally after the pause and the introduction.
  await visitor.winFight();
});

test("the pause menu leaves the mission only once the server agrees", async () => {
  const visitor = await begin(ONE_FIGHT);
  await visitor.enterFight();
  await visitor.tap("btn_pause");
  // Only the first request to leave is refused. After the message is closed, the same two taps are
  // repeated and succeed.
  visitor.network.refuse(ABORT);
  await visitor.tapAll("btn_quit", "chapter_leave_btn_ok");
  await visitor.reads("dialog_server_success_false");
  await visitor.tapAll("OK", "btn_quit", "chapter_leave_btn_ok");
  await visitor.isOn("CampaignMapScene");
  expect(await runOf(visitor)).toBeUndefined();
});

test.each([{ reloads: false }, { reloads: true }])(
  "a mission that is left while the line is down stays left (reloading at once: $reloads)",
  async ({ reloads }) => {
    const visitor = await begin(THREE_FIGHTS);
    await visitor.winFight();
    // The request to end the mission cannot get out, yet the player reaches the map. What remains
    // is to tell the server later.
    visitor.network.isDown = true;
    await visitor.tapAll("btn_back", "chapter_leave_btn_ok", "OK");
    await visitor.isOn("CampaignMapScene");
    visitor.network.mend();
    // Without an immediate reload the page has three seconds to tell the server itself. With one,
    // the wish to leave has to outlive the page.
    if (!reloads) await visitor.wait(3);
    await visitor.reload();
    // An unfinished run would lead back to the mission instead of the dashboard.
    await visitor.isOn("DashboardScene");
    expect(await runOf(visitor)).toBeUndefined();
  },
);

test("a start whose answer is lost is asked for again without energy", async () => {
  // A first visit only serves to read the price, which must be known before the account of the
  // second one is set up.
  const { energyCost } = await play({ at: ONE_FIGHT }).then(
    () => game.MissionsDatabase.getMission(ONE_FIGHT)!,
  );
  const visitor = await play({
    at: ONE_FIGHT,
    // Exactly enough for one start, so paying twice is impossible.
    edit: (player) => Object.assign(player.energy.pve, { value: energyCost }),
  });
  await openPreview(visitor, ONE_FIGHT);
  // The server starts the mission and takes the energy, but the client does not hear of it. The
  // second tap on the fight must get in with nothing left to pay.
  visitor.network.drop("campaign/startMission", "after");
  await visitor.tapAll("btn_fight", "OK", "btn_fight");
  await visitor.isOn(FightScene);
  expect((await (await visitor.me()).state()).energy.pve.value).toBe(0);
});

test("a mission that an automatic fight has ended costs energy again", async () => {
  const visitor = await begin(ONE_FIGHT, { heroLevel: 12 });
  await visitor.isOn(FightScene);
  // Leaves the first mission unfinished, so that its run is still open when the other point is
  // fought automatically.
  await visitor.reload();
  await openPreview(visitor, "arc00_step003_point001");
  await visitor.tap("btn_autofight");
  await visitor.until(() => Navigator.currentModals[0] instanceof AutofightResultModal);
  // Empties the energy on the server and restarts its clock, so that no point is restored
  // meanwhile. The client learns of it through loadResources.
  await (await visitor.me()).edit((player) => {
    player.energy.pve = { value: 0, restoresSince: platform.now() };
  });
  Server.loadResources(undefined);
  await openPreview(visitor, ONE_FIGHT);
  await visitor.tap("btn_fight");
  // Were the old run still open, the mission would go on for free. The question for energy proves
  // that it has ended.
  await visitor.until(() => Navigator.currentModals[0] instanceof NotEnoughEnergyModal);
});

test("a guest who comes after the fight takes no star from those who fought", async () => {
  const visitor = await begin(WITH_GUEST);
  // Only the first hero began this fight, so the zeros of the other two must not cost the star. A
  // zero for the first one would.
  (await visitor.enterFight()).onVictory({ health_0: 9, health_1: 0, health_2: 0 });
  await visitor.skipStory();
  await visitor.sees("info_block");
  expect([visitor.shows("star_icon"), (await runOf(visitor))?.stars]).toEqual([true, 1]);
});

test("a rune thrown in a fight that is left is the player's still, as the server has it", async () => {
  // Two runes, so that one remains after the throw and a return to 2 is told apart from no change
  // at all.
  const visitor = await begin(ONE_FIGHT, { consumables: 2 });
  const inStock = () => game.PlayerEntity.getConsumableInventory().getItemAmount(HEAL);
  await visitor.pressOn(() => visitor.shows("btn_consumable"), "No fight came");
  const fight = await visitor.isOn(FightScene);
  const rune = visitor.find({ name: "btn_consumable", nth: 0 });
  // The button takes a while to be ready, and pauses come in between; a tap before that would be
  // lost.
  await visitor.pressOn(() => rune.isEnabled() && !fight.isPaused(), "The rune is never ready");
  await visitor.tap(rune);
  const [hero] = fight.getSelectTargetWorkflow()!.getTargets();
  // Chooses the target through the same signal that the layer gives, without a touch on the field.
  fight.targetIndicatorsLayer.onTargetSelected.notify(hero!);
  // The client takes the rune off at once, during the fight.
  await visitor.until(() => inStock() === 1, "The rune is not used up");
  await visitor.tapAll("btn_pause", "btn_quit", "chapter_leave_btn_ok");
  await visitor.isOn("CampaignMapScene");
  const { consumables } = await (await visitor.me()).state();
  // With the fight left, both sides count two again: the client has undone its own deduction.
  expect([inStock(), consumables[HEAL]]).toEqual([2, 2]);
});

describe("the end of a fight", () => {
  test("whose answer is lost is sent again, and paid once", async () => {
    const visitor = await begin(ONE_FIGHT);
    const items = game.PlayerEntity.getInventory().getAll().length;
    // The server has already booked the victory when the client asks again, so the repeat must not
    // be paid as a new one.
    visitor.network.drop(FINISH, "after");
    await visitor.winFight();
    await visitor.doubleTap("btn_try_again");
    await visitor.isOn("FightResultScene");
    // Each repeat must equal the first report. At least one has to exist, otherwise the loop below
    // would check nothing.
    const [first, ...others] = visitor.network.sent(FINISH);
    expect(others.length).toBeGreaterThan(0);
    for (const other of others) expect(other).toEqual(first);
    const { inventory } = await (await visitor.me()).state();
    // One item more than before, on the server and in the client, although the report was sent
    // more than once.
    expect(inventory).toHaveLength(items + 1);
    expect(game.PlayerEntity.getInventory().getAll()).toEqual(inventory);
  });

  // Each row names the trouble, brings it about together with the victory, and tells the screen
  // where the player ends up. The star must be there in all of them.
  test.each<[string, (visitor: Visitor) => Promise<unknown>, string]>([
    [
      "an hour without a line",
      async (visitor) => {
        visitor.network.isDown = true;
        await visitor.winFight();
        await visitor.passTime(3_600_000);
        visitor.network.mend();
        await visitor.tap("btn_try_again");
      },
      "FightResultScene",
    ],
    [
      "a sleep without a line",
      async (visitor) => {
        visitor.network.isDown = true;
        await visitor.winFight();
        // The device sleeps for five minutes with the report unsent. The way back is a fresh start
        // at the dashboard, not the result.
        await visitor.sleep(300_000);
        visitor.network.mend();
        await visitor.tap("btn_retry");
      },
      "DashboardScene",
    ],
    [
      "a session that the server has forgotten",
      async (visitor) => {
        // The session is lost before the victory is reported, so the report itself meets a server
        // that no longer knows the visitor.
        visitor.network.loseSession();
        (await visitor.enterFight()).onVictory({ health_0: 9, health_1: 9, health_2: 9 });
      },
      "DashboardScene",
    ],
  ])("outlasts %s", async (_, win, screen) => {
    const visitor = await begin(ONE_FIGHT);
    // The fight must be running before the trouble starts, since a start could not get through
    // without the line.
    await visitor.enterFight();
    await win(visitor);
    await visitor.isOn(screen as "DashboardScene");
    expect(starsOf(ONE_FIGHT)).toBe(1);
  });

  test("can be given up without a connection", async () => {
    const visitor = await begin(ONE_FIGHT);
    await visitor.enterFight();
    visitor.network.isDown = true;
    await visitor.winFight();
    await visitor.tap("btn_leave");
    await visitor.isOn("CampaignMapScene");
    await visitor.check();
    // The team must be free to change again, although the server could not confirm the end.
    expect(game.CampaignProgressService.teamIsLocked()).toBe(false);
  });

  test("that is lost and has no record is a defeat without rewards", async () => {
    const visitor = await begin(ONE_FIGHT);
    // The answer is a success that carries nothing about the fight. The client must still show the
    // defeat and let the player go on to the map.
    visitor.network.answer(FINISH, { success: true });
    await visitor.loseFight();
    await visitor.reads("fight_defeat");
    await visitor.tap("btn_next");
    await visitor.isOn("CampaignMapScene");
  });
});
