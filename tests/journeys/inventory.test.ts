// Dressing a hero against the real server.
import { expect, test } from "vitest";
import { Image } from "#engine/ui/image";
import type { Widget } from "#engine/ui/widget";
import { InventoryList } from "#game/client/ui/items/inventory_list";
import { InventorySlot } from "#game/client/ui/items/inventory_slot";
import { ItemWidget } from "#game/client/ui/items/item_widget";
import { Utils } from "#game/client/ui/utils";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { InventoryScene } from "#game/scenes/team/inventory/inventory_scene";
import type { Account } from "../play/account";
import { play } from "../play/play";
import { FIRST_VISIT_MS } from "../play/tab";
import type { Visitor } from "../play/visitor";
import { giveWardrobe, heroSlot, ITEM, inGrid, openEquipment } from "../play/wardrobe";

const SAVE = "items/equip";
/**
 * What the first hero wears right after `dress`, slot by slot. It is also the expected result
 * wherever a test must move nothing.
 */
const AT_FIRST = [ITEM.worn, ITEM.wornBest, null, null, null, null];

/**
 * The account is spread last, so a caller's `edit` replaces `giveWardrobe` instead of running
 * after it. A test with its own `edit` has to call `giveWardrobe` itself.
 */
async function dress(account: Account = {}): Promise<Visitor> {
  const visitor = await play({
    heroes: "all",
    heroLevel: 12,
    level: 12,
    edit: giveWardrobe,
    ...account,
  });
  await openEquipment(visitor);
  return visitor;
}

/**
 * Reads the slot widgets rather than the profile, so it needs the equipment screen in front. An
 * empty slot becomes null, so that the result compares directly with lists such as `AT_FIRST`.
 */
const shownSlots = (visitor: Visitor) =>
  [0, 1, 2, 3, 4, 5].map(
    (index) => visitor.find(heroSlot(index), InventorySlot).getInventoryItem()?.item.id ?? null,
  );

/**
 * The search is limited to the grid, because the hero's slots may show item widgets too.
 */
const shownTiles = (visitor: Visitor) =>
  visitor.findAll({ in: "grid_place", where: (widget) => widget instanceof ItemWidget });

/**
 * Builds new arrays of plain values, so a snapshot taken before a reload cannot change with the
 * client's state. The inventory is sorted since its order does not matter, while the order of a
 * hero's slots does and is kept.
 */
const belongings = () => ({
  inventory: game.PlayerEntity.getInventory().getAll().toSorted(),
  heroes: game.Profile.getHeroes()
    .getAll()
    .map(({ power, equipment }) => ({ power, slots: equipment.map(({ itemId }) => itemId) })),
});

/** The screen shows these slots, and a reload changes nothing of what the client believes. */
async function expectSaved(visitor: Visitor, slots: (number | null)[]): Promise<void> {
  await visitor.rest();
  await visitor.wait(3);
  expect(shownSlots(visitor)).toEqual(slots);
  // Has to be taken before the reload, which replaces the client's own reckoning by what the
  // server holds.
  const believed = belongings();
  // Only the first space is removed, which turns a power shown as "1 234" into "1234".
  expect(visitor.texts("power")[0]?.replace(" ", "")).toBe(String(believed.heroes[0]?.power));
  await visitor.reload();
  expect(belongings()).toEqual(believed);
  // Once the state before and after the reload has proved equal, this check of the earlier
  // snapshot holds for the server as well.
  expect(believed.heroes[0]?.slots).toEqual(slots);
}

