// The dashboard and what frames the map: daily missions, renaming, settings, locks and new ranks.
import { describe, expect, test, vi } from "vitest";
import { Image } from "#engine/ui/image";
import { tellAccountLevel } from "#game/client/events/tell_account_level";
import { Navigator } from "#game/core/navigation/navigator";
import { serverNow } from "#game/core/profile/server_time";
import { game } from "#game/globals";
import { AccountLvlUpModal } from "#game/modals/menu/account_lvl_up_modal";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import type { HeadlessHostPage } from "#platform/host/host_page";
import { platform } from "#platform/platform";
import { reputationToRankUp } from "#server/world/account_levels";
import type { Account } from "../play/account";
import { withDailyMissions } from "../play/daily_missions";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import { touch } from "../play/visitor";

const COLLECT = "commands/collect_daily_mission";
const DONE = { status: "done", progress: 3 } as const;
const HOUR_MS = 3_600_000;

/**
 * Enters by the dashboard and returns only once the map is the current scene, so callers can tap
 * its widgets at once.
 */
async function playOnMap(account: Account) {
  const visitor = await play(account);
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  return visitor;
}

describe("daily missions", () => {
  test("a double tap claims an orb once, also after a claim that did not get through", async () => {
    const reward = { consumableUid: "xpSphere_200" };
    const visitor = await play({ level: 2, edit: withDailyMissions({ ...DONE, reward }) });
    // A function and not a value, so that it reads the current inventory again after the claim and
    // after the reload.
    const orbs = () => game.PlayerEntity.getConsumableInventory().getItemAmount("xpSphere_200");
    const before = orbs();
    // The claim is lost on its way, so the button has to stay usable for another try after the
    // error is closed.
    visitor.network.drop(COLLECT, "before");
    await visitor.tap("btn_collect");
    await visitor.reads("dialog_server_success_false");
    await visitor.tap("btn_close");
    await visitor.doubleTap("btn_collect");
    // One request is the dropped claim, the other comes from the double tap. A third would mean
    // that the second tap was sent as well.
    expect(visitor.network.sent(COLLECT)).toEqual([{ id: 9000 }, { id: 9000 }]);
    expect([orbs(), visitor.shows("btn_collect")]).toEqual([before + 1, false]);
    // After the reload the state comes from the server, which must have paid the orb once too.
    await visitor.reload();
    await visitor.reads("daily_mission_collected");
    expect(orbs()).toBe(before + 1);
  });

  test("the time left goes by the server's clock, and the next day brings new rows", async () => {
    const visitor = await play({ level: 2, edit: withDailyMissions({ progress: 2 }) });
    // Only the server's clock moves. A client that counted by its own would show an hour more.
    visitor.server.moveClock(HOUR_MS);
    await visitor.reload();
    await visitor.reads("Complete missions (difficulty 1+) (2 / 3)");
    // Two minutes are accepted, as time runs on while the page loads.
    expect(visitor.texts("timer_lbl")).toEqual([expect.stringMatching(/^6h (29|30)m$/)]);
    // Seven hours are more than the six and a half that are left, so the day is over. The account
    // began with one mission, so three rows can only be new ones.
    await visitor.passTime(7 * HOUR_MS);
    await visitor.until(() => visitor.findAll("task_lbl").length === 3);
  });

  test("the map's notice goes with its reward and makes room for the next", async () => {
    const edit = withDailyMissions({ type: 3 }, { type: 5 });
    const visitor = await playOnMap({ level: 4, edit });
    const me = await visitor.me();
    // The missions are completed in the account on the server, without the client's doing; the
    // minute that passes next lets the map learn of it.
    await me.edit(withDailyMissions({ type: 3, ...DONE }, { type: 5, ...DONE }));
    await visitor.passTime(60_000);
    await visitor.reads("Win fights in the Arena");
    // Claiming the first reward takes its notice away, and the second finished mission, which had
    // to wait, gets the place.
    game.services.dailyMissionsService.collectMissionReward(9000);
    await visitor.reads("Use combat Runes");
    await visitor.doesNotRead("Win fights in the Arena");

    await visitor.tap("daily_mission_complete");
    await visitor.isOn("DashboardScene");
    await visitor.tap("btn_continue");
    await visitor.isOn("CampaignMapScene");
    // The pause gives a late notice time to appear, so that its absence means something.
    await visitor.wait(2);
    expect(visitor.shows("daily_mission_complete")).toBe(false);
  });
});

