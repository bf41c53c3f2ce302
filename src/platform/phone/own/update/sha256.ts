// SHA-256. The browser's own is withheld from pages that come over plain HTTP, as from a neighbouring machine.

const PRIMES = Array.from({ length: 310 }, (_, index) => index + 2).filter((number, _, all) =>
  all.every((other) => other >= number || number % other !== 0),
);
/**
 * Storing into an Int32Array keeps the low 32 bits, so large fractions turn negative with the same
 * bits: 3 gives 3144134277, held as -1150833019.
 */
const START = Int32Array.from(PRIMES.slice(0, 8), (prime) => (Math.sqrt(prime) % 1) * 2 ** 32);
const ROUNDS = Int32Array.from(PRIMES, (prime) => (Math.cbrt(prime) % 1) * 2 ** 32);

/** In hexadecimal. */
export function sha256(bytes: Uint8Array): string {
  // Nine more bytes are needed: the 0x80 mark and eight for the length. So 55 bytes pad to 64, and
  // 56 to 128.
  const padded = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const view = new DataView(padded.buffer);
  view.setBigUint64(padded.length - 8, BigInt(bytes.length * 8));
  const state = START.slice();
  const words = new Int32Array(64);
  for (let offset = 0; offset < padded.length; offset += 64) {
    for (let i = 0; i < 16; i++) words[i] = view.getInt32(offset + 4 * i);
    for (let i = 16; i < 64; i++) {
      const early = words[i - 15]!;
      const late = words[i - 2]!;
      const first = turn(early, 7) ^ turn(early, 18) ^ (early >>> 3);
      const second = turn(late, 17) ^ turn(late, 19) ^ (late >>> 10);
      // The sum may pass 32 bits; it is still exact as a number, and the Int32Array wraps it.
      words[i] = words[i - 16]! + first + words[i - 7]! + second;
    }
    mixIn(state, words);
  }
  // `>>> 0` makes the word unsigned, and the padding keeps leading zeros, so the text has 64
  // digits.
  return Array.from(state, (word) => (word >>> 0).toString(16).padStart(8, "0")).join("");
}

function mixIn(state: Int32Array, words: Int32Array): void {
  let [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0, h = 0] = state;
  for (let i = 0; i < 64; i++) {
    const choice = (e & f) ^ (~e & g);
    // Left unwrapped here: `| 0` cuts the sums below to 32 bits.
    const first = h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + choice + ROUNDS[i]! + words[i]!;
    const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
    h = g;
    g = f;
    f = e;
    e = (d + first) | 0;
    d = c;
    c = b;
    b = a;
    a = (first + second) | 0;
  }
  state.set([a, b, c, d, e, f, g, h].map((word, index) => state[index]! + word));
}

/**
 * Turns to the right: bits that fall off the low end come back at the top.
 */
function turn(word: number, bits: number): number {
  return (word >>> bits) | (word << (32 - bits));
}
