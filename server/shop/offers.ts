// Special offers. Each runs once for a player, from the moment he has its level, and is sold to him once.
import type { PremiumPack, SpecialOfferRecord } from "#game_core/proto/api";
import type { OfferPlan } from "#game_core/proto/offer_plan";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { giveItems } from "../player/item_gifts";
import type { Turn } from "../player/turn";
import type { World } from "../world/world";

/** Without hard currency of their own, so the shop doesn't show them. */
export function offerPacks({ offers }: World): PremiumPack[] {
  const looks = { nameKey: "special_offer", descriptionKey: "special_offer", iconResId: "" };
  return offers.flatMap(({ uid, goods }) =>
    goods ? [{ uid, ...looks, hardCurrency: 0, price: goods.price }] : [],
  );
}

/** Not while a payment for it waits to be delivered: it would be paid twice. */
export function isOfferOnSale(turn: Turn, packUid: string): boolean {
  const offer = turn.world.offers.find(({ uid }) => uid === packUid);
  if (!offer?.goods || !isRunning(turn, offer)) return false;
  return !turn.store.orders.paidBy(turn.playerId).some((order) => order.packUid === packUid);
}

/** Also when its time has run out since the order was opened. False for a pack that no offer sells. */
export function deliverOffer(turn: Turn, packUid: string): boolean {
  const { player } = turn;
  const offer = turn.world.offers.find(({ uid }) => uid === packUid);
  if (!offer?.goods) return false;
  const { hard, softCurrency, itemUids } = offer.goods;
  const kinds = itemUids.map((uid) => ({ uid, rank: 0 }));
  const items = SerializationService.serialize(giveItems(turn, kinds));
  player.hard += hard;
  player.soft += softCurrency;
  player.offerEnds = { ...player.offerEnds, [offer.uid]: turn.now };
  turn.offerNews.push({
    ...recordOf(turn, offer),
    status: "purchased",
    rewards: { account: { items, hard, softCurrency } },
  });
  return true;
}

/** For a login, in place of all news: the profile already holds what was bought. */
export function listRunningOffers(turn: Turn): void {
  const running = turn.world.offers.filter((offer) => isRunning(turn, offer));
  turn.offerNews = running.map((offer) => recordOf(turn, offer));
}

export function beginDueOffers(turn: Turn): void {
  const { player, world, now } = turn;
  for (const offer of world.offers) {
    if (player.level < offer.fromLevel || player.offerEnds?.[offer.uid] !== undefined) continue;
    player.offerEnds = { ...player.offerEnds, [offer.uid]: now + offer.durationMs };
    turn.offerNews.push(recordOf(turn, offer));
  }
}

const endOf = ({ player }: Turn, { uid }: OfferPlan) => player.offerEnds?.[uid] ?? 0;

const isRunning = (turn: Turn, offer: OfferPlan) => turn.now < endOf(turn, offer);

function recordOf(turn: Turn, offer: OfferPlan): SpecialOfferRecord {
  const { uid, type, priority, param, goods, localization } = offer;
  return {
    uid,
    status: "new",
    type,
    priority,
    date_end: endOf(turn, offer),
    ...(param && { param }),
    ...(goods && { pack: { uid } }),
    localization,
  };
}
