/*
 * Checks training, spheres, equipment, selling, upgrades and containers through requests to a test
 * server. Most tests begin with a player whom experienced has led through the first missions, act,
 * and then load the player anew, since the loaded copy does not follow later changes. Besides the
 * wanted result they try repeated and wrong requests, and a later step often relies on a refused
 * one having changed nothing. Which item is which is told by the order of ids in the bag.
 */
import { expect, test } from "vitest";
import type { RangedItemDatabase } from "#game_core/model/databases/ranged_item_database";
import type { Inventory } from "#game_core/model/items/inventory";
import type { Item } from "#game_core/model/items/item";
import type { Player } from "#game_core/model/player/player";
import { read, startTestServer, TestPlayer } from "../testing/test_player";

const FIRST = "arc00_step001_point002";
const SECOND = "arc00_step002_point001";
const WITH_ITEM = "arc00_step003_point001";
/**
 * All six slots empty: the base on which equip lays the slots a test names.
 */
const NO_ITEMS = { 0: null, 1: null, 2: null, 3: null, 4: null, 5: null };

/** With korvald, ombrin, account level 3 and as many items as asked for. */
async function experienced(items: number) {
  const { server, clock } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  // The arc is the first part of the point's name: "arc00_step004_point001" is sent with "arc00".
  const pass = (pointUid: string) =>
    player.post("campaign/passPoint", { arcUid: pointUid.split("_")[0], pointUid });
  for (const mission of [FIRST, SECOND]) await player.win(mission);
  // Runs at least five times, also when fewer items are asked for, because the account's
  // experience comes from these wins too: experienced(1) and experienced(5) play the same.
  for (let won = 0; won < Math.max(items, 5); won++) await player.win(WITH_ITEM);
  // The order matters: passing this talk leads on to arc01, and the mission won there brings
  // ombrin.
  await pass("arc00_step004_point001");
  await pass("arc01_step001_point001");
  await player.win("arc01_step001_point002");
  const loaded = await player.load();
  return { player, clock, loaded };
}

/**
 * Slots left out are sent as null, so each call replaces the whole outfit and an empty object
 * undresses the hero.
 */
const equip = (player: TestPlayer, heroUid: string, worn: object) =>
  player.post("items/equip", { heroUid, equippedItems: { ...NO_ITEMS, ...worn } });
const wornBy = ({ playerHeroes }: Player) =>
  Object.fromEntries(playerHeroes.map((hero) => [hero.heroId, hero.getEquippedItemsIds()]));

test("a training runs its time, blocks the hero, and waits to be seen", async () => {
  const { server, clock } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  // Without this win the level is not full and the training would be refused.
  await player.win(FIRST);
  const id = (await player.load()).playerHeroes[0]!.instanceId;
  const train = () => player.post("heroes/train", { id, price: { soft: 100, hard: 0 } });
  const first = await train();
  // Pressed again, since the answer was lost.
  const again = await train();
  expect(again.trainingState).toBe(first.trainingState);
  // 500 and 100 won, less 100 paid once. A second payment would leave 400.
  expect(again.resources.currencySoft).toBe(500);
  expect((await player.startMission(FIRST)).success).toBe(false);
  // Asking too early is no error: the hero comes back unchanged at level 1.
  const early = await player.post("heroes/levelup", { id });
  expect(read(early.hero)).toMatchObject({ levelId: 1 });

  // Long enough for this training to end. The load then shows it as completed but the level still
  // at 1, for only heroes/levelup raises it.
  clock.pass(20_000);
  expect((await player.load()).playerHeroes[0]).toMatchObject({
    levelId: 1,
    exp: 0,
    trainingState: { status: { name: "Completed" } },
  });
  // The hero is free as soon as the time is over, even before the player has confirmed the new
  // level.
  expect((await player.startMission(FIRST)).success).toBe(true);
  const seen = async () => read((await player.post("heroes/levelup", { id })).hero);
  expect(await seen()).toMatchObject({ levelId: 2, trainingState: null });
  // Confirming twice must not raise the level twice.
  expect(await seen()).toMatchObject({ levelId: 2 });
});

test("spheres fill a level and no more; only spheres do", async () => {
  const { player, loaded } = await experienced(1);
  const ombrin = loaded.getPlayerHeroById("ombrin_base")!;
  // Packs travel in serialized form, where a string carries its length in front: "xpSphere_200" is
  // sent as "y12:xpSphere_200".
  const use = (uid: string, amount: number) =>
    player.post("heroes/useSphere", {
      heroId: ombrin.instanceId,
      consumables: [`cy24:game.core.ConsumablePacky3:uidy${uid.length}:${uid}y6:amounti${amount}g`],
    });
  expect((await use("cons_heal_1", 1)).success).toBe(false);
  // More than the stock holds. The next line needs this refusal to have left both spheres and
  // experience as they were.
  expect((await use("xpSphere_200", 99)).success).toBe(false);
  // The level lacks 100, so heroXp stops there although the sphere holds more.
  expect(await use("xpSphere_200", 1)).toMatchObject({ success: true, heroXp: 100 });
  // Ready for his training.
  expect((await use("xpSphere_200", 1)).success).toBe(false);
});

