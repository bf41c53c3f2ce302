/*
 * Drives the shop as a player would: a test starts an account with chosen money and level, opens a
 * tab, taps through cards and dialogs, and then compares the client's stock with what the server
 * recorded or was sent. Server answers are delayed, cut, refused or replaced where a test needs
 * them, and this has to be set up before the tap that sends the request. A reload serves as proof
 * that a purchase was really booked, and booked once. Later tests follow runes from the shop into
 * the slots and a fight, and check the copies of widgets that the tutorials lay on top.
 */
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { stockOf } from "#game/client/meta/stock";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import type { ShopTab } from "#game/scenes/shop/goods/shop_controller";
import { ShopScene } from "#game/scenes/shop/goods/shop_scene";
import { ShopSelectionScene } from "#game/scenes/shop/rune_selection/shop_selection_scene";
import type { Account } from "../play/account";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import { findShown } from "../play/sight/target";
import type { Visitor } from "../play/visitor";

const FAILED = "dialog_server_success_false";
const CONNECTING = "service_connecting_modal_text";
const HEAL = "cons_heal_1";

/**
 * The given account is spread last, so a caller may override act 2. Without a tab the shop opens
 * on its default one.
 */
async function enterShop(tab: ShopTab | undefined, account: Account = {}): Promise<Visitor> {
  const visitor = await play({ act: 2, ...account });
  Navigator.showShop(tab);
  await visitor.isOn("ShopScene");
  return visitor;
}

/**
 * Soft is the gold and hard the shards. The edit changes the player's record before the game shows
 * it.
 */
const withMoney = (soft: number, hard: number): Account => ({
  edit: (player) => Object.assign(player, { soft, hard }),
});
const shards = () => game.Profile.getResources().hardCurrency;
/**
 * Reads the slot at each call, since equipping and buying change it. It is undefined when there is
 * no slot at all, while an emptied slot has a null id.
 */
const firstSlot = () => game.Profile.getConsumables().getEquippedConsumablesSlots()[0];

test("shards: a cancel is no error, a payment adds them once, a cut after it delivers at the next login", async () => {
  const visitor = await enterShop(undefined, withMoney(0, 0));
  const order = async () => {
    await visitor.tap("hard_pack1_name");
    await visitor.tap("btn_buy");
  };
  // Each order stops at the open payment box, so the test can read its price and then choose to
  // cancel or to pay.
  await order();
  expect(visitor.payBox.order?.price).toBe("$1.00");
  await visitor.payBox.cancel();
  expect([visitor.shows(FAILED), shards()]).toEqual([false, 0]);
  await order();
  await visitor.payBox.pay();
  expect(shards()).toBe(100);

  await order();
  // The confirmation is cut before it reaches the server, so the 200 after the reload must come
  // from the login. The second reload shows that the same payment isn't delivered again.
  visitor.network.drop("POST shop/completeTransaction", "before");
  await visitor.payBox.pay();
  await visitor.sees(FAILED);
  await visitor.reload();
  expect(shards()).toBe(200);
  await visitor.reload();
  expect(shards()).toBe(200);
});

test("orbs: shards cover the missing gold, and too few shards lead to their tab", async () => {
  const visitor = await enterShop("xpSpheres", withMoney(500, 59));
  const before = stockOf("xpSphere_200");
  await visitor.tap("spherePack_10");
  await visitor.tap("btn_buy_with_cost");
  await visitor.sees("not_enough_currency");
  // The same button name is tapped twice: first on the pack's dialog, then on the one that offers
  // to cover the missing gold with shards.
  await visitor.tap("btn_buy_with_cost");
  await visitor.sees("shop_sphere_bought");
  await visitor.wait(3);
  expect(visitor.find("amount", Label).getText()).toBe(`${before + 10}`);
  // The cover is worked out for 1500 gold because the account has 500 of the 2000 that the pack
  // costs. The gold then ends at 0, and the shards at 59 less the cover.
  const cover = game.services.softCostCalculator.getCostInHard(1500);
  expect(await (await visitor.me()).state()).toMatchObject({ soft: 0, hard: 59 - cover });

  await visitor.tap("spherePack_100");
  await visitor.tap("btn_buy_with_cost");
  await visitor.tap("btn_right");
  await visitor.sees("hard_pack1_name");
  // The large pack led to the shards' tab instead of a purchase, so the one request is that of the
  // small pack.
  expect(visitor.network.sent("POST shop/xpSpheres")).toHaveLength(1);
});

