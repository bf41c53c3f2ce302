// Console lines in three levels.

type LogLevel = "log" | "warn" | "error" | "off";

const RANK: Record<LogLevel, number> = { log: 0, warn: 1, error: 2, off: 3 };

interface LogOutput {
  log(text: string): void;
  warn(text: string): void;
  error(text: string): void;
}

export class Logger {
  /** Lines below this level are dropped; released builds raise it to "warn". */
  level: LogLevel = "log";

  constructor(private readonly output: LogOutput = console) {}

  log(text: string): void {
    this.write("log", text);
  }

  warn(text: string): void {
    this.write("warn", text);
  }

  error(text: string): void {
    this.write("error", text);
  }

  private write(level: "log" | "warn" | "error", text: string): void {
    if (RANK[level] >= RANK[this.level]) this.output[level](text);
  }
}
