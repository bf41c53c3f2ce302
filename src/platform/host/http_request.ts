// One HTTP request: set up, sent once, and answered by exactly one `onDone`, whatever happened.
import { platform } from "../globals";

export interface HttpRequest {
  open(method: "GET" | "POST", url: string): void;
  setRequestHeader(name: string, value: string): void;
  send(body?: string): void;
  onDone: (() => void) | undefined;
  /** 0 when no answer came: no connection, too late, or aborted. */
  readonly status: number;
  readonly responseText: string;
  getResponseHeader(name: string): string | null;
  /** 0 waits as long as the browser does. */
  timeoutMs: number;
  abort(): void;
}

export class FetchRequest implements HttpRequest {
  onDone: (() => void) | undefined;
  timeoutMs = 0;
  status = 0;
  responseText = "";
  private method = "GET";
  private url = "";
  private readonly headers = new Headers();
  private answerHeaders: Headers | undefined;
  /**
   * An aborted controller stays aborted, so a request aborted before `send` fails as soon as it is
   * sent.
   */
  private readonly aborter = new AbortController();

  open(method: "GET" | "POST", url: string): void {
    this.method = method;
    this.url = url;
  }

  setRequestHeader(name: string, value: string): void {
    this.headers.set(name, value);
  }

  send(body?: string): void {
    const timeout =
      this.timeoutMs > 0
        ? platform.timers.setTimeout(() => this.abort(), this.timeoutMs)
        : undefined;
    // `exchange` catches its own failures, so this step runs after success, timeout and abort
    // alike. The timer covers reading the body too.
    this.exchange(body).then(() => {
      platform.timers.clearTimeout(timeout);
      this.onDone?.();
    });
  }

  getResponseHeader(name: string): string | null {
    return this.answerHeaders?.get(name) ?? null;
  }

  abort(): void {
    // While the exchange runs, this makes it fail into its catch, and `onDone` still follows with
    // status 0.
    this.aborter.abort();
  }

  private async exchange(body: string | undefined): Promise<void> {
    try {
      // An answer such as 403 does not throw and keeps its status and text. A GET drops its body
      // because fetch refuses one there.
      const answer = await fetch(this.url, {
        method: this.method,
        headers: this.headers,
        body: this.method === "GET" ? undefined : body,
        signal: this.aborter.signal,
      });
      // Status and headers are set only once the whole body is in: a connection lost midway leaves
      // 0 and null.
      this.responseText = await answer.text();
      this.answerHeaders = answer.headers;
      this.status = answer.status;
    } catch {
      this.responseText = "";
    }
  }
}
