// Spreads the making of files over all cores.
import { type ChildProcess, fork } from "node:child_process";
import { availableParallelism, totalmem } from "node:os";
import { fileURLToPath } from "node:url";
import type { MakeAnswer, MakeOrder } from "./maker";

const MAKER = fileURLToPath(new URL("./maker.ts", import.meta.url));
/** The renderer keeps the memory of a picture for the next one, instead of giving it back in between. */
const MAKER_ENVIRONMENT = { ...process.env, MIMALLOC_PURGE_DELAY: "-1" };

/** With room for what runs beside them: small machines would end them otherwise. */
const BYTES_A_MAKER = 600e6;
/** macOS may call only unused memory available, and swaps before it ends a program. */
const memoryForMakers = () =>
  process.platform === "darwin" ? totalmem() : process.availableMemory();

/** Calls `onMade` for each order when it is done, with the reason when it failed. */
export async function makeAll(
  orders: readonly MakeOrder[],
  onMade: (order: MakeOrder, error?: string) => void,
): Promise<void> {
  const waiting = [...orders].reverse();
  const work = async () => {
    let maker: ChildProcess | undefined;
    for (let order = waiting.pop(); order; order = waiting.pop()) {
      maker = maker?.connected ? maker : fork(MAKER, { env: MAKER_ENVIRONMENT });
      onMade(order, await makeOne(maker, order));
    }
    if (maker?.connected) maker.disconnect();
  };
  const makers = Math.min(
    availableParallelism(),
    Math.ceil(orders.length / 3),
    Math.floor(memoryForMakers() / BYTES_A_MAKER),
  );
  await Promise.all(Array.from({ length: Math.max(1, makers) }, work));
}

function makeOne(maker: ChildProcess, order: MakeOrder): Promise<string | undefined> {
  return new Promise((resolve) => {
    const settle = (error?: string) => {
      maker.off("message", onAnswer).off("exit", onExit);
      resolve(error);
    };
    const onAnswer = (answer: MakeAnswer) => settle(answer.error);
    // A filtered shape that lies wholly outside its picture is the usual reason.
    const onExit = () => settle("the drawing ended the renderer");
    maker.on("message", onAnswer).on("exit", onExit).send(order);
  });
}
