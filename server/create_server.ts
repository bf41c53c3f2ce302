// Puts the server together; it listens when its caller says so.
import compress from "@fastify/compress";
import fastify, { type FastifyError, type FastifyInstance } from "fastify";
import type { Random } from "#game_core/random";
import type { Surroundings } from "./player/turn";
import { printable } from "./request/printable";
import type { BadRequest } from "./request/shape";
import { registerBundleService } from "./services/bundle_service";
import { registerClientLog } from "./services/client_log";
import { folderService } from "./services/folder_service";
import { registerGameService } from "./services/game_service";
import { registerLoginService } from "./services/login_service";
import { readSettings, type Settings } from "./settings";
import { registerPayBox } from "./shop/payments";
import { registerTestStore } from "./shop/test_store";
import { registerTestVideos } from "./shop/test_videos";
import { Store } from "./store/store";
import { DataFiles } from "./world/data_files";
import { makeUpPlayers } from "./world/made_up_players";
import { World } from "./world/world";

/** Holds the actions that the client reports with a request. */
const MAX_HEADER_BYTES = 64 * 1024;

export interface ServerOptions {
  /** The built asset pack. */
  packFolder: string;
  /** In place of the pack's own. */
  dataFiles?: DataFiles;
  /** Of these data files, when it has been read before. */
  world?: World;
  /** In place of one in the data folder. */
  store?: Store;
  /** The built client; without it only the services answer. */
  clientFolder?: string;
  /** Where players are kept; without it they are forgotten at the end. */
  dataFolder?: string;
  settings?: Partial<Settings>;
  /** ms since 1970. */
  now?: () => number;
  random?: Random;
  /** For the developer's eyes. */
  log?: (line: string) => void;
}

export function createServer(options: ServerOptions): FastifyInstance {
  const { packFolder, clientFolder, dataFolder, now = Date.now, random = Math.random } = options;
  const print = options.log ?? console.log;
  // A line may quote what was sent.
  const log = (line: string) => print(printable(line));
  const files = options.dataFiles ?? DataFiles.ofPack(packFolder);
  const store = options.store ?? new Store(dataFolder);
  const world = options.world ?? new World(files);
  store.transaction(() => makeUpPlayers(store, world, now()));
  const surroundings: Surroundings = {
    store,
    world,
    settings: { ...readSettings({}), ...options.settings },
    random,
    now,
  };

  const app = fastify({ http: { maxHeaderSize: MAX_HEADER_BYTES } });
  // A promise, so that a failure reaches whoever closes the server.
  app.addHook("onClose", async () => store.close());
  app.setErrorHandler((error: FastifyError | BadRequest, request, reply) => {
    const status = error.statusCode ?? 500;
    // Without the query, which may hold the player's id.
    const path = request.url.split("?")[0];
    const trace = status < 500 ? undefined : error.stack?.split("\n");
    const [what, ...calls] = trace ?? [error.message];
    log(`${request.method} ${path}: ${what}`);
    for (const call of calls) log(`    ${call.trim()}`);
    return reply.status(status).send({ success: false });
  });
  // It compresses the answers of those routes only that come after it.
  app.register(compress, { globalDecompression: false }).after(() => {
    registerLoginService(app, surroundings);
    registerBundleService(app, files);
    registerClientLog(app, log);
    registerPayBox(app, surroundings);
    registerTestStore(app, surroundings);
    registerTestVideos(app, surroundings);
    registerGameService(app, surroundings);
  });
  app.register(folderService, { packFolder, clientFolder });
  return app;
}
