// Stands in for the server: answers each request with what the test has set, one turn of the timers later.
import type { HttpRequest } from "#platform/host/http_request";
import { type HeadlessPlatform, platform } from "#platform/platform";

export interface SentRequest {
  method: string;
  /** Without the service's address and without the query. */
  path: string;
  query: string;
  headers: Record<string, string>;
  body: unknown;
}

/** A record is a 200 answer, a number a status without one, a text the body as it stands; "never" stays out. */
export type TestAnswer = object | number | string;

export class TestServer {
  readonly requests: SentRequest[] = [];
  private readonly answers = new Map<string, TestAnswer | ((request: SentRequest) => TestAnswer)>();

  constructor(headless: HeadlessPlatform) {
    headless.http = () => new TestRequest(this);
  }

  /** By path, such as "heroes/train"; what was not set answers with a bare success. */
  set(path: string, answer: TestAnswer | ((request: SentRequest) => TestAnswer)): void {
    this.answers.set(path, answer);
  }

  sentTo(path: string): SentRequest[] {
    return this.requests.filter((request) => request.path === path);
  }

  take(request: SentRequest): TestAnswer {
    this.requests.push(request);
    const answer = this.answers.get(request.path) ?? { success: true };
    return typeof answer === "function" ? answer(request) : answer;
  }
}

class TestRequest implements HttpRequest {
  onDone: (() => void) | undefined;
  status = 0;
  responseText = "";
  timeoutMs = 0;
  private method = "";
  private url = "";
  private readonly headers: Record<string, string> = {};

  constructor(private readonly server: TestServer) {}

  open(method: "GET" | "POST", url: string): void {
    this.method = method;
    this.url = url;
  }

  setRequestHeader(name: string, value: string): void {
    this.headers[name] = value;
  }

  getResponseHeader(): string {
    return "application/json";
  }

  abort(): void {}

  send(body?: string): void {
    const [address = "", query] = this.url.split("?");
    const answer = this.server.take({
      method: this.method,
      path: address.replace(/^\/game(-login)?\//, ""),
      query: query ?? "",
      headers: this.headers,
      body: body && JSON.parse(body),
    });
    const waitMs = answer === "never" ? this.timeoutMs : 0;
    platform.timers.setTimeout(() => {
      this.status = typeof answer === "number" ? answer : answer === "never" ? 0 : 200;
      this.responseText = typeof answer === "object" ? JSON.stringify(answer) : String(answer);
      this.onDone?.();
    }, waitMs);
  }
}
