// Browsing, selling and upgrading items against the real server.
import { expect, test, vi } from "vitest";
import { ProgressBar } from "#engine/ui/progress_bar";
import { ItemWidget } from "#game/client/ui/items/item_widget";
import { Navigator } from "#game/core/navigation/navigator";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import type { PlayerState } from "#server/player/player_state";
import type { Account } from "../play/account";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";
import {
  giveWardrobe,
  heroSlot,
  ITEM,
  inGrid,
  openCollection,
  openEquipment,
  toggleMaterial,
} from "../play/wardrobe";

const CONNECTING = "service_connecting_modal_text";
const SELL = "items/sell";
const UPGRADE = "items/upgrade";
/** The next grade of `ITEM.onSecondHero` takes 9 points; `ITEM.spare` brings 3. */
const MATERIAL = { onePoint: 9101, sixPoints: 9102, eightPoints: 9103 } as const;
const UPGRADE_PRICE = 1500;

/**
 * Clears the inventory and all slots first, so that the tests can list exactly what a tab shows.
 * The materials need both steps at the end: an entry in `items` describes them, the push to the
 * inventory makes them free to use.
 */
function giveItems(player: PlayerState): void {
  player.inventory = [];
  for (const hero of player.heroes) hero.slots.fill(null);
  giveWardrobe(player);
  Object.assign(player.items, {
    [MATERIAL.onePoint]: { uid: "common_at_01", rank: 0 },
    [MATERIAL.sixPoints]: { uid: "common_at_10", rank: 1 },
    [MATERIAL.eightPoints]: { uid: "common_at_05", rank: 3 },
  });
  player.inventory.push(...Object.values(MATERIAL));
}

/**
 * The caller's `edit` runs after `giveItems` and can therefore change or remove what that has
 * given.
 */
async function browse(edit?: Account["edit"]): Promise<Visitor> {
  const visitor = await play({
    heroes: "all",
    heroLevel: 12,
    level: 12,
    rich: true,
    edit(player) {
      giveItems(player);
      edit?.(player);
    },
  });
  await openCollection(visitor);
  await visitor.rest();
  return visitor;
}

/**
 * Starts from the item worn by the second hero, whose next grade takes 9 points; the sums in the
 * tests below rest on that.
 */
async function beginUpgrade(edit?: Account["edit"]): Promise<Visitor> {
  const visitor = await browse(edit);
  await visitor.tap(inGrid(ITEM.onSecondHero));
  await visitor.tap("btn_upgrade");
  await visitor.isOn("ItemUpgradeScene");
  return visitor;
}

/**
 * Sells whatever item the card shows at the moment, so the caller selects it first or relies on
 * the one that the tab has selected.
 */
async function sellShownItem(visitor: Visitor): Promise<void> {
  await visitor.tap("btn_sell");
  await visitor.tap("btn_right");
  await visitor.rest();
}

const tiles = (visitor: Visitor) =>
  visitor.findAll({ where: (widget) => widget instanceof ItemWidget }) as ItemWidget[];
const idsOf = (some: ItemWidget[]) => some.map((tile) => tile.inventoryItem.item.id);
const progress = (visitor: Visitor) => visitor.find("upgrade_progress", ProgressBar).getValue();

/**
 * The gold is part of the snapshot, so a sale or an upgrade that is charged differently by client
 * and server shows up after a reload.
 */
const belongings = () => ({
  gold: game.Profile.getResources().softCurrency,
  inventory: game.PlayerEntity.getInventory().getAll().toSorted(),
  heroes: game.PlayerEntity.getPlayerHeroes().map((hero) => [
    hero.power,
    hero.getEquippedItemsIds(),
  ]),
});

/**
 * A reload builds the client's state anew from the server. Equal snapshots therefore mean that the
 * client had reckoned every change as the server did.
 */
async function expectSameAfterReload(visitor: Visitor): Promise<void> {
  const believed = belongings();
  await visitor.reload();
  expect(belongings()).toEqual(believed);
}

