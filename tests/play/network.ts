// The line between client and server, and all that can go wrong on it.
import type { HttpRequest } from "#platform/host/http_request";
import { platform } from "#platform/platform";
import type { RefusalReason } from "#server/request/refusal";
import type { Errands } from "./errands";
import type { Call, Reply } from "./server/backstage";

const NO_REPLY: Reply = { status: 0, type: "", text: "" };
const SESSION_HEADER = "X-TN-SESSION";

interface Mishap {
  path: string;
  times: number;
  refusal?: RefusalReason;
  reply?: Reply;
  drop?: "before" | "after";
  /** Answers that wait to be let through. */
  held?: (() => void)[];
}

export interface Exchange {
  /** "shop/containers" or "/game-login/auth". */
  path: string;
  method: Call["method"];
  /** The body, or the query. */
  data: Record<string, unknown>;
}

/** A path is the end of an address, such as "items/sell" or "auth"; "POST shop/containers" names the method too. */
export class Network {
  /** All that the client has sent. */
  readonly requests: Exchange[] = [];
  /** While true no request arrives, and no file. */
  isDown = false;
  /** Whether a request has been made to fail, which the client may then say in its log. */
  wasDisturbed = false;
  /** Hears of each request as it leaves, in time to plan a mishap for it. */
  onRequest: ((request: Exchange) => void) | undefined;
  private mishaps: Mishap[] = [];
  private readonly lostSessions = new Set<string>();
  private session = "";

  constructor(
    private readonly ask: (call: Call, refusal?: RefusalReason) => Promise<Reply>,
    private readonly errands: () => Errands,
    private readonly reportError: (text: string) => void,
  ) {}

  /** The server says no to the next request, and changes nothing. */
  refuse(path: string, refusal: RefusalReason = "NOT_ALLOWED", times = 1): void {
    this.mishaps.push({ path, times, refusal });
  }

  /** The connection breaks before the server has heard of the next request, or after it has acted. */
  drop(path: string, when: "before" | "after" = "before", times = 1): void {
    this.mishaps.push({ path, times, drop: when });
  }

  /** The server acts on the next request; its answer waits for the returned call, or for the client's timeout. */
  delay(path: string): () => void {
    const mishap: Mishap = { path, times: 1, held: [] };
    this.mishaps.push(mishap);
    return () => {
      mishap.times = 0;
      for (const deliver of mishap.held?.splice(0) ?? []) deliver();
      mishap.held = undefined;
    };
  }

  /** In place of the server, for what it never says itself. */
  answer(path: string, body: object, status = 200): void {
    const reply = { status, type: "application/json", text: JSON.stringify(body) };
    this.mishaps.push({ path, times: 1, reply });
  }

  /** The server knows the present session no more; the client learns it with its next request. */
  loseSession(): void {
    this.lostSessions.add(this.session);
  }

  /** Calls off all that was planned. */
  mend(): void {
    this.mishaps = [];
    this.isDown = false;
  }

  /** What was sent there, oldest first. */
  sent(path: string): Exchange["data"][] {
    return this.requests.filter((request) => matches(request, path)).map(({ data }) => data);
  }

  /** For the platform. */
  newRequest(): HttpRequest {
    return new PlayedRequest((call, done) => this.carry(call, done));
  }

  private carry(call: Call, done: (reply: Reply) => void): void {
    const exchange = describe(call);
    this.requests.push(exchange);
    this.session = call.headers[SESSION_HEADER] ?? this.session;
    this.onRequest?.(exchange);
    const isLost = this.lostSessions.has(call.headers[SESSION_HEADER] ?? "none");
    if (isLost) call.headers[SESSION_HEADER] = "lost";
    const mishap = this.mishaps.find(({ path, times }) => times > 0 && matches(exchange, path));
    if (mishap) mishap.times -= 1;
    const drop = this.isDown ? "before" : mishap?.drop;
    this.wasDisturbed ||= Boolean(mishap || drop || isLost);
    this.errands().add(async () => {
      const reply =
        drop === "before" ? NO_REPLY : (mishap?.reply ?? (await this.ask(call, mishap?.refusal)));
      if (!mishap?.reply && !mishap?.refusal && (reply.status === 400 || reply.status >= 500)) {
        this.reportError(`${exchange.path} is answered with ${reply.status}: ${reply.text}`);
      }
      const deliver = () => done(drop ? NO_REPLY : reply);
      if (mishap?.held) mishap.held.push(deliver);
      else deliver();
    });
  }
}

function describe({ method, url, body }: Call): Exchange {
  const [address = "", query] = url.split("?");
  const data = body ? JSON.parse(body) : Object.fromEntries(new URLSearchParams(query));
  return { path: address.replace(/^\/game\//, ""), method, data };
}

function matches({ method, path }: Exchange, wanted: string): boolean {
  return path === wanted || `${method} ${path}` === wanted || path.endsWith(`/${wanted}`);
}

class PlayedRequest implements HttpRequest {
  onDone: (() => void) | undefined;
  timeoutMs = 0;
  status = 0;
  responseText = "";
  private readonly call: Call = { method: "GET", url: "", headers: {} };
  /** Those of its own page: after a reload they stand still, and nothing is answered. */
  private readonly timers = platform.timers;
  private timeout: number | undefined;
  private reply: Reply | undefined;

  constructor(private readonly carry: (call: Call, done: (reply: Reply) => void) => void) {}

  open(method: Call["method"], url: string): void {
    Object.assign(this.call, { method, url });
  }

  setRequestHeader(name: string, value: string): void {
    this.call.headers[name] = value;
  }

  send(body?: string): void {
    if (this.timeoutMs > 0)
      this.timeout = this.timers.setTimeout(() => this.abort(), this.timeoutMs);
    this.carry({ ...this.call, body }, (reply) => this.finish(reply));
  }

  getResponseHeader(name: string): string | null {
    return (name.toLowerCase() === "content-type" && this.reply?.type) || null;
  }

  abort(): void {
    this.finish(NO_REPLY);
  }

  private finish(reply: Reply): void {
    if (this.reply) return;
    this.reply = reply;
    this.timers.clearTimeout(this.timeout);
    this.timers.setTimeout(() => {
      this.status = reply.status;
      this.responseText = reply.text;
      this.onDone?.();
    }, 0);
  }
}
