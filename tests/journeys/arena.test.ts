// A visit to the arena against the real server, with all that can go wrong on the way.
import { describe, expect, test, vi } from "vitest";
import { Button } from "#engine/ui/button";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { HeroStatus } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import type { Account } from "../play/account";
import { findOpponent, inLobby, openArena, startArenaFight } from "../play/arena";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

/**
 * The same paths serve to count, refuse or drop the page's requests and to post directly.
 */
const OPPONENT = "pvp/requestOpponent";
const SKIP = "pvp/repickOpponent";
const START = "pvp/startFight";
const FINISH = "pvp/finishFight";

/**
 * `arrive`, `meet` and `fight` build on each other: the arena's screen, then an opponent in the
 * lobby, then a running fight. The account's fields come last in the spread, so a test can replace
 * the act.
 */
async function arrive(account: Account = {}): Promise<Visitor> {
  const visitor = await play({ act: 3, ...account });
  await openArena(visitor);
  return visitor;
}

async function meet(account: Account = {}): Promise<Visitor> {
  const visitor = await arrive(account);
  await findOpponent(visitor);
  return visitor;
}

async function fight(account: Account = {}): Promise<Visitor> {
  const visitor = await meet(account);
  await startArenaFight(visitor);
  return visitor;
}

/**
 * Asks the server, so that a test can compare what is stored there with what the page shows.
 */
const stateOf = async (visitor: Visitor) => (await visitor.me()).state();
const opponentOf = (visitor: Visitor) => visitor.texts("right_party_info_block");
/**
 * Drops everything but digits, so "1 234" becomes 1234 and a sign is lost. A label that is absent
 * gives NaN, which equals no expected number.
 */
const numberOn = (visitor: Visitor, name: string) =>
  Number(visitor.texts(name)[0]?.replace(/\D/g, ""));

test("a replaced hero fights in the arena alone, and the lobby counts with him", async () => {
  const visitor = await arrive({ heroes: "all" });
  // A copy, so that a change to the live team cannot also change what is expected.
  const campaignTeam = [...game.PlayerEntity.team];
  await visitor.tap({ name: "btn_edit", nth: 1 });
  await visitor.tap("btn_replace");
  await visitor.tap("cindra_base");
  await visitor.tap("btn_in_team");
  await visitor.isOn("TeamSelectionScene");
  const team = game.Profile.getPvpTeam();
  const ids = team.map(({ heroId }) => heroId);
  const power = team.reduce((sum, hero) => sum + hero.power, 0);
  expect(numberOn(visitor, "arena_power_label")).toBe(power);

  await findOpponent(visitor);
  expect(ids).toContain("cindra_base");
  // The replacement must reach the arena's team only; the campaign's stays as it was.
  expect(await stateOf(visitor)).toMatchObject({ team: campaignTeam, pvpTeam: ids });
  expect(numberOn(visitor, "heroes_power_lbl")).toBe(power);
  // Counts how many of the two synergy marks are visible on one avatar.
  const pipsOf = (index: number) =>
    ["synergy1", "synergy2"].filter((name) => visitor.shows({ name, in: `avatar${index}` })).length;
  const synergiesIn = (members: string[]) =>
    team.map((hero) => game.services.synergy.querySynergyOfTeamMember(hero, members).length);
  expect([0, 1, 2].map(pipsOf)).toEqual(synergiesIn(ids));
  // Guards the check above: if both teams gave equal counts, it could not tell which of them the
  // lobby had counted with.
  expect(synergiesIn(ids)).not.toEqual(synergiesIn(campaignTeam as string[]));
});

test("during a mission only the heroes who are not on it can change their equipment", async () => {
  const visitor = await arrive({ heroes: "all" });
  // No mission is running here, so the lock is pretended.
  vi.spyOn(game.services.campaignProgressService, "teamIsLocked").mockReturnValue(true);
  await visitor.tapAll("btn_edit", "btn_replace", "cindra_base", "btn_in_team");
  await visitor.isOn("TeamSelectionScene");
  for (const nth of [0, 1]) await visitor.tap({ name: "btn_edit", nth });
  const buttons = visitor.findAll("btn_inventory");
  // The hero who was just put in is not on the mission and may change; the one beside him is.
  expect(buttons.map((button) => button.isEnabled())).toEqual([true, false]);
});