// ───────── the collection ─────────

test("each tab lists its items in order, and selects the first", async () => {
  // Empties the first slot of the first hero without putting the item into the inventory, so
  // `ITEM.worn` appears in none of the lists.
  const visitor = await browse((player) => player.heroes[0]?.slots.fill(null, 0, 1));
  const { tooHigh, spareEpic, spare, onSecondHero, wornBest } = ITEM;
  const { sixPoints, eightPoints, onePoint } = MATERIAL;
  const first = [tooHigh, spareEpic, spare, sixPoints];
  // The tab of worn items is no mere extract of the full list: there `wornBest` of the first hero
  // comes before the second hero's item, while in `tab_all` it comes after it.
  for (const [tab, listed] of [
    ["tab_unequipped", [...first, eightPoints, onePoint]],
    ["tab_heroes", [wornBest, onSecondHero]],
    ["tab_all", [...first, onSecondHero, eightPoints, wornBest, onePoint]],
  ] as const) {
    await visitor.tap(tab);
    await visitor.rest();
    expect(idsOf(tiles(visitor))).toEqual(listed);
    expect(idsOf(tiles(visitor).filter((tile) => tile.isSelected))).toEqual([listed[0]]);
  }
});

test("a new item is marked until it is tapped or the screen is left", async () => {
  // `browse` would open the collection at once, but the notifications have to be there before it
  // opens.
  const visitor = await play({ edit: giveItems });
  const notifications = game.Profile.getNotifications();
  for (const id of [ITEM.spare, ITEM.worn]) notifications.addNotification("inventory", id);
  await openCollection(visitor);
  await visitor.tap(inGrid(ITEM.spare));
  // Two items were new and one has been tapped, so one mark is left.
  expect(visitor.findAll("new_item").length).toBe(1);
  await visitor.tap("btn_back");
  await openCollection(visitor);
  await visitor.rest();
  expect(visitor.findAll("new_item").length).toBe(0);
});

test("what a hero on a mission wears can be neither sold nor upgraded", async () => {
  const visitor = await browse();
  // Makes the client take every team for locked, without a real mission on the server.
  vi.spyOn(game.services.campaignProgressService, "teamIsLocked").mockReturnValue(true);
  await visitor.tap("tab_heroes");
  await visitor.reads("Cannot replace item while Hero is on a mission");
  expect(["btn_sell", "btn_upgrade"].filter((name) => visitor.shows(name))).toEqual([]);
  await visitor.check();
  // The lock is still in force, but it concerns worn items alone, so a free one can be sold.
  await visitor.tap("tab_unequipped");
  await visitor.sees("btn_sell");
  expect(visitor.shows("locked_lbl")).toBe(false);
});

test("an item of the highest grade says so instead of leading on", async () => {
  const visitor = await browse();
  await visitor.tap(inGrid(ITEM.wornBest));
  await visitor.tap("btn_upgrade");
  await visitor.tap("item_upgrade_btn");
  // The hint is closed by its own button and the player is still in the collection; no upgrade
  // screen has opened.
  await visitor.isOn("ItemsCollectionScene");
});

test("a worn item is sold for the price shown, and its hero stays the same object", async () => {
  const visitor = await browse();
  // Kept to compare identity later: a sale must change this hero in place, or whoever holds him
  // would go on with his old power.
  const hero = game.Profile.getHeroes().getByIndex(1);
  const { gold } = belongings();
  const power = hero?.power ?? 0;
  await visitor.tap(inGrid(ITEM.onSecondHero));
  expect(visitor.texts("btn_sell")).toContain("600");
  await sellShownItem(visitor);
  expect(belongings().gold).toBe(gold + 600);
  expect(idsOf(tiles(visitor))).not.toContain(ITEM.onSecondHero);
  expect(game.Profile.getHeroes().getByIndex(1) === hero).toBe(true);
  expect(hero?.power).toBeLessThan(power);
  await expectSameAfterReload(visitor);
});