test("a container from the inventory's link is paid once on a double tap, and its items are there", async () => {
  const visitor = await play({ act: 2, heroLevel: 7, rich: true });
  Navigator.showHeroInventory({ currentPlayerHero: game.Profile.getTeam()[0]! });
  await visitor.isOn("InventoryScene");
  // Copies the ids, because the inventory's own collection changes with the purchase and would
  // alter the earlier snapshot too.
  const itemIds = () => [...game.PlayerEntity.getInventory().itemIds];
  const before = itemIds();
  await visitor.wheel(20);
  await visitor.tap("transfer_btn");
  await visitor.tap("contSmall_5_description");
  await visitor.doubleTap("btn_buy_with_cost");
  await visitor.sees("container_opened");
  const chest = Navigator.currentModals.at(-1)?.getRootWidget()?.requireChild("icon", Image);
  expect(chest?.getBitmap()?.getId()).toBe("textures_ui:contSmall_open");
  // Both presses of the double tap together may send one request. Two new items in the inventory
  // confirm it from the other side.
  expect(visitor.network.sent("POST shop/containers")).toHaveLength(1);
  const after = itemIds();
  expect(after).toHaveLength(before.length + 2);
  await visitor.reload();
  // Sorted on both sides, since the order of the ids may differ after a login. The sort works on
  // copies and leaves the inventory alone.
  expect(itemIds().sort()).toEqual(after.sort());
});

test("runes out of a container reach the slot that holds their kind", async () => {
  const visitor = await enterShop("containers", { heroLevel: 7, rich: true, consumables: 1 });
  game.EquipmentService.equipConsumableById(game.PlayerEntity, HEAL, 0);
  const before = stockOf(HEAL);
  // The second id is unknown to the game. It must be skipped with a stock of 0 and not keep the
  // known rune from being added.
  const consumables = [HEAL, "cons_unknown"].map((consumableUid) => ({ consumableUid, amount: 4 }));
  const account = { hard: 0, softCurrency: 50, consumables };
  visitor.network.answer("POST shop/containers", { success: true, rewards: { account } });
  await visitor.tap("contSmall_5_description");
  await visitor.tap("btn_buy_with_cost");
  // The slot's number has to grow by the 4 from the answer, so a slot equipped before the purchase
  // isn't left with the old amount.
  expect([firstSlot()?.number, stockOf("cons_unknown")]).toEqual([before + 4, 0]);
});

test.each([
  { heroLevel: 3, first: undefined, isScrolled: false },
  { heroLevel: 9, first: "5-10", isScrolled: false },
  { heroLevel: 15, first: "15-20", isScrolled: true },
  { heroLevel: 40, first: "35-40", isScrolled: true },
])("heroes of level $heroLevel are shown the containers $first", async (wanted) => {
  const visitor = await enterShop("containers", { heroLevel: wanted.heroLevel });
  await visitor.wait(0.6);
  // The first text made of two numbers and a hyphen is a container's level range. At level 3 no
  // such text is shown, hence the undefined in the table.
  const first = visitor.texts().find((text) => /^\d+-\d+$/.test(text));
  expect({ first, isScrolled: visitor.shows("btn_previous") }).toEqual({
    first: wanted.first,
    isScrolled: wanted.isScrolled,
  });
});