// The cases build on one another: the name that one step leaves is what the next one starts from,
// and the list of sent requests grows along.
test("a new name: none is refused, a refusal is told, and the kept one shows everywhere", async () => {
  const visitor = await playOnMap({ name: "Ann" });
  const rename = async (name: string) => {
    await visitor.tap("btn_edit_name");
    await visitor.type(name);
    await visitor.tap("btn_ok");
  };
  await visitor.tap("player_info");
  await rename("  ");
  await visitor.reads("profile_edit_name_error");
  // This touches a spot on the screen and not the button as such. It puts the error away, and the
  // box for the name is still there to be closed afterwards.
  await visitor.tap(visitor.centreOf("btn_continue"));
  await visitor.doesNotRead("profile_edit_name_error");
  await visitor.tap("btn_close");
  await rename("Ann");
  // Neither the blank name nor the unchanged one may reach the server.
  expect(visitor.network.sent("profile/update")).toEqual([]);

  // A refusal must leave the old name on show.
  visitor.network.refuse("profile/update");
  await rename("Bo");
  await visitor.reads("dialog_server_success_false");
  await visitor.tap("btn_close");
  expect(visitor.texts("player_name")).toEqual(["Ann"]);

  // Here the request reaches the server and only its answer is lost, so the new name is the one to
  // keep, other than after the refusal.
  visitor.network.drop("profile/update", "after");
  await rename("Cid");
  await visitor.tap("btn_close");
  await visitor.wait(2);
  expect(visitor.texts("player_name")).toEqual(["Cid"]);

  // The spaces around the name are cut off before it is shown and stored.
  await rename(" online ");
  expect(visitor.texts("player_name")).toEqual(["online"]);
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  expect(visitor.texts("player_name")).toEqual(["online"]);
  // The last check reads the name after a fresh load, so it cannot come from what the page still
  // remembered.
  await visitor.reload();
  expect(visitor.texts("player_name")).toEqual(["online"]);
});

test("Russian and silence, chosen on the map, are kept over a reload", async () => {
  const visitor = await playOnMap({});
  await visitor.tap("btn_settings");
  await visitor.tap("music_checkbox");
  // The choice of a language leads to the dashboard, where the settings are open again: the sound
  // box is tapped without opening them.
  await visitor.tap("ru_radiobutton");
  await visitor.isOn("DashboardScene");
  await visitor.tap("sound_checkbox");
  await visitor.reload();
  // The button is found by its Russian text, which proves that the language outlived the reload.
  // The volumes and the single selection mark prove the rest.
  await visitor.tap("Настройки");
  const { effectsVolume, musicVolume } = platform.audio;
  expect([effectsVolume, musicVolume]).toEqual([0, 0]);
  expect(visitor.findAll("selection").map((mark) => mark.getParent()?.getName())).toEqual([
    "ru_radiobutton",
  ]);
});

test("two thumbs that overlap silence both, sound and music", async () => {
  const visitor = await playOnMap({});
  await visitor.tap("btn_settings");
  // The second touch begins before the first has ended; neither may swallow the other.
  await visitor.tapBoth("sound_checkbox", "music_checkbox");
  const { effectsVolume, musicVolume } = platform.audio;
  expect([effectsVolume, musicVolume]).toEqual([0, 0]);
});

