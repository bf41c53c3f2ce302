// Packs for real money. The server itself must have seen an order paid before it delivers, and delivers once.
import { randomBytes } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { PremiumPack } from "#game_core/proto/api";
import { type Surroundings, Turn } from "../player/turn";
import { Refusal } from "../request/refusal";
import { object, text } from "../request/shape";
import { PREMIUM_PACKS } from "../world/shop_goods";
import { deliverOffer, isOfferOnSale, offerPacks } from "./offers";

const payment = object({ orderId: text(100) });

/**
 * The local page's pay box takes no money: it only says that the player pressed "Pay". The page knows no
 * session, but an order's id is known to nobody else.
 */
export function registerPayBox(app: FastifyInstance, surroundings: Surroundings): void {
  if (!surroundings.settings.allowsTestPayments) return;
  app.post("/game/dev/pay", (request, reply) => {
    const { orderId } = payment(request.body, "");
    const isPaid = surroundings.store.transaction(() => pay(surroundings, orderId));
    return reply.status(isPaid ? 200 : 404).send({ success: isPaid });
  });
}

/** An order stays open for good, but what it is for may have been sold or ended since. */
function pay(surroundings: Surroundings, orderId: string): boolean {
  const { store } = surroundings;
  const order = store.orders.get(orderId);
  if (order?.state !== "open") return order !== undefined;
  const { state } = store.players.get(order.playerId)!;
  const turn = new Turn(surroundings, order.playerId, state, surroundings.now());
  if (!isOnSale(turn, order.packUid)) return false;
  store.orders.setState(orderId, "paid");
  return true;
}

const isOnSale = (turn: Turn, packUid: string) =>
  PREMIUM_PACKS.some(({ uid }) => uid === packUid) || isOfferOnSale(turn, packUid);

/** Priced in dollars. */
export const packsForMoney = (world: Turn["world"]) => [...PREMIUM_PACKS, ...offerPacks(world)];

/** Facebook counts in cents; a unit of the other portals stands for a dollar. */
export function listPremiumPacks({ world, player }: Turn): { premiumPackList: PremiumPack[] } {
  const unitsPerDollar = player.platform?.toLowerCase() === "facebook" ? 100 : 1;
  const inUnits = (pack: PremiumPack) => ({ ...pack, price: pack.price * unitsPerDollar });
  return { premiumPackList: packsForMoney(world).map(inUnits) };
}

export function startTransaction(
  turn: Turn,
  { packUid }: { packUid: string },
): { orderId: string } {
  if (!isOnSale(turn, packUid)) throw new Refusal("NOT_FOUND");
  const orderId = randomBytes(16).toString("hex");
  turn.store.orders.add(orderId, turn.playerId, packUid);
  return { orderId };
}

export function completeTransaction(
  turn: Turn,
  { orderId, payload = "" }: { orderId: string; payload: string | undefined },
): object {
  const order = turn.store.orders.get(orderId);
  if (order?.playerId !== turn.playerId) throw new Refusal("NOT_FOUND");
  if (order.state === "done") return {};
  const isPaid =
    order.state === "paid" ||
    (turn.settings.allowsTestPayments && turn.store.orders.useReceipt(receiptIn(payload), orderId));
  if (!isPaid) throw new Refusal("NOT_ALLOWED");
  if (!deliver(turn, orderId, order.packUid)) throw new Refusal("NOT_FOUND");
  return {};
}

/** A phone sends the product's record, which holds the receipt; a portal sends the receipt alone. */
function receiptIn(payload: string): string {
  try {
    const { receipt } = JSON.parse(payload) as { receipt?: unknown };
    return typeof receipt === "string" ? receipt : payload;
  } catch {
    return payload;
  }
}

/** At a login: what the player has paid for without the client's confirmation ever arriving. */
export function deliverPaidOrders(turn: Turn): void {
  for (const { id, packUid } of turn.store.orders.paidBy(turn.playerId)) deliver(turn, id, packUid);
}

/** An order for a pack that is not known any more stays paid. */
function deliver(turn: Turn, orderId: string, packUid: string): boolean {
  const pack = PREMIUM_PACKS.find(({ uid }) => uid === packUid);
  if (pack) turn.player.hard += pack.hardCurrency;
  else if (!deliverOffer(turn, packUid)) return false;
  turn.store.orders.setState(orderId, "done");
  return true;
}
