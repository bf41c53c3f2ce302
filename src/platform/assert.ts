import { platform } from "./globals";

/** For our own mistakes: writes the text as an error line and throws it. */
export function assert(condition: unknown, text: string): asserts condition {
  if (condition) return;
  platform.log?.error(text);
  throw new Error(text);
}