test("who leaves at once after the choice of a language finds the settings open where he arrives", async () => {
  const visitor = await playOnMap({});
  await visitor.tap("btn_settings");
  // The spot is worked out first, so that both phases of the touch follow each other with nothing
  // between them.
  const russian = visitor.centreOf("ru_radiobutton");
  for (const phase of ["began", "ended"] as const) touch(phase, russian);
  await visitor.isOn("DashboardScene");
  // Leaves the dashboard as soon as it is reached, while the settings are still due to open there.
  Navigator.startOrContinueCampaignFromMap();
  await visitor.isOn(CampaignMapScene);
  await visitor.tap({ name: "btn_close" });
  // One tap on the close button must leave no modal, so the settings have opened once and not for
  // each of the two scenes.
  expect(Navigator.currentModals).toEqual([]);
});

test("the full-screen sign shows the page's state, wherever that was changed", async () => {
  const visitor = await play({});
  // Looks the image up anew on each call, because the dashboard and the map each have their own.
  const sign = () => visitor.find("img_fullscreen", Image).getBitmap()?.getId();
  await visitor.tap("fullscreen_block");
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  expect(sign()).toBe("textures_ui:icons/ico_normal_scr");
  // Full screen ends through the host and not through the game's button, so the sign has to follow
  // the page itself.
  platform.host.exitFullScreen();
  await visitor.wait(0.1);
  expect(sign()).toBe("textures_ui:icons/ico_full_scr");
});

test("a browser without full screen offers none, and the settings stand alone", async () => {
  const visitor = await play({});
  // The dashboard was already built when this is set, so it is shown afresh below to take the
  // change in.
  (platform.host as HeadlessHostPage).offersFullScreen = false;
  Navigator.showDashboard(true);
  await visitor.settle();
  expect(visitor.shows("fullscreen_block")).toBe(false);
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  expect(visitor.shows("btn_fullscreen")).toBe(false);
  const plate = visitor.find("btn_settings").getParent()!;
  // Without its neighbour the settings button must sit in the middle of its plate; toBeCloseTo
  // allows a difference of less than 0.005.
  expect(visitor.centreOf("btn_settings").x).toBeCloseTo(visitor.centreOf(plate).x);
});

test("the clan that was seen once shows at once; another one never does", async () => {
  const visitor = await play({ act: 2, clan: "member" });
  const clan = visitor.texts("clan_widget");
  expect(clan).toContain("13/30");
  // With the request lost, whatever the widget shows after the reload can only come from what was
  // kept on the device.
  visitor.network.drop("clans/get", "before");
  await visitor.reload();
  expect(visitor.texts("clan_widget")).toEqual(clan);

  // The stored id now differs from the clan that was kept. The widget must then stay empty and
  // show that it is loading, not the wrong clan.
  platform.storage.setItem("clan.id", "777");
  visitor.network.drop("clans/get", "before");
  await visitor.reload();
  expect([visitor.texts("clan_widget"), visitor.shows("loading_icon")]).toEqual([[], true]);
});

test("the panel counts the energy up and hides its clock when it is full", async () => {
  const visitor = await playOnMap({});
  const resources = game.Profile.getResources();
  const { pveEnergyMaxValue: max, pveEnergyRestoreTime: pointMs } = resources;
  // Puts the start of the restoring so far back that 9.9 seconds are left. After the wait of 0.2
  // about 9.7 remain, which the clock shows as 0:09.
  const start = serverNow() - (pointMs - 9_900);
  resources.update({ energyPvE: max - 1, pveEnergyRestoreStartTime: start });
  await visitor.wait(0.2);
  expect([...visitor.texts("pve_energy"), ...visitor.texts("pve_timer")]).toEqual([
    `${max - 1}/${max}`,
    "0:09",
  ]);
  // Ten seconds are more than what is left, so the last point arrives and nothing remains to count
  // down.
  await visitor.wait(10);
  expect([visitor.texts("pve_energy"), visitor.shows("pve_timer")]).toEqual([
    [`${max}/${max}`],
    false,
  ]);
});