// `saves` counts the requests: putting an item on takes one, replacing takes two, since the slot
// is first emptied and then filled. In the question about another hero's item,
// `inventory_equip_btn_cancel` is the button that takes it and `inventory_equip_btn_ok` the one
// that leaves it with him.
test.each([
  {
    deed: "puts an item into an open slot",
    taps: [inGrid(ITEM.spare), heroSlot(3)],
    slots: [ITEM.worn, ITEM.wornBest, null, ITEM.spare, null, null],
    saves: 1,
  },
  {
    deed: "replaces a worn item",
    taps: [heroSlot(0), inGrid(ITEM.spareEpic), "btn_replace"],
    slots: [ITEM.spareEpic, ITEM.wornBest, null, null, null, null],
    saves: 2,
  },
  {
    deed: "moves an item and takes another off",
    taps: [heroSlot(0), heroSlot(2), heroSlot(1), "btn_unequip"],
    slots: [null, null, ITEM.worn, null, null, null],
    saves: 3,
  },
  {
    deed: "replaces one of his items by his other one, and puts the first on again",
    taps: [
      "equipment_all",
      heroSlot(0),
      inGrid(ITEM.wornBest),
      "btn_replace",
      inGrid(ITEM.worn),
      heroSlot(4),
    ],
    slots: [ITEM.wornBest, null, null, null, ITEM.worn, null],
    saves: 4,
  },
  {
    deed: "takes an item from another hero",
    taps: ["equipment_all", inGrid(ITEM.onSecondHero), heroSlot(2), "inventory_equip_btn_cancel"],
    slots: [ITEM.worn, ITEM.wornBest, ITEM.onSecondHero, null, null, null],
    saves: 1,
  },
  {
    deed: "leaves another hero his item, and cannot wear one of a higher level",
    taps: [
      "equipment_all",
      inGrid(ITEM.onSecondHero),
      heroSlot(2),
      "inventory_equip_btn_ok",
      inGrid(ITEM.tooHigh),
      heroSlot(2),
      "item_btn_cancel",
    ],
    slots: AT_FIRST,
    saves: 0,
  },
])("a hero $deed", async ({ taps, slots, saves }) => {
  const visitor = await dress();
  await visitor.tapAll(...taps);
  // A count of 0 in the last row shows that neither the declined transfer nor the item of too high
  // a level reaches the server.
  expect(visitor.network.sent(SAVE)).toHaveLength(saves);
  await expectSaved(visitor, slots);
});

test("on a slow line the saves wait for each other, also after the screen is left", async () => {
  const visitor = await dress();
  const release = visitor.network.delay(SAVE);
  // The replace needs two saves, and the screen is left while the first is still held back.
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare), "btn_replace", "btn_back");
  // Takes the first value of `equippedItems` from each save sent so far, in the order of sending.
  // It is a function because the list is read again after the release.
  const firstSlots = () =>
    visitor.network
      .sent(SAVE)
      .map(({ equippedItems }) => Object.values(equippedItems as object)[0]);
  // Only the save that empties the slot has gone out. The one that fills it must not overtake it.
  expect(firstSlots()).toEqual([null]);
  release();
  // `expectSaved` reads the slots from the screen, so the equipment has to be open again.
  await openEquipment(visitor);
  await visitor.rest();
  expect(firstSlots()).toEqual([null, ITEM.spare]);
  await expectSaved(visitor, [ITEM.spare, ...AT_FIRST.slice(1)]);
});

test("a save that is answered after a new level leaves him the power of that level", async () => {
  const visitor = await dress({
    edit(player) {
      // This `edit` takes the place of the default in `dress`, so the wardrobe must be given here.
      giveWardrobe(player);
      const [hero] = player.heroes;
      const startedAt = FIRST_VISIT_MS;
      // The training ends 10,000 ms after the first visit, so the new level arrives while the test
      // is running and the save is still unanswered.
      hero!.training = { startedAt, endsAt: startedAt + 10_000, skipCost: 2 };
    },
  });
  const release = visitor.network.delay(SAVE);
  await visitor.tapAll(inGrid(ITEM.spare), heroSlot(3), "btn_ok");
  release();
  // An answer that put back the power of the old level would show up here, where the power is
  // compared with the screen and with the state after a reload.
  await expectSaved(visitor, [ITEM.worn, ITEM.wornBest, null, ITEM.spare, null, null]);
});

// `first` is what slot 0 holds in the end. The replace begins with a save that empties the slot:
// if that is refused or never arrives, the old item stays on. If only the answer is lost, the
// server has already emptied the slot, hence null.
test.each<{ mishap: string; plan(network: Visitor["network"]): void; first: number | null }>([
  { mishap: "is refused", plan: (network) => network.refuse(SAVE), first: ITEM.worn },
  { mishap: "never arrives", plan: (network) => network.drop(SAVE), first: ITEM.worn },
  { mishap: "loses its answer", plan: (network) => network.drop(SAVE, "after"), first: null },
  {
    mishap: "finds the server gone",
    plan: (network) => Object.assign(network, { isDown: true }),
    first: ITEM.worn,
  },
])("a save that $mishap is told, and the server's state shown", async ({ plan, first }) => {
  const visitor = await dress();
  // This save goes through before the mishap is planned, so the item in slot 2 must still be there
  // in each row.
  await visitor.tapAll(inGrid(ITEM.spare), heroSlot(2), "equipment_all");
  plan(visitor.network);
  await visitor.tapAll(
    heroSlot(0),
    inGrid(ITEM.onSecondHero),
    "btn_replace",
    "inventory_equip_btn_cancel",
  );
  await visitor.reads("inventory_save_failed");
  // Without this the last row would still have no server for the save that follows.
  visitor.network.mend();
  // Putting on one more item shows that the screen goes on working from the server's state after
  // the failure.
  await visitor.tapAll("btn_ok", inGrid(ITEM.spareEpic), heroSlot(3));
  await expectSaved(visitor, [first, ITEM.wornBest, ITEM.spare, ITEM.spareEpic, null, null]);
});

