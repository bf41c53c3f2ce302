// What heroes wear, and what becomes of the rest.

import { Caldron } from "#game_core/items/caldron";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { countForDailyMissions, DailyMissionType } from "../account/daily_missions";
import type { PlayerState } from "../player/player_state";
import type { Turn } from "../player/turn";
import { paySoft } from "../player/wallet";
import { Refusal } from "../request/refusal";

/**
 * Slots are read in this order, so the place in the stored array is the slot's number.
 */
const SLOTS = [0, 1, 2, 3, 4, 5] as const;
type Equipment = Readonly<Record<(typeof SLOTS)[number], number | null>>;

/** Takes all six slots as they shall be. What another hero wears is taken off there. */
export function equipItems(
  turn: Turn,
  { heroUid, equippedItems }: { heroUid: string; equippedItems: Equipment },
): { power: number } {
  const { player, records, world } = turn;
  const hero = turn.hero(heroUid);
  // The refusal carries a power as well, so that the answer has the field even without a hero.
  if (!hero) throw new Refusal("NOT_FOUND", { power: 0 });
  const slots = SLOTS.map((index) => equippedItems[index]);
  const worn = slots.filter((itemId) => itemId !== null);
  const openSlots = world.heroLevels.getSlotsCount(hero.level);
  // An empty slot passes even where it is not open yet. An unknown item has no required level,
  // counts as Infinity and fails. With 2 open slots, an item at index 2 fails, since 2 < 2 is
  // false.
  const isWearable = (itemId: number | null, index: number) =>
    itemId === null ||
    (index < openSlots && (requiredLevel(records.item(itemId)) ?? Infinity) <= hero.level);
  // A set drops repeated ids, so a smaller size means that one item was put into two slots.
  if (!slots.every(isWearable) || new Set(worn).size !== worn.length) {
    throw new Refusal("NOT_ALLOWED", { power: records.hero(hero).power });
  }
  // Worked out before anything moves, and without the items that stay on. Going from 7 and 8 to 8
  // and 9, only 7 returns to the bag.
  const takenOff = hero.slots
    .filter((itemId) => itemId !== null)
    .filter((itemId) => !worn.includes(itemId));
  // This empties slots of the same hero too, so the new slots may be set only afterwards.
  for (const itemId of worn) takeAway(player, itemId);
  hero.slots = slots;
  player.inventory.push(...takenOff);
  return { power: records.hero(hero).power };
}

/**
 * Undefined stands for no such item, 0 for an item that any level may wear. Callers rely on the
 * difference.
 */
function requiredLevel(item: Item | undefined): number | undefined {
  return item && (item.description.requiredLevel ?? 0);
}

export function sellItem(turn: Turn, { itemId }: { itemId: number }): api.ItemsAnswer {
  const { player, records } = turn;
  // The price comes from the item itself, and an item the player does not own ends the request
  // here.
  const price = ownedItem(turn, itemId).sellCost;
  const { run } = player;
  // The fights ahead were started with it.
  const isInUse =
    run !== undefined &&
    run.finishedFights.length > 0 &&
    run.team.some((heroId) => turn.hero(heroId)?.slots.includes(itemId));
  // An item without a numeric price cannot be sold, nor can one worn by the team of a run with a
  // fight already finished.
  if (typeof price !== "number" || isInUse) throw new Refusal("NOT_ALLOWED");
  takeAway(player, itemId);
  delete player.items[itemId];
  player.soft += price;
  return ownedItems(records);
}

export function upgradeItem(
  turn: Turn,
  { itemId, itemRank, price, sourceItems }: Omit<api.UpgradeItemRequest, "itemUid">,
): api.ItemsAnswer & { newItem: string } {
  const { player, playerId, records, unlocks, world, store } = turn;
  const item = ownedItem(turn, itemId);
  // One rank at a time: an item of rank 0 with a highest rank of 2 can become 1 here, but not 2.
  const isNextRank = itemRank === item.rank + 1 && itemRank <= item.maxRank;
  if (unlocks.isFeatureLocked(Feature.ItemUpgrade) || !isNextRank) throw new Refusal("NOT_ALLOWED");

  // The core decides over records of its own; what it takes from them is then taken from the player.
  const owner = records.whole(playerId, undefined);
  const held = (id: number) => owner.localItemDatabase.getItem(id) ?? refuseUnknown();
  const caldron = new Caldron(world.itemStats, world.upgradeCosts, held(itemId), owner);
  const gold = caldron.upgradeCostGold;
  // Missing gold is paid in hard currency, of which the core knows nothing.
  owner.playerResources.softCurrency = gold;
  // The core's answer comes before the payment and before any change to the player's items.
  if (!caldron.produce(gold, sourceItems.map(held))) throw new Refusal("NOT_ALLOWED");
  paySoft(player, gold, price, world);

  const newId = store.nextId("item");
  player.items[newId] = { uid: item.description.uid, rank: itemRank };
  // The new id takes the old one's place first: a bag of 5 and 6 becomes 9 and 6. Were the old
  // item removed before that, its place in bag or slot would be lost.
  const replace = (id: number | null) => (id === itemId ? newId : id);
  player.inventory = player.inventory.map((id) => replace(id)!);
  for (const hero of player.heroes) hero.slots = hero.slots.map(replace);
  // The old id is already replaced in bag and slots, but its entry in player.items still has to
  // go, along with the burned items.
  for (const usedId of [itemId, ...sourceItems]) {
    takeAway(player, usedId);
    delete player.items[usedId];
  }
  countForDailyMissions(turn, DailyMissionType.UpgradeItems, { level: requiredLevel(item) });
  // The records are serialized last, so that they show the new item and no longer the used ones.
  return { newItem: SerializationService.serialize(records.item(newId)), ...ownedItems(records) };
}

function ownedItem({ records }: Turn, itemId: number): Item {
  return records.item(itemId) ?? refuseUnknown();
}

function refuseUnknown(): never {
  throw new Refusal("NOT_FOUND");
}

/** Out of the inventory and off any hero. */
function takeAway(player: PlayerState, itemId: number): void {
  // An item is in the bag or on a hero, and the caller need not know which: where the id is not
  // found, nothing changes.
  player.inventory = player.inventory.filter((id) => id !== itemId);
  for (const hero of player.heroes) {
    hero.slots = hero.slots.map((id) => (id === itemId ? null : id));
  }
}

/**
 * Reads the player as it is at this moment, so callers make their changes first.
 */
function ownedItems(records: Turn["records"]): api.ItemsAnswer {
  return {
    inventory: SerializationService.serialize(records.inventory()),
    itemsDatabase: SerializationService.serialize(records.itemsDatabase()),
    playerHeroes: SerializationService.serialize(records.heroes()),
  };
}
