// What the server believes of our own phone's store and videos.
import type { FastifyInstance } from "fastify";
import { expect, test } from "vitest";
import { Store } from "../store/store";
import { startTestServer, TestPlayer } from "../testing/test_player";

/**
 * A mission that brings 1 energy in the tests below; the other one brings 3.
 */
const FIRST = "arc00_step001_point002";
const COSTS_THREE = "arc00_step002_point001";

/**
 * Goes to the development routes without any session, unlike the calls of a `TestPlayer`.
 */
const post = (server: FastifyInstance, path: string, payload: object) =>
  server.inject({ method: "POST", url: `/game/dev/${path}`, payload });

/**
 * Builds the product's record as the phone would send it, around a receipt that the test store has
 * really given out.
 */
async function receiptFor(server: FastifyInstance, id: string): Promise<string> {
  return JSON.stringify({ id, receipt: (await post(server, "store/buy", { id })).json().receipt });
}

/**
 * Opens a new order each time, so a payload used twice meets two different orders. Returns the
 * success and the hard currency held afterwards.
 */
async function buy(player: TestPlayer, packUid: string, payload: string) {
  const { orderId } = await player.post("shop/startTransaction", { packUid });
  const answer = await player.post("shop/completeTransaction", { orderId, payload });
  return [answer.success, answer.resources.currencyHard];
}

test("a receipt is accepted once, for the pack that it was given for", async () => {
  const { server, log } = startTestServer();
  const buyer = await new TestPlayer(server).logIn();
  const other = await new TestPlayer(server).logIn();
  const payload = await receiptFor(server, "hard_pack1");
  // These fail in different ways: "{" does not parse, "null" parses but has no fields to take, a
  // receipt that is no string makes the whole payload count as the receipt, and the last is well
  // formed but was never given out.
  for (const forged of ["", "null", "{", '{"receipt":{}}', '{"id":"hard_pack1","receipt":"1"}']) {
    expect(await buy(buyer, "hard_pack1", forged), forged).toEqual([false, 50]);
  }
  // Only the id in the record changes. The receipt still belongs to the first pack, and the server
  // goes by that. The purchase after this one shows that the failed try has not used the receipt
  // up.
  const relabelled = payload.replace("hard_pack1", "hard_pack6");
  expect(await buy(buyer, "hard_pack6", relabelled)).toEqual([false, 50]);
  expect(await buy(buyer, "hard_pack1", payload)).toEqual([true, 150]);
  // Neither a second order of the buyer nor one of another player can use the receipt again.
  expect(await buy(buyer, "hard_pack1", payload)).toEqual([false, 150]);
  expect(await buy(other, "hard_pack1", payload)).toEqual([false, 50]);
  expect((await post(server, "store/buy", { id: "nothing" })).statusCode).toBe(404);
  expect(log.join()).not.toContain(JSON.parse(payload).receipt);
});

test("a view of a video brings its mission's energy once, to its own player", async () => {
  const store = new Store();
  const { server } = startTestServer({ store });
  const player = await new TestPlayer(server).logIn();
  const other = await new TestPlayer(server).logIn();
  const { id, state } = store.players.findByClientId(player.clientId)!;
  // Leaves room for 2 below the maximum of 20, so that both rewarded views can show.
  state.energy.pve.value = 18;
  store.players.save(id, state);
  // The rows build on each other. The first five are refused and must not use up view "a", which
  // then brings 18 to 19. Told again, it is answered with 200 but adds nothing; view "b" brings
  // 20. Rows without a fifth entry send the player's own client id.
  for (const [viewId, customId, status, energy, clientId = player.clientId] of [
    ["a", `pvp;;${id}`, 404, 18],
    ["a", `pve;nowhere;${id}`, 404, 18],
    ["a", `pve;${FIRST};${id + 1}`, 404, 18],
    ["a", `pve;${FIRST};${id}`, 404, 18, other.clientId],
    ["a", `pve;${FIRST};${id}`, 404, 18, ""],
    ["a", `pve;${FIRST};${id}`, 200, 19],
    ["a", `pve;${FIRST};${id}`, 200, 19],
    ["b", `pve;${FIRST};${id}`, 200, 20],
  ] as const) {
    const { statusCode } = await post(server, "videos/reward", { viewId, customId, clientId });
    const { energyPvE } = (await player.get("profile/resources")).resources;
    expect([statusCode, energyPvE], `${viewId} ${customId}`).toEqual([status, energy]);
  }
});

// 18 and 3 would make 21, which is cut to 20. The 25 already lie above the maximum and must not be
// lowered to it.
test.each([
  { held: 18, after: 20 },
  { held: 25, after: 25 },
])("a video leads from $held energy to $after, of at most 20", async ({ held, after }) => {
  const store = new Store();
  const { server } = startTestServer({ store });
  const player = await new TestPlayer(server).logIn();
  const { id, state } = store.players.findByClientId(player.clientId)!;
  state.energy.pve.value = held;
  store.players.save(id, state);
  const customId = `pve;${COSTS_THREE};${id}`;
  await post(server, "videos/reward", { viewId: "a", customId, clientId: player.clientId });
  expect((await player.get("profile/resources")).resources.energyPvE).toBe(after);
});

test("without test payments nothing is given away, not even for a receipt of before", async () => {
  // Both servers share this store, so the receipt is known to the second one and only the setting
  // can make it refuse.
  const store = new Store();
  const before = startTestServer({ store }).server;
  const payload = await receiptFor(before, "hard_pack1");
  const { server } = startTestServer({ store, settings: { allowsTestPayments: false } });
  expect(await buy(await new TestPlayer(server).logIn(), "hard_pack1", payload)).toEqual([
    false,
    50,
  ]);
  // With the setting on, a request without its fields is answered with 400.
  for (const path of ["pay", "store/buy", "videos/reward"]) {
    // 404 shows that the routes were never registered.
    expect((await post(server, path, {})).statusCode, path).toBe(404);
  }
});