describe("the lobby", () => {
  test("lets no tap through to the team's screen", async () => {
    const visitor = await arrive();
    // Noted before the lobby covers them, so that the taps later go to bare points of the screen,
    // whatever lies on top.
    const beneath = ["btn_edit", "btn_figure", "player_info"].map((name) => visitor.centreOf(name));
    await findOpponent(visitor);
    for (const point of beneath) await visitor.tap(point);
    await visitor.tap(inLobby("btn_back"));
    await visitor.isOn("TeamSelectionScene");
    // The edit button brings this one up, so its absence shows that no tap got through.
    expect(visitor.shows("btn_replace")).toBe(false);
  });

  test("keeps its opponent until a skip is paid, and says when the gold is short", async () => {
    const visitor = await meet({
      heroLevel: 9,
      // Just enough for one skip: the first leaves 0, and the second is turned down.
      edit: (player) => Object.assign(player, { soft: 90 }),
    });
    // Kept across the reload, since the page must get the same opponent back from the server.
    const first = opponentOf(visitor);
    await visitor.reload();
    await openArena(visitor);
    await findOpponent(visitor);
    expect(opponentOf(visitor)).toEqual(first);

    await visitor.tap("btn_skip");
    const { soft, match } = await stateOf(visitor);
    // What is shown must be the server's opponent, and a different one from before the skip.
    expect([soft, opponentOf(visitor)[0]]).toEqual([0, match?.opponent.name]);
    expect(opponentOf(visitor)).not.toEqual(first);
    expect(numberOn(visitor, "mobs_power_lbl")).toBe(
      match?.opponent.heroes.reduce((sum, { power }) => sum + power, 0),
    );
    await visitor.tap("btn_skip");
    await visitor.reads("Not enough Gold");
    // Only the paid skip was sent; the page itself notices that the gold is short.
    expect(visitor.network.sent(SKIP)).toHaveLength(1);
  });

  test("comes back after a rune was chosen, and the rune goes into the fight", async () => {
    const visitor = await meet({ consumables: 2 });
    const opponent = opponentOf(visitor);
    await visitor.tap("btn_consumable_2");
    await visitor.tap("btn_use");
    await visitor.sees("PvpLobby");
    expect(opponentOf(visitor)).toEqual(opponent);
    // Slots count from 0, so the second button fills index 1.
    const rune = game.Profile.getConsumables().getEquippedConsumablesSlots()[1]?.id;
    expect(rune).toBeTruthy();
    await startArenaFight(visitor);
    await visitor.wait(3);
    // The rune is followed from the profile into the scene, and on the next line into the server's
    // record of the fight.
    expect((await visitor.isOn(FightScene)).__consumables[1]?.getConsumableId()).toBe(rune);
    expect((await stateOf(visitor)).arenaFight?.slots[1]).toBe(rune);
  });

  test("holds the fight back while a hero trains", async () => {
    const visitor = await meet();
    const hero = game.Profile.getPvpTeam()[1]!;
    // Both states in turn, so that the button must also come back once the training is over.
    for (const status of [HeroStatus.Training, HeroStatus.Available]) {
      hero.status = status;
      await visitor.wait(0.1);
      const isEnabled = visitor.find(inLobby("btn_fight"), Button).isEnabled();
      expect(isEnabled).toBe(status === HeroStatus.Available);
    }
  });
});

test("without energy the refill comes first, and then the opponent by himself", async () => {
  const visitor = await arrive({
    rich: true,
    edit: (player) => Object.assign(player.energy.pvp, { value: 0 }),
  });
  await visitor.tap("btn_fight");
  // The missing energy must be noticed before any opponent is requested.
  expect(visitor.network.sent(OPPONENT)).toHaveLength(0);
  await visitor.tap("btn_restore");
  // There is no second tap on the fight button: the refill itself must carry on with the search.
  await visitor.sees("PvpLobby");
});

test.each([
  { path: OPPONENT, button: "btn_fight" },
  { path: SKIP, button: "btn_skip" },
  { path: START, button: "btn_fight" },
])("a refused $path is told, and may be asked again", async ({ path, button }) => {
  // The first opponent is requested from the arena's screen, while a skip and a start need the
  // lobby to be open.
  const visitor = path === OPPONENT ? await arrive() : await meet();
  // The fight button's name exists on both screens, so inside the lobby it has to be narrowed
  // down.
  const target = path === OPPONENT ? button : inLobby(button);
  const before = visitor.network.sent(path).length;
  visitor.network.refuse(path);
  await visitor.tap(target);
  await visitor.sees("dialog_server_success_false");
  await visitor.tap("OK");
  await visitor.tap(target);
  // One more for the refused try and one for the repeated one.
  expect(visitor.network.sent(path)).toHaveLength(before + 2);
});

test("a start whose answer is lost leads to the dashboard, and back there costs no more", async () => {
  const visitor = await meet();
  // "after" loses only the answer: the server has already started the fight and taken the energy.
  visitor.network.drop(START, "after");
  await visitor.tap(inLobby("btn_fight"));
  await visitor.tap("OK");
  await visitor.isOn("DashboardScene");
  await visitor.tap("btn_continue");
  await startArenaFight(visitor);
  // The same 4 that a single paid fight leaves, so the second start was free.
  expect((await stateOf(visitor)).energy.pvp.value).toBe(4);
});