test("with a full inventory a replace moves nothing", async () => {
  const visitor = await dress();
  const inventory = game.PlayerEntity.getInventory();
  // Leaves no free place. A replace first takes the worn item off and needs room for it, although
  // the exchange as a whole would not add an item.
  inventory.size = inventory.getAll().length;
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare), "btn_replace");
  await expectSaved(visitor, AT_FIRST);
});

test("no slot lies over the unfolded figures", async () => {
  const visitor = await dress();
  await visitor.tap("btn");
  // The panel is found through one of its children.
  const panel = visitor.find("further_stats").getParent()!;
  const top = Utils.getWidgetScreenCoord(panel).y;
  const lowest = visitor.find(heroSlot(5));
  // Screen coordinates grow downwards, so the lower edge of the last slot is its y plus its height
  // and must stay smaller than the panel's y.
  const bottom = Utils.getWidgetScreenCoord(lowest).y + lowest.getHeight();
  expect(bottom).toBeLessThan(top);
});

test("the comparison's arrows stand in the rows of their stats", async () => {
  const visitor = await dress();
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare));
  // The colour is the last part of the bitmap's id, so an id ending in "_red" gives "red". An
  // arrow without a bitmap gives "-", which keeps its row in the list.
  const colourOf = (arrow: Widget) =>
    (arrow as Image).getBitmap()?.getId().split("_").at(-1) ?? "-";
  expect(visitor.texts("compared_names").at(-1)).toBe("Damage on Demons");
  expect(visitor.texts("before_values").join(" ")).toMatch(/^\+\d+ - - - - - \+5%$/);
  // Seven arrows for seven rows. The third stat has no value before and a green arrow, so it is
  // gained; the last goes from +5% to a red arrow.
  expect(visitor.findAll("arrow").map(colourOf).join(" ")).toBe("red - green - - - red");
  await visitor.tap(inGrid(ITEM.tooHigh));
  expect([visitor.shows("btn_replace"), visitor.shows("btn_upgrade")]).toEqual([false, false]);
});

test("of 500 items only those in sight are on the screen, and the grid keeps its place", async () => {
  const visitor = await dress({ items: 500 });
  await visitor.wheel(20);
  const before = shownTiles(visitor).map((tile) => (tile as ItemWidget).inventoryItem.item.id);
  // The grid builds tiles just for the rows near the view, so far fewer than 500 exist.
  expect(before.length).toBeLessThan(35);
  await visitor.tapAll(inGrid(before[15]!), heroSlot(2));
  expect(visitor.shows(inGrid(before[15]!))).toBe(false);
  // The neighbour of the item put on is still in view. It would be gone if the grid had jumped
  // back to its top.
  expect(visitor.shows(inGrid(before[14]!))).toBe(true);
  // A row that was out of sight comes back whole.
  await visitor.wheel(-20);
  await visitor.wheel(20);
  expect(visitor.find({ name: "icon", in: inGrid(before[14]!) }, Image).getBitmap()).toBeDefined();
});

test("a grid fills rows of five and four, and a hero's rows of three without gaps", async () => {
  await play({ items: 15, edit: giveWardrobe });
  const items = game.PlayerEntity.getItemDatabase();
  // Draws a row as text, "x" for a filled place and "." for an empty one.
  const filling = ({ __rows }: InventoryList) =>
    __rows.map((row) => row.items.map((slot) => (slot.itemWidget ? "x" : ".")).join("")).join(" ");
  const grid = new InventoryList();
  const records = items.getAll().map((item) => ({ item }));
  grid.setItems(records.slice(0, 6));
  expect(filling(grid)).toBe("xxxxx x... .....");
  // The second call adds to the first: 6 and 9 items make 15, which fill rows of 5, 4 and 5 and
  // leave 1 for the next.
  grid.setItems(records.slice(6, 15));
  expect(filling(grid)).toBe("xxxxx xxxx xxxxx x...");

  const hero = game.Profile.getHeroes().getByIndex(0)!;
  hero.addItem(ITEM.spare, 3);
  hero.addItem(ITEM.spareEpic, 5);
  const heroes = new InventoryList(true);
  heroes.setHeroItems(hero, true, items);
  // He wears items in slots 0, 1, 3 and 5. The empty slots between are skipped, so four items fill
  // one row and begin the next.
  expect(filling(heroes)).toBe("xxx x..");
  expect(heroes.selectItemWidgetByItemId(ITEM.spareEpic)?.playerHero).toBe(hero);
  expect(heroes.selectItemWidgetByItemId(ITEM.tooHigh)).toBeUndefined();
  // The failed search just before has not cleared the selection.
  expect(heroes.selectedItemWidget?.isLocked).toBe(true);
});