test("an item is worn once: who puts it on takes it from the other hero", async () => {
  const { player, loaded } = await experienced(2);
  const [one, two] = loaded.inventory.itemIds;
  await equip(player, "korvald_base", { 0: one, 1: two });
  await equip(player, "ombrin_base", { 0: one });
  const moved = await player.load();
  // Only the item that ombrin took is missing from korvald, who keeps the other.
  expect(wornBy(moved)).toEqual({ korvald_base: [two], ombrin_base: [one] });
  expect(moved.inventory.itemIds).not.toContain(one);

  const { power } = moved.getPlayerHeroById("ombrin_base")!;
  // The same item in two slots, then an item in a slot that is not open yet. Both refusals still
  // carry the unchanged power.
  for (const wrong of [{ 0: two, 1: two }, { 2: two }]) {
    expect(await equip(player, "ombrin_base", wrong)).toMatchObject({ success: false, power });
  }
  await equip(player, "ombrin_base", {});
  // What is taken off goes to the end of the bag.
  expect((await player.load()).inventory.itemIds.at(-1)).toBe(one);
});

test("a sold item is gone from bag and hero, for its own price", async () => {
  const { player, loaded } = await experienced(1);
  const [itemId] = loaded.inventory.itemIds;
  await equip(player, "korvald_base", { 0: itemId });
  const before = (await player.get("profile/resources")).resources.currencySoft;
  // The client's price is far too high on purpose: the sale brings the item's own 20.
  const sold = await player.post("items/sell", { itemId, softCurrency: 1_000_000 });
  expect(sold.resources.currencySoft).toBe(before + 20);
  expect(read<RangedItemDatabase>(sold.itemsDatabase).getItem(itemId!)).toBeUndefined();
  expect(wornBy(await player.load()).korvald_base).toEqual([]);
  // The price is right this time, but the item no longer exists.
  expect((await player.post("items/sell", { itemId, softCurrency: 20 })).success).toBe(false);
});

test("an upgrade burns what it uses and leaves the new item where the old one was", async () => {
  const { player, loaded } = await experienced(5);
  const [worn, first, second, ...others] = loaded.inventory.itemIds;
  await equip(player, "korvald_base", { 0: worn });
  // The defaults make the one valid upgrade, from rank 0 to 1 with one item burned. Each refusal
  // below departs from it in rank, sources or target.
  const upgrade = (itemId = worn, itemRank = 1, sourceItems = [first], soft = 50) =>
    player.post("items/upgrade", {
      itemId,
      itemUid: "common_hp_01",
      itemRank,
      price: { soft, hard: 0 },
      sourceItems,
    });
  // In order: a rank left out, nothing to burn, an item burned for itself, an item that a hero
  // wears, and an id the player does not own.
  const refusals = [
    await upgrade(worn, 2),
    await upgrade(worn, 1, []),
    await upgrade(first, 1, [first]),
    await upgrade(first, 1, [worn]),
    await upgrade(worn, 1, [999]),
  ];
  expect(refusals.some(({ success }) => success)).toBe(false);

  // This succeeds only if the five refusals took neither the items nor the gold.
  const answer = await upgrade();
  const item = read<Item>(answer.newItem);
  expect(item).toMatchObject({ rank: 1, maxRank: 2 });
  // The new item is absent from the bag because it took the old one's place on korvald.
  expect(read<Inventory>(answer.inventory).itemIds).toEqual([second, ...others]);
  const after = await player.load();
  expect(wornBy(after).korvald_base).toEqual([item.id]);
  // The new item has an id of its own and was added last, so it closes the list, while the old one
  // and the burned one are gone.
  expect([...after.localItemDatabase.map.keys()]).toEqual([second, ...others, item.id]);
});

test("a container holds what it promises, in new items", async () => {
  const { player } = await experienced(1);
  const before = (await player.get("profile/resources")).resources;
  const price = { soft: 0, hard: 30 };
  const answer = await player.post("shop/containers", { uid: "contLarge_5", price });
  const { items, softCurrency, hard } = answer.rewards.account;
  const rarities = read<Item[]>(items!).map(({ description }) => description.rarity.name);
  // One of the two items has to be epic, at either place. The other's rarity is left open.
  expect(rarities).toContain("Epic");
  expect(rarities).toHaveLength(2);
  expect([softCurrency, hard]).toEqual([500, 0]);
  expect(answer.resources).toMatchObject({
    currencySoft: before.currencySoft + 500,
    currencyHard: before.currencyHard - 30,
  });
});