// Each row leaves one item on its tab. With `worn` null the heroes stay bare, so the sale empties
// the whole inventory and the message differs.
test.each([
  { tab: "tab_all", free: [ITEM.spare], worn: null, says: "Your inventory is empty" },
  { tab: "tab_unequipped", free: [ITEM.spare], worn: ITEM.worn, says: "No items on this tab" },
  { tab: "tab_heroes", free: [ITEM.spare], worn: ITEM.worn, says: "No items on this tab" },
])("the card goes with the last item of $tab", async ({ tab, free, worn, says }) => {
  const visitor = await browse((player) => {
    player.inventory = free;
    for (const hero of player.heroes) hero.slots.fill(null);
    player.heroes[1]?.slots.fill(worn, 0, 1);
  });
  await visitor.tap(tab);
  await sellShownItem(visitor);
  await visitor.reads(says);
  expect(visitor.shows("btn_sell")).toBe(false);
  if (!worn) return;
  // The other item still exists on this tab, so the card must come back with it.
  await visitor.tap("tab_all");
  await visitor.sees("btn_sell");
});

// "before" loses the request on its way, so nothing is sold. "after" loses only the answer, so the
// sale stands although the client is told of a failure.
test.each([
  { mishap: "refused", isSold: false },
  { mishap: "before", isSold: false },
  { mishap: "after", isSold: true },
] as const)("a failed sale says so and shows what the server holds: $mishap", async (row) => {
  const visitor = await browse();
  if (row.mishap === "refused") visitor.network.refuse(SELL);
  else visitor.network.drop(SELL, row.mishap);
  await sellShownItem(visitor);
  await visitor.tap("OK");
  await visitor.rest();
  // `tooHigh` is first in the list and thus selected on opening, which makes it the item that was
  // sold.
  expect(idsOf(tiles(visitor)).includes(ITEM.tooHigh)).toBe(!row.isSold);
  await expectSameAfterReload(visitor);
});

test("a tap counts also when the answer to a change of equipment comes under the finger", async () => {
  const visitor = await browse();
  await openEquipment(visitor);
  const release = visitor.network.delay("items/equip");
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare), "btn_replace", "btn_back");
  await visitor.isOn("ItemsCollectionScene");
  // The answer arrives between press and release, and the finger is lifted once the screen has
  // settled. A redraw in that moment must not swallow the tap.
  await visitor.hold(inGrid(MATERIAL.onePoint), 0.1, () => {
    release();
    return visitor.settle();
  });
  expect(idsOf(tiles(visitor).filter((tile) => tile.isSelected))).toEqual([MATERIAL.onePoint]);
});

// ───────── the upgrade ─────────

test("progress is the sum of the chosen points, also beyond a full bar", async () => {
  const visitor = await beginUpgrade();
  // 6 + 1 + 8 = 15 points, more than the 9 needed, yet the bar shows no more than 1.
  await toggleMaterial(visitor, MATERIAL.sixPoints, MATERIAL.onePoint, MATERIAL.eightPoints);
  expect(progress(visitor)).toBe(1);
  await visitor.tap(inGrid(ITEM.spare));
  expect(visitor.shows("btn_ok")).toBe(false);
  await visitor.tap("btn_close");
  await toggleMaterial(visitor, MATERIAL.sixPoints);
  // Without the six, 15 - 6 = 9 points still fill the bar. Had the sum been cut off at 9, it would
  // now stand at 3/9.
  expect(progress(visitor)).toBe(1);
  await toggleMaterial(visitor, MATERIAL.onePoint);
  expect(progress(visitor)).toBeCloseTo(8 / 9);
  await visitor.tap("btn_upgrade");
  await visitor.reads("Please choose more items to destroy");
  expect(visitor.network.sent(UPGRADE)).toEqual([]);
});

