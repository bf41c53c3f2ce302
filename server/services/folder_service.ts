// The page, its program and the asset pack, from the folders that the builds have left.
import { resolve } from "node:path";
import serveFolder from "@fastify/static";
import type { FastifyError, FastifyInstance } from "fastify";

interface Folders {
  packFolder: string;
  clientFolder: string | undefined;
}

/** A rebuilt file is fetched again, an unchanged one is not sent twice. */
const ASK_EACH_TIME = "no-cache";
/** For files whose name changes with their content. */
const KEEP_FOR_EVER = "public, max-age=31536000, immutable";

export async function folderService(
  app: FastifyInstance,
  { packFolder, clientFolder }: Folders,
): Promise<void> {
  // A path that leads out of its folder, or that no file can have, is just not there.
  app.setErrorHandler((error: FastifyError, _request, reply) => {
    if (error.statusCode !== 400 && error.statusCode !== 403) throw error;
    return reply.callNotFound();
  });
  const serve = (prefix: string, root: string, caching: string) =>
    app.register(serveFolder, {
      prefix,
      root,
      // The pack's archives lie there compressed already.
      preCompressed: prefix === "/res/",
      decorateReply: false,
      setHeaders: (reply) => reply.header("cache-control", caching),
    });
  serve("/res/", resolve(packFolder, "res"), ASK_EACH_TIME);
  if (clientFolder === undefined) return;
  serve("/", resolve(clientFolder), ASK_EACH_TIME);
  serve("/assets/", resolve(clientFolder, "assets"), KEEP_FOR_EVER);
}
