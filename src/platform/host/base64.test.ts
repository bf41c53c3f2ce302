/*
 * Checks both directions against known Base64, including empty text and characters of several
 * bytes.
 */
import { expect, test } from "vitest";
import { decodeBase64, encodeBase64 } from "./base64";

test.each([
  ["", ""],
  ["a", "YQ=="],
  ["Привет, 🗡?>", "0J/RgNC40LLQtdGCLCDwn5ehPz4="],
])("%j", (text, encoded) => {
  expect(encodeBase64(text)).toBe(encoded);
  expect(decodeBase64(encoded)).toBe(text);
});
