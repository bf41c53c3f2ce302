import { createHash } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { DataFiles } from "../world/data_files";

/** Hands out the data files; who holds one as it is now is only told so. */
export function registerBundleService(app: FastifyInstance, files: DataFiles): void {
  app.get<{ Params: { file: string } }>("/game/bundles/get/:file", (request, reply) => {
    const text = files.textOf(request.params.file);
    if (text === undefined) return reply.callNotFound();
    // Weak, as it stands for the compressed forms too.
    const tag = `W/"${createHash("sha256").update(text).digest("base64url")}"`;
    reply.header("cache-control", "no-cache").header("etag", tag);
    if (request.headers["if-none-match"] === tag) return reply.status(304).send();
    return reply.type("application/json; charset=utf-8").send(text);
  });
}