test.each(["hard", "runes", "containers"] as const)(
  "the shelf of %s rests on four whole cards, also after its arrow",
  async (tab) => {
    const visitor = await enterShop(tab);
    for (let page = 0; page < 2; page++) {
      await visitor.wait(1);
      // Gives each icon's centre as a share of the visible width. In a window 1000 wide, four
      // whole cards have their centres at 125, 375, 625 and 875, that is 1/8, 3/8, 5/8 and 7/8.
      // The filter lets through a little beyond both edges, so a card that is partly cut off makes
      // the list too long and fails.
      const quarters = findShown("item_icon")
        .map(({ box, window }) => (box.x + box.width / 2 - window.x) / window.width)
        .filter((share) => share > -0.1 && share < 1.1);
      // A precision of 1.8 allows a deviation of about 0.008 of the width, some 8 in a window of
      // 1000.
      expect(quarters).toEqual([1, 3, 5, 7].map((eighths) => expect.closeTo(eighths / 8, 1.8)));
      if (page === 0) await visitor.tap("btn_next");
    }
  },
);

test("the gifts' tab is hidden and cannot be opened by its id; its button leads to a promise", async () => {
  const visitor = await enterShop("gifts");
  expect([visitor.shows("shop_gifts"), visitor.shows("coming_soon")]).toEqual([false, false]);
  const button = (await visitor.isOn(ShopScene)).getRootWidget()!.requireChild("btn5", Button);
  // The press is sent to the button's signal directly, which tests what it leads to without
  // depending on where it lies.
  button.onClicked.notify(button);
  await visitor.sees("coming_soon");
});

test("a tab waits for late goods; a failure is told, and the next press asks again", async () => {
  const visitor = await play({ act: 2 });
  const release = visitor.network.delay("GET shop/xpSpheres");
  visitor.network.drop("GET shop/containers", "before");
  Navigator.showShop("xpSpheres");
  await visitor.sees(CONNECTING);
  // Until here the answer for the orbs is held back, so the tab can show nothing but the
  // connecting text.
  release();
  await visitor.sees("spherePack_10");

  visitor.network.refuse("GET shop/containers");
  await visitor.tap("shop_containers");
  await visitor.sees(FAILED);
  // After a failure neither the connecting text nor the goods of the previous tab may remain under
  // the error.
  expect([visitor.shows(CONNECTING), visitor.shows("spherePack_10")]).toEqual([false, false]);
  await visitor.tap("btn_close");
  await visitor.tap("shop_containers");
  await visitor.sees("contSmall_5_description");
});

test("a rune that the server refuses is told as refused, and changes nothing", async () => {
  const visitor = await enterShop("runes", { rich: true });
  const before = stockOf(HEAL);
  // Changes the server's record behind the game's back. The client still believes it is rich, so
  // it sends the purchase and the refusal comes from the server.
  await (await visitor.me()).edit((player) => Object.assign(player, { hard: 0 }));
  await visitor.tap(HEAL);
  await visitor.tap("btn_buy_with_cost");
  await visitor.sees(FAILED);
  expect([visitor.shows("shop_consumable_bought"), stockOf(HEAL)]).toEqual([false, before]);
});

test("from a slot to the runes, the shop and back; the slot follows the stock into the fight", async () => {
  const visitor = await play({
    act: 1,
    edit: (player) => Object.assign(player, { hard: 100, consumables: {} }),
  });
  // The presses go between opening the card and paying, which is where the amount is chosen. With
  // none of them one rune is bought.
  const buy = async (...presses: string[]) => {
    await visitor.tap(HEAL);
    for (const press of presses) await visitor.tap(press);
    await visitor.tap("btn_buy_with_cost");
    await visitor.sees("shop_consumable_bought");
    await visitor.wait(1.5);
  };
  await openPreview(visitor, "arc00_step003_point001");
  await visitor.tap("btn_consumable_1");
  await visitor.tap("mission_preview_consumables_select");
  await visitor.isOn("ShopSelectionScene");
  expect(visitor.shows("btn_use")).toBe(false);
  await visitor.tap("btn_store");
  // The amount starts at 1, so two plus and one minus make 2. They cost 4 of the 100 shards, which
  // leaves 96.
  await buy("btn_plus", "btn_plus", "btn_minus");
  await visitor.reads("Available: 2");
  await visitor.tap("btn_back");
  await visitor.tap("shop_consumables_btn_use");
  await visitor.sees("btn_fight");
  expect([firstSlot(), shards()]).toMatchObject([{ id: HEAL, number: 2 }, 96]);

  Navigator.showShop("runes");
  // This rune is bought outside the slot's own screen, yet the slot must count it: 2 + 1 = 3.
  await buy();
  expect(firstSlot()).toMatchObject({ id: HEAL, number: 3 });
  await visitor.tap("btn_back");
  await visitor.tap("btn_fight");
  await visitor.pressOn(() => visitor.shows("btn_consumable"), "No fight came");
  const fight = await visitor.isOn(FightScene);
  const rune = visitor.find({ name: "btn_consumable", nth: 0 });
  // The button alone isn't enough: the fight must also be running, or the tap on the rune would
  // come too early.
  await visitor.pressOn(() => rune.isEnabled() && !fight.isPaused(), "The rune is never ready");
  await visitor.tap(rune);
  // The first allowed target is reported to the layer directly, in place of a tap on a moving
  // figure.
  const [hero] = fight.getSelectTargetWorkflow()!.getTargets();
  fight.targetIndicatorsLayer.onTargetSelected.notify(hero!);
  await visitor.wait(3);
  await visitor.winFight();
  // One of the three runes was used, so 2 are left, in the client's stock and in the server's
  // record alike.
  expect([stockOf(HEAL), (await (await visitor.me()).state()).consumables[HEAL]]).toEqual([2, 2]);
});

