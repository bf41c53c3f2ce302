// Bytes as text: six bits a character, most significant first, no padding.

const ALPHABET = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789%:";
const CODES = new Map([...ALPHABET].map((character, code) => [character, code]));

export function bytesToText(bytes: Uint8Array): string {
  let text = "";
  for (let at = 0; at < bytes.length; at += 3) {
    // Bytes missing from the last group are filled with 0.
    const group = (bytes[at]! << 16) | ((bytes[at + 1] ?? 0) << 8) | (bytes[at + 2] ?? 0);
    // One byte left takes 2 characters, two take 3, three or more take 4. The single byte 255
    // becomes codes 63 and 48, written ":w".
    const characters = Math.min(bytes.length - at, 3) + 1;
    for (let place = 0; place < characters; place++) {
      text += ALPHABET[(group >> (18 - 6 * place)) & 63];
    }
  }
  return text;
}

/** Nothing when a character is none of the alphabet. */
export function textToBytes(text: string): Uint8Array | undefined {
  const bytes = new Uint8Array(Math.floor((text.length * 3) / 4));
  let bits = 0;
  let bitCount = 0;
  let length = 0;
  for (const character of text) {
    const code = CODES.get(character);
    if (code === undefined) return undefined;
    // At most 6 bits wait from before, so 16 are plenty, and the mask keeps the number from
    // growing.
    bits = ((bits << 6) | code) & 0xffff;
    bitCount += 6;
    if (bitCount < 8) continue;
    bitCount -= 8;
    bytes[length++] = (bits >> bitCount) & 255;
  }
  // Bits left over at the end are the filling of the last group and are dropped.
  return bytes;
}
