// The ways from one screen to another, and back.
import { expect, test } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { AccountLvlUpModal } from "#game/modals/menu/account_lvl_up_modal";
import { platform } from "#platform/platform";
import { openMap } from "../play/campaign_map";
import { inNode } from "../play/in_node";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import { screenBox } from "../play/sight/on_show";
import { Visitor } from "../play/visitor";

test("every button of the map's bar leads to a sound screen, and back to the same map", async () => {
  const visitor = await play({ act: 3, level: 12, items: 10 });
  const map = await openMap(visitor, "arc01");
  // Compares the scene object itself, so a map that was built anew on the way back would not pass
  // for the same one.
  const isOnMap = () => platform.director.getRunningScene() === map;
  for (const button of [
    "btn_arcs",
    "btn_items",
    "btn_heroes",
    "btn_shop",
    "btn_arena",
    "btn_leaderboard",
    "btn_clans",
  ]) {
    await visitor.tap(button);
    await visitor.until(() => !isOnMap(), `${button} leads nowhere`);
    await visitor.check();
    await visitor.tap("btn_back");
    await visitor.until(isOnMap, `No way back from ${button}`);
  }
});

test("screens fit the window as it is when they open, and come back whole in any other", async () => {
  const visitor = await play({ act: 3, level: 12, items: 10, clan: "member" });
  // The proportions of the screen as a whole number: a window of 1280 by 800 gives 160, and one of
  // 1024 by 768 gives 133. Rounding keeps small differences in size out of the comparison.
  const shape = () => Math.round(100 * (screenBox().width / screenBox().height));
  await openPreview(visitor, "arc01_step004_point001");
  await visitor.tap("btn_back");
  // The two window shapes alternate, so each screen opens in another one than the screen before
  // it.
  for (const [button, width, height] of [
    ["btn_arcs", 1280, 800],
    ["btn_items", 1024, 768],
    ["btn_heroes", 1280, 800],
    ["btn_shop", 1024, 768],
    ["btn_leaderboard", 1280, 800],
    ["btn_clans", 1024, 768],
  ] as const) {
    const before = shape();
    await visitor.resizeWindow(width, height);
    await visitor.tap(button);
    expect([button, shape()]).toEqual([button, Math.round((100 * width) / height)]);
    await visitor.check();
    await visitor.tap("btn_back");
    // The screen beneath keeps the proportions it was opened with, although the window has changed
    // since. The new screen alone took those of the window.
    expect(shape()).toBe(before);
    await visitor.check();
  }
});

test("a refill without crystals leads to the shop, and back to the preview", async () => {
  const visitor = await play({ act: 2, edit: (player) => Object.assign(player, { hard: 0 }) });
  await openPreview(visitor, "arc00_step003_point001");
  // Without energy the fight button offers a refill, and the account has no crystals to pay for
  // it. Both are needed to be led to the shop.
  game.Profile.getResources().pveEnergy = 0;
  await visitor.tapAll("btn_fight", "btn_restore", "btn_right");
  await visitor.sees("hard_pack1_name");
  await visitor.tap("btn_back");
  await visitor.sees("mission_name");
  await visitor.check();
  // The missing crystals are noticed before anything is asked of the server.
  expect(visitor.network.sent("shop/restoreEnergy/pve")).toEqual([]);
});

test.each([
  { rank: 2, screen: "ShopScene" },
  { rank: 3, screen: "ItemsCollectionScene" },
] as const)("the news of rank $rank leads to $screen, and back", async ({ rank, screen }) => {
  const visitor = await play({ act: 1, level: rank });
  await openMap(visitor, "arc00");
  Navigator.showModal(new AccountLvlUpModal(rank));
  await visitor.rest();
  await visitor.tap("btn_next");
  await visitor.isOn(screen);
  await visitor.check();
  await visitor.tap("btn_back");
  // A tap on the map's bar shows that the way back ended on a map that still works.
  await visitor.tap("btn_heroes");
  await visitor.isOn("HeroesCollectionScene");
});