test("a skip whose answer is lost leads to the opponent that was paid for", async () => {
  const visitor = await meet();
  const { soft } = await stateOf(visitor);
  visitor.network.drop(SKIP, "after");
  await visitor.tapAll("btn_skip", "OK");
  await visitor.isOn("DashboardScene");
  await visitor.tap("btn_continue");
  await findOpponent(visitor);
  const paid = await stateOf(visitor);
  // The gold is gone although the page never heard of it, so the opponent shown must be the one
  // that the server stored for it.
  expect([opponentOf(visitor)[0], paid.soft < soft]).toEqual([paid.match?.opponent.name, true]);
  await startArenaFight(visitor);
});

test("with only the first act open, heroes of the last are fought to the end", async () => {
  const visitor = await arrive({
    act: 1,
    level: 4,
    // Both players get the same high rating, so that the search can bring them together.
    edit: (player) => Object.assign(player, { rating: 9000 }),
  });
  const rival = await visitor.server.addPlayer({ act: 8, heroes: "all", consumables: 3 });
  const latest = (await rival.state()).heroes.slice(-3).map(({ heroId }) => heroId);
  await rival.edit((player) => Object.assign(player, { pvpTeam: latest }));
  const me = await visitor.me();
  // Searches until the rival comes up. The stored match has to be cleared each time, because an
  // opponent is otherwise kept until a skip is paid.
  for (let skips = 0; (await me.state()).match?.opponentId !== rival.id; skips++) {
    await rival.edit((player) => Object.assign(player, { rating: 9000 }));
    await me.edit((player) => Object.assign(player, { match: undefined }));
    await me.post(OPPONENT, { heroes: ["korvald_base"] });
    // Ends a search that finds nobody: the check fails after the 61st request.
    expect(skips).toBeLessThan(60);
  }
  await findOpponent(visitor);
  await startArenaFight(visitor);
  await visitor.wait(25);
  await visitor.isOn("FightResultScene");
  // Sixteen points pass from the loser to the winner: 9000 becomes 8984 for the visitor and 9016
  // for the rival.
  expect([(await me.state()).rating, (await rival.state()).rating]).toEqual([8984, 9016]);
});

test("a victory leads to a fresh board, and from there to the map as it was left", async () => {
  const visitor = await play({ act: 3, edit: (player) => Object.assign(player, { rating: 1777 }) });
  Navigator.startOrContinueCampaignFromMap();
  await visitor.isOn("CampaignMapScene");
  // Moves the map away from its starting place; otherwise a map that was reset would look the same
  // as one that was restored.
  await visitor.drag({ x: 800, y: 200 }, { x: -400 });
  await visitor.wait(3);
  await visitor.tap("btn_leaderboard");
  await visitor.isOn("LeaderboardScene");
  await visitor.wait(1);
  await visitor.tap("btn_back");
  await visitor.tap("btn_arena");
  // A copy, because comparing the live object with itself would prove nothing.
  const left = { ...game.CampaignProgressService.getCurrentMapState() };
  expect(left.mapOffset).not.toBe(0);
  await findOpponent(visitor);
  await startArenaFight(visitor);
  await visitor.winFight();
  await visitor.tap("btn_next");
  await visitor.isOn("LeaderboardScene");
  expect(platform.audio).toMatchObject({ music: expect.stringContaining("Menu_theme") });
  await visitor.wait(6);
  const { rating } = await stateOf(visitor);
  // White space is taken out of the texts, since a number may be shown with its digits in groups.
  expect(visitor.texts().map((text) => text.replace(/\s/g, ""))).toContain(String(rating));
  await visitor.tap("btn_back");
  await visitor.isOn("CampaignMapScene");
  await visitor.wait(1);
  await visitor.tap("btn_arena");
  expect(game.CampaignProgressService.getCurrentMapState()).toEqual(left);
});

