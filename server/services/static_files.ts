// The page, its program and the asset pack, from the folders that the builds have left.
import { createReadStream, statSync } from "node:fs";
import { extname, join, resolve, sep } from "node:path";
import type { FastifyInstance } from "fastify";

const TYPES: Readonly<Record<string, string>> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".mp3": "audio/mpeg",
  ".ttf": "font/ttf",
  ".woff2": "font/woff2",
};

export interface StaticFolder {
  /** Begins and ends with "/". */
  address: string;
  folder: string;
}

export function registerStaticFiles(app: FastifyInstance, folders: readonly StaticFolder[]): void {
  for (const { address, folder } of folders) {
    app.get<{ Params: { "*": string } }>(`${address}*`, (request, reply) => {
      const file = findFile(resolve(folder), request.params["*"] || "index.html");
      if (!file) return reply.callNotFound();
      // A rebuilt file is asked for again, an unchanged one is not sent twice.
      reply.header("cache-control", "no-cache").header("etag", file.tag);
      if (request.headers["if-none-match"] === file.tag) return reply.status(304).send();
      return reply
        .type(TYPES[extname(file.path)] ?? "application/octet-stream")
        .header("content-length", file.size)
        .send(createReadStream(file.path));
    });
  }
}

/** Only what lies in the folder, and nothing hidden. */
function findFile(folder: string, path: string) {
  const file = resolve(join(folder, path));
  if (!file.startsWith(folder + sep) || /(^|[/\\])\.|\0/.test(path)) return undefined;
  const found = statSync(file, { throwIfNoEntry: false });
  if (!found?.isFile()) return undefined;
  return { path: file, size: found.size, tag: `"${found.size}-${Math.floor(found.mtimeMs)}"` };
}