test("neither the item itself nor a worn one is offered as material", async () => {
  const visitor = await browse();
  await visitor.tap(inGrid(ITEM.spare));
  await visitor.tap("btn_upgrade");
  await visitor.isOn("ItemUpgradeScene");
  await visitor.rest();
  const { sixPoints, eightPoints, onePoint } = MATERIAL;
  // `spare` is missing as the item to be upgraded, the others as worn ones. The order differs from
  // that of the collection.
  const offered = [ITEM.tooHigh, sixPoints, ITEM.spareEpic, eightPoints, onePoint];
  expect(idsOf(tiles(visitor))).toEqual(offered);
});

test("an upgrade gives what its card has promised, once, and the collection shows it", async () => {
  const visitor = await beginUpgrade();
  const { gold } = belongings();
  // 3 + 6 = 9 points, exactly what the grade takes.
  await toggleMaterial(visitor, ITEM.spare, MATERIAL.sixPoints);
  const read = (name: string) => visitor.findAll(name).map((at) => Number(visitor.texts(at)[0]));
  // Both are read before the upgrade, while the card still shows the old values beside the
  // promised gains.
  const [values, gains] = [read("stat_value"), read("stat_gain")];
  // The second tap must not send a second request, which would cost gold again.
  await visitor.doubleTap("btn_upgrade");
  await visitor.isOn("ItemsCollectionScene");
  await visitor.rest();
  expect(visitor.network.sent(UPGRADE).length).toBe(1);
  expect(visitor.texts("item_name")[0]).toMatch(/ \+3$/);
  // Values and gains are matched by row; a row without a gain must keep its value.
  expect(read("stat_value")).toEqual(values.map((value, row) => value + (gains[row] ?? 0)));
  expect(belongings().gold).toBe(gold - UPGRADE_PRICE);
  expect(belongings().inventory).not.toContain(ITEM.spare);
  await expectSameAfterReload(visitor);
});

test("missing gold is made up with crystals once the player agrees", async () => {
  const visitor = await beginUpgrade((player) => {
    player.soft = 100;
  });
  await toggleMaterial(visitor, ITEM.tooHigh);
  await visitor.tap("btn_upgrade");
  // Nothing may be sent before the player has agreed to pay with crystals.
  expect(visitor.network.sent(UPGRADE)).toEqual([]);
  await visitor.tap("btn_buy_with_cost");
  await visitor.isOn("ItemsCollectionScene");
  // The 100 gold go first, and crystals cover the other 1,400 of the price.
  expect(belongings().gold).toBe(0);
  expect(game.Profile.getResources().hardCurrency).toBeLessThan(1_000_000);
});

test.each(["refused", "before", "after"] as const)(
  "a failed upgrade says so, and is made once in the end: %s",
  async (mishap) => {
    const visitor = await beginUpgrade();
    const { gold } = belongings();
    await toggleMaterial(visitor, ITEM.tooHigh);
    if (mishap === "refused") visitor.network.refuse(UPGRADE);
    else visitor.network.drop(UPGRADE, mishap);
    await visitor.tap("btn_upgrade");
    await visitor.tap("OK");
    // After a refusal or a lost request the choice is still there, so one more tap is enough. If
    // just the answer was lost, the server has already made the upgrade and the client must arrive
    // without a second attempt.
    if (mishap !== "after") await visitor.tap("btn_upgrade");
    await visitor.isOn("ItemsCollectionScene");
    // The price is gone once, however many times the button was tapped.
    expect(belongings().gold).toBe(gold - UPGRADE_PRICE);
    expect(belongings().inventory).not.toContain(ITEM.tooHigh);
    await expectSameAfterReload(visitor);
  },
);

test("the choice outlasts a screen on top, except for what is put on meanwhile", async () => {
  const visitor = await beginUpgrade();
  await toggleMaterial(visitor, ITEM.spare, MATERIAL.sixPoints);
  // The equipment opens on top of the upgrade, where `spare` is already chosen, and there the
  // first hero puts it on.
  await openEquipment(visitor);
  await visitor.tap(inGrid(ITEM.spare));
  await visitor.tap(heroSlot(2));
  Navigator.navigateBack();
  await visitor.isOn("ItemUpgradeScene");
  await visitor.rest();
  expect(idsOf(tiles(visitor).filter((tile) => tile.forUpgrade))).toEqual([MATERIAL.sixPoints]);
  // The 3 points of the item he now wears are taken off again, 9 - 3 = 6.
  expect(progress(visitor)).toBeCloseTo(6 / 9);
});

