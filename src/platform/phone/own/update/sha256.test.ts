/*
 * Compares our hash with Node's at lengths around the padding's edge: 55 bytes fill one block, 56
 * need two.
 */
import { createHash } from "node:crypto";
import { expect, test } from "vitest";
import { sha256 } from "./sha256";

test.each([0, 55, 56, 64, 100_001])("%i bytes get the hash that the pack gives them", (length) => {
  const bytes = Uint8Array.from({ length }, (_, index) => index * 37);
  expect(sha256(bytes)).toBe(createHash("sha256").update(bytes).digest("hex"));
});
