// What the game's own currencies buy.

import { Feature } from "#game_core/model/enums";
import type * as api from "#game_core/proto/api";
import { pick } from "#game_core/random";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { giveItems } from "../player/item_gifts";
import { addConsumable, EXPERIENCE_SPHERE } from "../player/stock";
import type { Turn } from "../player/turn";
import { payHard, paySoft } from "../player/wallet";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { energyRules } from "../world/account_levels";
import { CONTAINERS, type Container, SPHERE, SPHERE_PACKS } from "../world/shop_goods";

/**
 * What the client sends: `uid` picks the pack, while `price` is only handed on to the wallet
 * beside the count from the server's own table.
 */
interface PackOrder {
  uid: string;
  price: api.Price;
}

/**
 * Returns the handler for one kind of energy. Energy at or above the maximum is left as it is and
 * costs nothing, so asking again right after a refill charges no second time.
 */
export function restoreEnergy(kind: "pve" | "pvp") {
  return ({ player }: Turn): object => {
    const energy = player.energy[kind];
    const { max, refillCost } = energyRules(kind, player.level);
    if (energy.value >= max) return {};
    payHard(player, refillCost);
    energy.value = max;
    return {};
  };
}

export function buyConsumable(
  { player, unlocks, world, records }: Turn,
  { consumableUid, amount, hard }: { consumableUid: string; amount: number; hard: number },
): Fields<api.StockAnswer> {
  const consumable = world.consumables.getConsumable(consumableUid);
  if (!consumable) throw new Refusal("NOT_FOUND");
  // Runes being locked closes this sale for every consumable, whatever its level. Experience
  // spheres are refused here; `buySpherePack` sells spheres.
  const isForSale =
    !unlocks.isFeatureLocked(Feature.Runes) &&
    consumable.consumableClassName !== EXPERIENCE_SPHERE &&
    consumable.requiredAccLvl <= player.level;
  if (!isForSale) throw new Refusal("NOT_ALLOWED");
  // The whole amount is paid at once, so 3 pieces at 20 come to 60, and nothing is added to the
  // stock before that.
  payHard(player, amount * consumable.cost, hard);
  addConsumable(player, consumableUid, amount);
  return { consumablesInventoryState: SerializationService.serialize(records.consumables()) };
}

export const listSpherePacks = () => ({ packs: SPHERE_PACKS });

/**
 * Only the first item of a pack counts, so each entry of `SPHERE_PACKS` needs at least one.
 */
export function buySpherePack(turn: Turn, order: PackOrder): { consumablesInventoryState: string } {
  const { player, records } = turn;
  const pack = payFor(turn, SPHERE_PACKS, order);
  addConsumable(player, SPHERE, pack.items[0]!.count);
  return { consumablesInventoryState: SerializationService.serialize(records.consumables()) };
}

/**
 * Items and soft currency of a container are left out: the client sees no more than these four
 * fields.
 */
export function listContainers(): { packs: api.ContainerAnswer[] } {
  return {
    packs: CONTAINERS.map(({ uid, imageId, level, price }) => ({ uid, imageId, level, price })),
  };
}

/**
 * Pays, rolls and gives in this order. The soft currency follows only once every item slot has
 * brought something.
 */
export function buyContainer(
  turn: Turn,
  order: PackOrder,
): { rewards: { account: api.AccountRewardsAnswer } } {
  const { player } = turn;
  const container = payFor(turn, CONTAINERS, order);
  const items = giveItems(turn, rollItems(turn, container));
  // The player has paid for them.
  if (items.length < container.items.length) throw new Error(`${order.uid} finds no items`);
  player.soft += container.softCurrency;
  const account = {
    items: SerializationService.serialize(items),
    hard: 0,
    softCurrency: container.softCurrency,
  };
  return { rewards: { account } };
}

/**
 * Finds the pack by its uid and charges what the table says, in hard or soft currency. Being
 * generic, it returns the full entry of either table, so callers can go on to its contents.
 */
function payFor<Pack extends { uid: string; price: api.ShopPrice }>(
  { player, world }: Turn,
  packs: readonly Pack[],
  { uid, price }: PackOrder,
): Pack {
  const pack = packs.find((pack) => pack.uid === uid);
  if (!pack) throw new Refusal("NOT_FOUND");
  if (pack.price.type === "hard") payHard(player, pack.price.count, price.hard);
  else paySoft(player, pack.price.count, price, world);
  return pack;
}

/**
 * Each slot rolls for itself, among items of exactly the container's level. With a better chance
 * of 0.25 a draw of 0.2 lifts the rarity, a draw of 0.25 does not.
 */
function rollItems({ world, random }: Turn, { items, level }: Container) {
  return items.flatMap(({ rarity, better }) => {
    const rolled = better && random() < better.chance ? better.rarity : rarity;
    const kinds = world.items
      .getAll()
      .filter((kind) => kind.rarity.name === rolled && kind.requiredLevel === level);
    // A slot for which no item fits is dropped, which `buyContainer` notices by the shorter list.
    const kind = pick(kinds, random);
    return kind ? [{ uid: kind.uid, rank: 0 }] : [];
  });
}
