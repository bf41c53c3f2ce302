import type { FastifyInstance } from "fastify";
import type { DataFiles } from "../world/data_files";

/** Hands out the data files; the version in the query only keeps old copies out of caches. */
export function registerBundleService(app: FastifyInstance, files: DataFiles): void {
  app.get<{ Params: { file: string } }>("/game/bundles/get/:file", (request, reply) => {
    const text = files.textOf(request.params.file);
    if (text === undefined) return reply.callNotFound();
    return reply.type("application/json; charset=utf-8").send(text);
  });
}