describe("the end of a fight", () => {
  test("is sent again as it was when its answer is lost, and pays once", async () => {
    const visitor = await fight();
    const before = await stateOf(visitor);
    // The server has paid when the answer gets lost, so the repeated request must not pay again.
    visitor.network.drop(FINISH, "after");
    await visitor.winFight();
    const paid = await stateOf(visitor);
    await visitor.tap("btn_try_again");
    await visitor.isOn("FightResultScene");
    await visitor.wait(3);
    const [first, second] = visitor.network.sent(FINISH);
    // The repeated request must be equal to the first, not put together anew.
    expect(second).toEqual(first);
    // Compared with the state after the first request: a second reward would raise gold or rating
    // further.
    expect(await stateOf(visitor)).toMatchObject({ soft: paid.soft, rating: paid.rating });
    expect(paid.rating).toBeGreaterThan(before.rating);
    expect(numberOn(visitor, "pvp_rate_lbl")).toBe(paid.rating - before.rating);
    const hero = game.Profile.getPvpTeam()[0]!;
    // The page's own hero must not have gained more than the server's.
    expect(hero.exp).toBe(paid.heroes.find(({ heroId }) => heroId === hero.heroId)?.exp);
  });

  test.each([
    { way: "the menu", taps: ["btn_pause", "btn_quit"], isBroken: false },
    { way: "the error dialog", taps: ["btn_left"], isBroken: true },
  ])("through $way is asked about, and is a defeat", async ({ taps, isBroken }) => {
    const visitor = await fight();
    if (isBroken) (await visitor.isOn(FightScene)).showErrorModal();
    await visitor.wait(1);
    await visitor.tapAll(...taps);
    await visitor.sees("btn_cancel");
    // The question has taken the menu's place, so the quit button must be gone.
    expect(visitor.shows("btn_quit")).toBe(false);
    await visitor.tap("btn_cancel");
    // Cancelling must not report anything to the server.
    expect(visitor.network.sent(FINISH)).toHaveLength(0);

    // "before" keeps the request from the server, so that the defeat counts only through the
    // repeated try.
    visitor.network.drop(FINISH, "before");
    // The last tap of the way brings the question up again; this time it is confirmed, and the
    // lost request is then repeated.
    for (const name of [taps.at(-1)!, "btn_ok", "btn_try_again"]) await visitor.tap(name);
    await visitor.isOn("FightResultScene");
    await visitor.reads("Defeat");
    expect((await stateOf(visitor)).rating).toBeLessThan(1000);
  });

  test("that was won without a line counts after a sleep", async () => {
    const visitor = await fight();
    const { rating } = await stateOf(visitor);
    visitor.network.isDown = true;
    await visitor.winFight();
    await visitor.sleep(300_000);
    // The connection returns only after the victory and the sleep, so the page has to keep the
    // result until then.
    visitor.network.mend();
    await visitor.tap("btn_retry");
    await visitor.isOn("DashboardScene");
    expect((await stateOf(visitor)).rating).toBeGreaterThan(rating);
  });

  test("while the session is lost leaves no connecting dialog to the next session", async () => {
    const visitor = await fight();
    await visitor.wait(1);
    visitor.network.loseSession();
    await visitor.tapAll("btn_pause", "btn_quit", "btn_ok");
    await visitor.isOn("DashboardScene");
    Navigator.showLeaderboard();
    await visitor.isOn("LeaderboardScene");
    // A dialog left over from the lost session would lie over this button and take the tap.
    await visitor.tap("btn_back");
  });

  test("that was restarted after an error counts as the fight that was paid for", async () => {
    const visitor = await fight();
    (await visitor.isOn(FightScene)).showErrorModal();
    await visitor.wait(1);
    const openUrl = vi.spyOn(platform.host, "openUrl");
    await visitor.tapAll("btn_right", "btn_middle");
    // The fight's id must really be filled in: the pattern allows neither white space nor a dollar
    // sign in it, so a bare placeholder would not match.
    expect(openUrl.mock.calls).toEqual([
      [expect.stringMatching(/^mailto:.+\?subject=Fight problems&body=.+FightId: [^\s$]+$/)],
    ]);
    await visitor.winFight();
    await visitor.isOn("FightResultScene");
    const { rating, energy } = await stateOf(visitor);
    // A rating above 1000 shows that the victory counted, and the 4 that the restart cost no
    // energy of its own.
    expect([rating > 1000, energy.pvp.value]).toEqual([true, 4]);
  });

  test("that a reload prevents is a defeat when the next opponent is sought", async () => {
    const visitor = await fight();
    // Leaves the fight without a result; looking for the next opponent is what settles it.
    await visitor.reload();
    await openArena(visitor);
    await findOpponent(visitor);
    expect(numberOn(visitor, "lbl_left_team_rank")).toBeLessThan(1000);
  });
});

test("an arena fight in a second tab leaves the campaign's fight its victory", async () => {
  const uid = "arc01_step002_point001";
  const visitor = await play({ at: uid, level: 4 });
  await openPreview(visitor, uid);
  await visitor.tap("btn_fight");
  // Posts to the server for the same account without going through the page, which therefore knows
  // nothing of the arena fight.
  const tab = await visitor.me();
  const { match } = await tab.post(OPPONENT, { heroes: ["korvald_base"] });
  await tab.post(START, { matchId: match.matchId, equippedConsumables: "ah" });
  await visitor.winFight();
  await visitor.isOn("FightResultScene");
  expect(visitor.shows("victory_label")).toBe(true);
  // The campaign's victory must not have closed the arena fight either.
  expect((await tab.state()).arenaFight).toBeDefined();
});
