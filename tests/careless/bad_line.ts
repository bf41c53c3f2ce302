// A line with moods: it delays, refuses and drops requests and loses sessions, for a while more and then less.
import { ENDPOINTS } from "#server/endpoints";
import type { Exchange } from "../play/network";
import type { Visitor } from "../play/visitor";
import type { Chance } from "./chance";

/** Shares of the requests that meet a mishap; of those that only read, fewer. */
const MOODS = [0, 0.15, 0.3, 0.5, 0.7] as const;
/** The last is longer than the client waits. */
const DELAYS_MS = [100, 400, 1000, 1000, 3000, 8000, 25_000] as const;
const CRAWL_MS = 17_000;
/** The server takes whatever it is told there. */
const NEVER_REFUSED = ["tutorials/update"];

export class BadLine {
  private share = 0;
  private isCrawling = false;
  private held: { dueMs: number; release(): void }[] = [];

  constructor(
    private readonly visitor: Visitor,
    private readonly chance: Chance,
    private readonly note: (text: string) => void,
  ) {
    visitor.network.onRequest = (request) => {
      const share = this.share * (request.method === "GET" ? 0.6 : 1);
      const mishap = this.isCrawling || chance.happens(share) ? `: ${this.disturb(request)}` : "";
      note(`  → ${request.method} ${request.path}${mishap}`);
    };
  }

  changeMood(): void {
    this.isCrawling = false;
    this.share = this.chance.oneOf(MOODS);
    const isDown = this.chance.happens(0.04);
    if (isDown !== this.visitor.network.isDown) this.note(`the line is ${isDown ? "down" : "up"}`);
    this.visitor.network.isDown = isDown;
  }

  /** Until the next mood every answer takes nearly as long as the client waits. */
  crawl(): void {
    this.isCrawling = true;
  }

  /** Until the next mood all goes well, and what was held back arrives. */
  calm(): void {
    this.share = 0;
    this.isCrawling = false;
    this.deliver(Number.POSITIVE_INFINITY);
    this.visitor.network.mend();
  }

  /** The answers whose time has come. */
  deliver(nowMs: number): void {
    const due = this.held.filter(({ dueMs }) => dueMs <= nowMs);
    this.held = this.held.filter((answer) => !due.includes(answer));
    for (const { release } of due) release();
  }

  private disturb({ method, path }: Exchange): string {
    const { network } = this.visitor;
    const address = `${method} ${path}`;
    if (this.isCrawling) return this.delay(address, CRAWL_MS);
    const draw = this.chance.between(0, 1);
    if (draw < 0.03) {
      network.loseSession();
      return "session lost";
    }
    const canRefuse = ENDPOINTS.some((endpoint) => endpoint.path === path);
    if (draw < 0.2 && canRefuse && !NEVER_REFUSED.includes(path)) {
      network.refuse(address);
      return "refused";
    }
    if (draw < 0.55) {
      const when = draw < 0.35 ? "before" : "after";
      network.drop(address, when);
      return `dropped ${when} the server has acted`;
    }
    return this.delay(address, this.chance.oneOf(DELAYS_MS));
  }

  private delay(address: string, ms: number): string {
    const { network, tab } = this.visitor;
    this.held.push({ dueMs: tab.now() + ms, release: network.delay(address) });
    return `delayed by ${ms} ms`;
  }
}
