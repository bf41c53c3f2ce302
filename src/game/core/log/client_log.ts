// The client's log of the whole run. Each error goes to the server with the lines that it has not seen yet;
// an error in every frame must neither flood the server nor fill the memory.
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { LogFailedStartupCommand } from "./log_failed_startup_command";

interface LogRecord {
  /** ms since the log was made. */
  time: number;
  level: "log" | "error";
  text: string;
}

/** Older lines are forgotten. */
const MOST_RECORDS = 500;
const LONGEST_TEXT = 4000;
const UPLOADS_A_MINUTE = 10;
const MINUTE_MS = 60_000;

export class ClientLog {
  private readonly startTime = platform.now();
  private readonly records: LogRecord[] = [];
  /** How many lines were forgotten: positions count them, too. */
  private forgotten = 0;
  /** Position after the last line that the server has. */
  private sentEnd = 0;
  private recentUploads: number[] = [];
  private lateUpload: number | undefined;

  log(text: string): void {
    platform.log.log(this.add("log", text));
  }

  error(text: string, category = "unknown"): void {
    platform.log.error(this.add("error", text));
    this.upload(category || "unknown");
  }

  /** The lines from that position on, as JSON text. */
  getSerializedLog(from = 0): string {
    return JSON.stringify(this.records.slice(Math.max(0, from - this.forgotten)));
  }

  getUnsentLog(): string {
    return this.getSerializedLog(this.sentEnd);
  }

  /** Gives the line for the console. */
  private add(level: LogRecord["level"], text: string): string {
    const time = Math.round(platform.now() - this.startTime);
    this.records.push({ time, level, text: text.slice(0, LONGEST_TEXT) });
    if (this.records.length > MOST_RECORDS) {
      this.records.shift();
      this.forgotten += 1;
    }
    return `[game ${time}] ${text}`;
  }

  private upload(category: string): void {
    const now = platform.now();
    this.recentUploads = this.recentUploads.filter((time) => now - time < MINUTE_MS);
    if (this.recentUploads.length >= UPLOADS_A_MINUTE) {
      this.lateUpload ??= platform.timers.setTimeout(() => {
        this.lateUpload = undefined;
        this.upload(category);
      }, MINUTE_MS);
      return;
    }
    this.recentUploads.push(now);
    const end = this.forgotten + this.records.length;
    new LogFailedStartupCommand().execute(category, this.getUnsentLog(), () => {
      this.sentEnd = end;
    });
  }
}

export function clientLog(): ClientLog {
  if (!game.has("log")) game.log = new ClientLog();
  return game.log;
}

export function log(text: string): void {
  clientLog().log(text);
}

/** `category` says which step failed. Never throws: it is called where something has gone wrong already. */
export function error(problem: unknown, category?: string): void {
  const text = describeError(problem);
  try {
    clientLog().error(text, category);
  } catch (failure) {
    platform.log.error(`The log cannot be sent: ${failure}`);
  }
}
