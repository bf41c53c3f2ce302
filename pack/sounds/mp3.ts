// Samples in, MP3 out.
import { createMp3Encoder } from "wasm-media-encoders";
import { SAMPLE_RATE, type Samples } from "./signal";

type BitRate = 64 | 96;

/** One for the whole run: making an encoder takes longer than most sounds. */
let encoder: ReturnType<typeof createMp3Encoder> | undefined;

export async function encodeMp3(
  channels: readonly Samples[],
  bitrate: BitRate,
): Promise<Uint8Array> {
  encoder ??= createMp3Encoder();
  const mp3 = await encoder;
  mp3.configure({ sampleRate: SAMPLE_RATE, channels: channels.length === 2 ? 2 : 1, bitrate });
  // The encoder reuses its buffer: each piece is copied before the next call.
  const pieces = [mp3.encode([...channels]).slice(), mp3.finalize().slice()];
  return new Uint8Array(Buffer.concat(pieces));
}
