// The far side of our own phone's store. It takes no money, and knows neither players nor orders: it gives a
// receipt for a product, with which the client then completes its order.
import { randomBytes } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { Surroundings } from "../player/turn";
import { object, uid } from "../request/shape";
import { packsForMoney } from "./payments";

const purchase = object({ id: uid });

export function registerTestStore(
  app: FastifyInstance,
  { store, world, settings }: Surroundings,
): void {
  if (!settings.allowsTestPayments) return;
  const products = packsForMoney(world).map(({ uid, price }) => ({
    id: uid,
    name: `norvale.${uid}`,
    price: `$${(price - 0.01).toFixed(2)}`,
  }));
  app.get("/game/dev/store/products", () => ({ success: true, products }));
  app.post("/game/dev/store/buy", (request, reply) => {
    const { id } = purchase(request.body, "");
    if (!products.some((product) => product.id === id)) {
      return reply.status(404).send({ success: false });
    }
    const receipt = randomBytes(16).toString("hex");
    store.transaction(() => store.orders.addReceipt(receipt, id));
    return reply.send({ success: true, receipt });
  });
}
