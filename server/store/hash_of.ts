import { createHash } from "node:crypto";

/** For secrets that are long and random, so that a plain hash cannot be guessed back. */
export function hashOf(secret: string): string {
  return createHash("sha256").update(secret).digest("hex");
}