test("material that another tab has put on is offered no more", async () => {
  const visitor = await beginUpgrade();
  expect(idsOf(tiles(visitor))).toContain(ITEM.spare);
  // Changes the player on the server behind the client's back, as a second tab would.
  await (await visitor.me()).edit((player) => {
    player.inventory = player.inventory.filter((id) => id !== ITEM.spare);
    player.heroes[0]!.slots[2] = ITEM.spare;
  });
  // The client has not heard of the change yet. This lost request and the short wait are all that
  // happens before the grid is read again.
  visitor.network.drop("profile/resources");
  Server.loadResources(undefined);
  await visitor.wait(2);
  expect(idsOf(tiles(visitor))).not.toContain(ITEM.spare);
});

test("a hero whose item was upgraded trains and fights as the server knows him", async () => {
  const mission = "arc01_step002_point001";
  const visitor = await play({
    at: mission,
    level: 12,
    heroLevel: 5,
    rich: true,
    edit(player) {
      giveItems(player);
      // Gives enough experience for the training further down.
      for (const hero of player.heroes) hero.exp = 1_000_000;
    },
  });
  const [hero] = game.PlayerEntity.getPlayerHeroes();
  const power = hero?.power ?? 0;
  Navigator.showHeroesCollection();
  await visitor.tap("btn_inventory");
  await visitor.tap(heroSlot(0));
  await visitor.tap("btn_upgrade");
  await toggleMaterial(visitor, ITEM.tooHigh);
  await visitor.tap("btn_upgrade");
  await visitor.isOn("InventoryScene");
  await visitor.reads(/ \+1$/);
  // The hero taken before the upgrade has grown stronger himself; he was not replaced by a new
  // object.
  expect(hero?.power).toBeGreaterThan(power);

  for (const button of ["btn_back", "btn_train", "btn_complete", "btn_ok"])
    await visitor.tap(button);
  // `includes` compares identity, so the team must hold the very hero who was upgraded and
  // trained.
  expect(game.Profile.getTeam().includes(hero!)).toBe(true);
  expect(hero?.levelId).toBe(6);
  await openPreview(visitor, mission);
  await visitor.tap("btn_fight");
  await visitor.enterFight();
  // Compares the heroes' power and equipment once more, now after the upgrade, the training and
  // the start of a fight.
  await expectSameAfterReload(visitor);
});

test.each([
  { end: "arrive", mishap: undefined },
  { end: "are refused", mishap: "refuse" },
  { end: "lose their session", mishap: "loseSession" },
] as const)("a sale waits until the saves of equipment $end", async ({ mishap }) => {
  const visitor = await browse();
  await openEquipment(visitor);
  const release = visitor.network.delay("items/equip");
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare), "btn_replace", "btn_back");
  await visitor.isOn("ItemsCollectionScene");
  await visitor.tap(inGrid(MATERIAL.onePoint));
  await visitor.tapAll("btn_sell", "btn_right");
  // Meanwhile the screen can neither be left nor sell more.
  await visitor.sees(CONNECTING);
  // Planned while the saves are still held back, so that they meet the mishap as soon as they are
  // released.
  if (mishap) visitor.network[mishap]("items/equip");
  release();
  if (mishap === "refuse") await visitor.tap("btn_ok");
  await visitor.rest();
  expect(visitor.shows(CONNECTING)).toBe(false);
  // The sale is certain to succeed only if the saves arrive. In the other rows it is enough that
  // client and server agree afterwards.
  if (!mishap) expect(belongings().inventory).not.toContain(MATERIAL.onePoint);
  await expectSameAfterReload(visitor);
});
