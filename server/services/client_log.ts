// What the clients report of their starts and failures, printed for the developer.
import type { FastifyInstance } from "fastify";
import { object, type Read, text } from "../request/shape";

const MAX_LOG_BYTES = 4 * 1024 * 1024;
/** Of one report; the last lines tell most. */
const SHOWN_LINES = 40;

const command = object({ type: text(40), data: object({}) });
const started = object({ version: text(40), platform: text(40) });
const failed = object({ step: text(200), log: text(MAX_LOG_BYTES) });

/** Works without a session: the first reports come before any login. */
export function registerClientLog(app: FastifyInstance, log: (line: string) => void): void {
  app.post("/game/commands/process", { bodyLimit: MAX_LOG_BYTES }, (request, reply) => {
    const { type } = command(request.body, "");
    const { data } = request.body as { data: unknown };
    if (type === "log_install") {
      const { version, platform } = started(data, "data");
      log(`client ${version} started on ${platform}`);
    } else if (type === "log_startup_failure") {
      const failure = failed(data, "data");
      log(`client failed at "${failure.step}"`);
      for (const line of lastLines(failure)) log(`  ${line}`);
    }
    return reply.send({ success: true });
  });
}

function lastLines({ log }: Read<typeof failed>): string[] {
  return textsOf(log)
    .flatMap((text) => text.split("\n"))
    .slice(-SHOWN_LINES);
}

/** The log as the client sends it, or whatever else came in its place. */
function textsOf(log: string): string[] {
  try {
    const entries = JSON.parse(log) as unknown;
    if (!Array.isArray(entries)) return [];
    return entries.map((entry: { text?: unknown } | null) => String(entry?.text));
  } catch {
    return [log];
  }
}
