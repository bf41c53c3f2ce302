// MT19937, for draws that must agree with another program's. The game's own chance is in random.ts.
import type { Random } from "./random";

const WORDS = 624;
const MIDDLE = 397;

/**
 * A new number needs three words of the state, so each is renewed in place just before use, with
 * the index wrapping at 624.
 */
export class MersenneTwister {
  private readonly state = new Uint32Array(WORDS);
  private index = 0;

  constructor(seed = 5489) {
    let word = seed >>> 0;
    for (let at = 0; at < WORDS; at++) {
      this.state[at] = word;
      // The sum may leave the 32-bit range; the typed array and the next XOR both reduce it modulo
      // 2 ** 32.
      word = Math.imul(1812433253, word ^ (word >>> 30)) + at + 1;
    }
  }

  /** 32 bits without sign. */
  next(): number {
    const { state, index } = this;
    this.index = (index + 1) % WORDS;
    const joined = (state[index]! & 0x80000000) | (state[this.index]! & 0x7fffffff);
    let word = state[(index + MIDDLE) % WORDS]! ^ (joined >>> 1) ^ (joined & 1 ? 0x9908b0df : 0);
    state[index] = word;
    word ^= word >>> 11;
    word ^= (word << 7) & 0x9d2c5680;
    word ^= (word << 15) & 0xefc60000;
    // The XORs work on signed numbers, so the last shift by 0 makes the result unsigned.
    return (word ^ (word >>> 18)) >>> 0;
  }
}

export function twisterRandom(seed?: number): Random {
  const twister = new MersenneTwister(seed);
  return () => twister.next() / 2 ** 32;
}