test("a new item is marked until it is tapped or the screen is left", async () => {
  const visitor = await dress();
  await visitor.tap("btn_back");
  for (const id of [ITEM.spare, ITEM.spareEpic]) {
    game.Profile.getNotifications().addNotification("inventory", id);
  }
  await openEquipment(visitor);
  await visitor.tapAll(inGrid(ITEM.spare), "equipment_all");
  expect(visitor.findAll("new_item")).toHaveLength(1);
  // Opening another hero's equipment counts as leaving the first screen, so the remaining mark is
  // gone on the return.
  await openEquipment(visitor, 1);
  await visitor.tap("btn_back");
  expect(visitor.shows("new_item")).toBe(false);
});

test.each([
  { where: "on his own screen", dressed: 0, button: "btn_ok" },
  { where: "from the card", dressed: 1, button: "btn_inventory" },
])("the slot that a training brings is seen opening $where, once", async ({ dressed, button }) => {
  const visitor = await play({
    act: 2,
    heroLevel: 3,
    edit({ heroes: [hero] }) {
      // Ended at millisecond 1, so the training is long over when the visit begins and level 4 is
      // ready to be collected.
      hero!.training = { startedAt: 0, endsAt: 1, skipCost: 1 };
    },
  });
  await openEquipment(visitor, dressed);
  await visitor.tap(button);
  await visitor.sees("slot_opening");
  expect(visitor.find(heroSlot(2), InventorySlot).isLocked).toBe(false);
  expect(visitor.texts("slot_opening")).toEqual(["4"]);
  expect(visitor.centreOf("slot_opening")).toEqual(visitor.centreOf(heroSlot(2)));
  await visitor.wait(3.3);
  expect(visitor.shows("slot_opening")).toBe(false);
  await visitor.tap("btn_back");
  // Opening the same screen a second time must not play the opening again.
  await openEquipment(visitor, "korvald_base");
  expect(visitor.shows("slot_opening")).toBe(false);
});

test("an upgraded item is shown on the return, where it lies in the grid", async () => {
  const visitor = await dress({ items: 100 });
  const scene = await visitor.isOn(InventoryScene);
  await openEquipment(visitor, 1);
  // Set while the other hero's screen lies on top, so the scene has to show it on its return and
  // bring its tile into sight.
  scene.setUpgradedItem(game.PlayerEntity.getItemDatabase().getItem(ITEM.tooHigh)!);
  await visitor.tap("btn_back");
  await visitor.rest();
  expect(visitor.texts("line_3")).toEqual(["Level 40"]);
  expect(visitor.shows({ name: "selection", in: inGrid(ITEM.tooHigh) })).toBe(true);
});

test("back closes the abilities first, then calls the opener's callback", async () => {
  const visitor = await play({});
  let calls = 0;
  const currentPlayerHero = game.Profile.getHeroes().getByIndex(0)!;
  Navigator.showHeroInventory({ currentPlayerHero, backCallback: () => calls++ });
  await visitor.tapAll("btn_abilities", "btn_back");
  expect([calls, visitor.shows("grid_place")]).toEqual([0, true]);
  await visitor.tap("btn_back");
  // The callback replaces the usual way back: it merely counts here, so the grid stays on the
  // screen.
  expect([calls, visitor.shows("grid_place")]).toEqual([1, true]);
});

test("the ability's figures follow what the hero has just put on", async () => {
  const visitor = await dress();
  const readFigures = async () => {
    await visitor.tap("btn_abilities");
    const [text] = visitor.texts("ability_block").filter((line) => /Deals \d+/.test(line));
    await visitor.tap("btn_back");
    // A missing text gives NaN, and no comparison with NaN holds, so the test fails instead of
    // passing without figures.
    return Number(/Deals (\d+)/.exec(text ?? "")?.[1]);
  };
  const before = await readFigures();
  await visitor.tap(inGrid(ITEM.spareEpic));
  await visitor.tap(heroSlot(2));
  expect(await readFigures()).toBeGreaterThan(before);
});

test("a screen that cannot be built says so and can be left", async () => {
  const visitor = await play({});
  // Changes the client's hero alone, after the login, so the failure comes from building the
  // screen.
  game.Profile.getHeroes().getByIndex(0)!.levelId = 999;
  visitor.expectError(/has no level 999/);
  await openEquipment(visitor);
  await visitor.tap("client_error_scene_modal_btn");
  await visitor.isOn("DashboardScene");
});