test("a rune in another slot can't be moved, and the slot's own is taken out", async () => {
  const visitor = await play({ act: 3, level: 12, consumables: 3 });
  const choose = async (slot: number) => {
    Navigator.navigateToConsumableSelection(slot);
    await visitor.isOn("ShopSelectionScene");
  };
  const actions = () =>
    ["btn_use", "btn_store", "in_use_lbl"].filter((name) => visitor.shows(name));
  await choose(0);
  await visitor.tap("btn_use");
  await choose(1);
  // The rune chosen here already sits in slot 0. Slot 1 therefore gets the label alone, with no
  // button to use it or to buy more.
  expect(actions()).toEqual(["in_use_lbl"]);
  await visitor.tap("btn_back");
  await choose(0);
  await visitor.tap("shop_consumables_btn_use_not");
  // Taking a rune out leaves the slot in place with a null id.
  expect(firstSlot()?.id).toBeNull();
});

test("before the first rune's rank there is nothing to do on their screen", async () => {
  const visitor = await play({ level: 1 });
  Navigator.navigateToConsumableSelection(0);
  await visitor.sees("mission_preview_consumables_empty");
  expect(["btn_use", "btn_store", "in_use_lbl"].filter((name) => visitor.shows(name))).toEqual([]);
});

test("the tutorials' twins lie over the card and the tile, and act for them", async () => {
  const visitor = await enterShop("runes", { consumables: 1 });
  const shop = await visitor.isOn(ShopScene);
  const place = visitor.centreOf({ name: "item_icon", nth: 1 });
  const card = shop.getRuneWidgetForTutorial();
  // The twin is added to the root, outside the shelf, so its position has to be worked out from
  // the real card. The centre measured before must come out again.
  shop.getRootWidget()?.addChild(card);
  await visitor.wait(0.1);
  expect(visitor.centreOf({ name: "item_icon", in: card })).toEqual(place);
  await visitor.tap(card);
  await visitor.sees("btn_plus");

  Navigator.navigateToConsumableSelection(0);
  const selection = await visitor.isOn(ShopSelectionScene);
  const panel = selection.getConsumableShopWidget();
  const tile = panel.getConsumableWidget("cons_healAll_1");
  selection.getRootWidget()?.addChild(tile);
  await visitor.tap(tile);
  // A tap on the copy has to select the real tile in the list, and both must have the same centre.
  expect(visitor.centreOf(tile)).toEqual(visitor.centreOf(panel.list.selectedItemWidget!));
  panel.selectBtn();
  // After selectBtn() a tap where the back button lies must not leave the screen: the next step
  // still finds btn_use and equips the chosen rune.
  await visitor.tap(visitor.centreOf("btn_back"));
  await visitor.tap("btn_use");
  expect(firstSlot()?.id).toBe("cons_healAll_1");
});