describe("ranks", () => {
  test("a rank that two answers name is announced once, and opens the arena's buttons", async () => {
    const visitor = await playOnMap({ level: 3 });
    // Replaced by an empty function, so that the test can count the calls without leaving the map.
    const showLeaderboard = vi.spyOn(Navigator, "showLeaderboard").mockImplementation(() => {});
    const button = { name: "icon", in: "btn_leaderboard" };
    // Below the needed rank the button only tells which rank it takes; neither the double tap nor
    // the later touch may open the leaderboard.
    await visitor.doubleTap(button, 0.2);
    await visitor.reads("Rank #4 required");
    await visitor.tap(visitor.centreOf(button));
    expect(showLeaderboard).not.toHaveBeenCalled();

    await visitor.tap("player_info");
    // The same rank is told twice while the player's page is open. It has to wait for the map, and
    // appear there once.
    tellAccountLevel(4);
    tellAccountLevel(4);
    await visitor.tap("btn_continue");
    await visitor.reads("unlockPvp");
    await visitor.tap("btn_ok");
    await visitor.wait(1);
    // After one confirmation and a second's pause, a repeated announcement would be found here.
    expect(Navigator.currentModals).toEqual([]);
    await visitor.tap(button);
    expect(showLeaderboard).toHaveBeenCalledOnce();
    // Gives the real method back to the tests that follow.
    showLeaderboard.mockRestore();
  });

  test("a won mission brings its rank and its daily mission's notice to the map", async () => {
    const visitor = await play({
      level: 2,
      edit(player) {
        // One point short of the next rank, so that any reputation won in the mission brings rank
        // 3.
        player.reputation = reputationToRankUp(2) - 1;
        // withDailyMissions returns an edit and does not run it, so it is applied to the player by
        // hand here. At progress 2 the mission needs one more win.
        withDailyMissions({ progress: 2 })(player);
      },
    });
    await openPreview(visitor, "arc00_step002_point001");
    for (let fight = 0; fight < 3; fight++) {
      await visitor.tap("btn_fight");
      await visitor.winFight();
    }
    await visitor.isOn("FightResultScene");
    // The result scene does not mention the rank; that is kept for the map.
    expect(visitor.shows("label_lvl")).toBe(false);
    Navigator.startOrContinueCampaignFromMap();
    // The order matters: the notice of the daily mission is looked for once the rank's modal has
    // been closed.
    await visitor.reads("unlockItemsUpgrade");
    await visitor.tap("btn_ok");
    await visitor.reads("daily_mission_complete");
    expect(visitor.texts("player_level")).toEqual(["3"]);
  });

  test("each rank tells what it opens, and leads on where there is a way", async () => {
    const visitor = await playOnMap({});
    // Each row holds a rank, the news it brings and whether there is a button that leads on. Rank
    // 99 opens nothing and stands for ranks without news.
    for (const [rank, news, leadsOn] of [
      [2, ["Runes are now available!"], true],
      [5, ["• The Hero's max level increased to 10!\n • Clans are now available"], false],
      [99, [], false],
    ] as const) {
      Navigator.showModal(new AccountLvlUpModal(rank));
      await visitor.wait(0.1);
      // The label is hidden when there is no news, so an absent label counts as an empty list.
      const told = visitor.shows("label_available") ? visitor.texts("label_available") : [];
      expect([told, visitor.shows("btn_next")]).toEqual([news, leadsOn]);
      await visitor.tap("btn_ok");
    }
  });

  test.each([
    { act: 8, screen: "CampaignMapScene" },
    { act: 1, screen: "ArcSelectionScene" },
  ] as const)("in act $act the way to a late gate leads to $screen", async ({ act, screen }) => {
    const visitor = await playOnMap({ act });
    const gate = game.UnlockFeatureInfoService.getNewGate(22);
    Navigator.showModal(new AccountLvlUpModal(22));
    await visitor.wait(0.1);
    await visitor.tap("btn_next");
    const scene = await visitor.isOn(screen);
    // Only the map has an arc to compare. In act 1 the way ends at the choice of arcs, and
    // arriving there is the whole check.
    if (scene instanceof CampaignMapScene) expect(scene.__arcId).toBe(gate?.arcUid);
  });
});