test("a map whose files do not come is told of on the carousel, and opens once they do", async () => {
  let isLost = true;
  // Asks `isLost` at each request, so the same visitor gets the files as soon as the test turns it
  // off.
  const file = async (url: string) =>
    isLost && url.includes("arc02_map") ? undefined : inNode.file(url);
  const visitor = new Visitor({ ...inNode, file }, {});
  visitor.expectError(/arc02_map/);
  await visitor.begin({ act: 3 });
  await visitor.isOn("DashboardScene");
  Navigator.startOrContinueCampaign("arc02");
  await visitor.isOn("ArcSelectionScene");
  await visitor.rest();
  await visitor.tap("center_block");
  // Long enough for the loading to give up. Until then the error window is not there to be read.
  await visitor.wait(30);
  await visitor.reads("client_error_scene_modal_text");
  isLost = false;
  await visitor.tapAll("client_error_scene_modal_btn", "center_block");
  await visitor.isOn("CampaignMapScene");
});

test("two taps within one frame open one screen, and ways in a circle pile up none", async () => {
  const visitor = await play({ act: 2, level: 12, clan: "member" });
  await visitor.tap("btn_continue");
  // Its files are not there yet.
  await visitor.doubleTap("btn_arena");
  // A single step back must reach the map. If the double tap had opened the arena twice, another
  // arena would lie beneath.
  await visitor.tap("btn_back");
  await visitor.isOn("CampaignMapScene");
  await visitor.doubleTap("btn_heroes");
  expect(platform.director.getSceneCount()).toBe(2);
  // Eight more screens are asked for on top of the two. Piled up without a limit they would make
  // ten, so the count below shows that the circle is cut.
  for (let round = 0; round < 4; round++) await visitor.tapAll("player_info", "clan_widget");
  // Map, heroes, and twice the dashboard and the clan.
  expect(platform.director.getSceneCount()).toBe(6);
});

test.each([
  { way: ["btn_continue"], to: "CampaignMapScene" },
  { way: ["btn_continue", "btn_shop", "btn_back"], to: "CampaignMapScene" },
] as const)("a double tap at the end of $way leads no further than to $to", async ({ way, to }) => {
  const visitor = await play({ act: 2, level: 12 });
  // Goes all the way but for the last button. In the first row nothing is left before it, so the
  // double tap is the first thing that happens.
  await visitor.tapAll(...way.slice(0, -1));
  await visitor.rest();
  // The second tap comes 0.2 later, when the next screen may already be there, and could hit a
  // button of that screen in the same place.
  await visitor.doubleTap(way.at(-1)!, 0.2);
  await visitor.rest();
  await visitor.isOn(to);
});

test("no way leads back to the screens of a clan that the player has left", async () => {
  const visitor = await play({ act: 2, level: 12, clan: "member" });
  // Opens the clan twice with the dashboard between, so that there are screens of it beneath the
  // one from which the player leaves.
  await visitor.tapAll("clan_widget", "player_info", "clan_widget", "btn_leave", "btn_right");
  await visitor.isOn("ClanSearchScene");
  await visitor.tap("btn_back");
  // One step back from the search leaves a single scene, so the older screens of the clan went
  // when he left it.
  expect(platform.director.getSceneCount()).toBe(1);
});

test("who founds a clan finds no search for clans on his way back", async () => {
  const visitor = await play({ act: 2, level: 12 });
  // Lets several searches for clans gather on the way, as he has no clan yet. Once he has founded
  // one, they would make no sense any more.
  for (let round = 0; round < 2; round++) await visitor.tapAll("clan_widget", "player_info");
  await visitor.tapAll("clan_widget", "btn_create");
  await visitor.type("Owls");
  await visitor.tap("btn_ok");
  await visitor.isOn("ClanInfoScene");
  await visitor.tap("btn_back");
  await visitor.isOn("DashboardScene");
  // The dashboard stands alone after one step back: neither a search nor the form for founding is
  // left beneath it.
  expect(platform.director.getSceneCount()).toBe(1);
});

test("who lacks shards for what he wants comes back to it from the shards", async () => {
  const visitor = await play({ act: 2, edit: (player) => Object.assign(player, { hard: 0 }) });
  await visitor.tapAll("btn_continue", "btn_shop", "shop_containers");
  // Picks the second price in the list and confirms it, but the account holds no crystals, so the
  // shop turns to the packs that sell them.
  await visitor.tapAll({ name: "price_block", nth: 1 }, "btn_buy_with_cost", "btn_right");
  await visitor.reads("hard_pack1_name");
  await visitor.tap("btn_back");
  // The text of the container shows that he is back at the very thing he wanted, not just
  // somewhere in the shop.
  await visitor.reads("Contains at least one rare item");
});
