// The local game server: `npm start` builds what it hands out, then starts it here.
import { join, resolve } from "node:path";
import { createServer } from "./create_server";
import { readSettings } from "./settings";

const root = join(import.meta.dirname, "..");
const settings = readSettings(process.env);
const server = createServer({
  packFolder: join(root, "build"),
  clientFolder: join(root, "dist"),
  dataFolder: resolve(root, settings.dataFolder),
  settings,
});
const address = await server
  .listen({ host: settings.host, port: settings.port })
  .catch(async (error: NodeJS.ErrnoException) => {
    await server.close();
    if (error.code !== "EADDRINUSE") throw error;
    console.error(
      `Port ${settings.port} is taken: is Norvale running already? NORVALE_PORT sets another.`,
    );
    process.exit(1);
  });
console.log(`Norvale is ready: open ${address.replace("127.0.0.1", "localhost")}`);

for (const signal of ["SIGINT", "SIGTERM"] as const) {
  process.once(signal, () => void server.close());
}
