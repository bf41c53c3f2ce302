// The local game server: `npm start` builds what it hands out, then starts it here.
import { once } from "node:events";
import { createServer as createNetServer } from "node:net";
import { join, resolve } from "node:path";
import { createServer } from "./create_server";
import { readSettings, type Settings } from "./settings";
import { SetupError } from "./setup_error";

/** What is under way when the server is told to end has so long. */
const GRACE_MS = 1000;

async function start(): Promise<void> {
  const root = join(import.meta.dirname, "..");
  const settings = readSettings(process.env);
  await tryAddress(settings);
  const server = createServer({
    packFolder: join(root, "build"),
    clientFolder: join(root, "dist"),
    dataFolder: resolve(root, settings.dataFolder),
    settings,
  });
  for (const signal of ["SIGINT", "SIGTERM"] as const) {
    process.once(signal, () => {
      server.close().catch(giveUp);
      // Browsers keep connections in reserve over which nothing may ever come.
      setTimeout(() => server.server.closeAllConnections(), GRACE_MS).unref();
    });
  }
  const { host, port } = settings;
  const address = await server.listen({ host, port }).catch((error: NodeJS.ErrnoException) => {
    // Another server, started in the same moment, may have come first.
    throw error.code === "EADDRINUSE" ? portTaken(port) : error;
  });
  console.log(`Norvale is ready: open ${address.replace("127.0.0.1", "localhost")}`);
}

/** Before the players' data are opened: a server that cannot listen leaves them alone. */
async function tryAddress({ host, port }: Settings): Promise<void> {
  const probe = createNetServer().listen(port, host);
  await once(probe, "listening").catch(({ code }: NodeJS.ErrnoException) => {
    if (code === "EADDRINUSE") throw portTaken(port);
    if (code === "EACCES") {
      throw new SetupError(`Port ${port} is not open to this user: NORVALE_PORT sets another.`);
    }
    throw new SetupError(`NORVALE_HOST is "${host}": this machine has no such address (${code})`);
  });
  probe.close();
  await once(probe, "close");
}

const portTaken = (port: number) =>
  new SetupError(`Port ${port} is taken: is Norvale running already? NORVALE_PORT sets another.`);

function giveUp(error: unknown): void {
  if (!(error instanceof SetupError)) throw error;
  console.error(error.message);
  process.exit(1);
}

await start().catch(giveUp);
