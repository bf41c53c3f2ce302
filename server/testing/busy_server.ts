// A program for the test that kills it: a server on the given data folder whose one player buys pack after pack.
// It prints his crystals after each purchase that was answered.
import { writeSync } from "node:fs";
import { startTestServer, TestPlayer } from "./test_player";

const [dataFolder = "", clientId = ""] = process.argv.slice(2);
const { server } = startTestServer({ dataFolder });
const player = await Object.assign(new TestPlayer(server), { clientId }).logIn();
for (;;) {
  const { orderId } = await player.post("shop/startTransaction", { packUid: "hard_pack1" });
  await server.inject({ method: "POST", url: "/game/dev/pay", payload: { orderId } });
  const { resources } = await player.post("shop/completeTransaction", { orderId });
  writeSync(process.stdout.fd, `${resources.currencyHard}\n`);
}
