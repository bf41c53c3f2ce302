// Samples in, MP3 out.
import { createMp3Encoder } from "wasm-media-encoders";
import { SAMPLE_RATE, type Samples } from "./signal";

/** kbit a second, for one channel and for two. */
const BIT_RATES = [64, 96] as const;

const SAMPLES_A_FRAME = 1152;
/** Silence that the encoder puts before the first sample. */
const ENCODER_DELAY = 576;
/** By the two bits of a frame's header: the encoder lowers the rate where few bits are to be had. */
const SAMPLE_RATES = [44_100, 48_000, 32_000];

/** One for the whole run: making an encoder takes longer than most sounds. */
let encoder: ReturnType<typeof createMp3Encoder> | undefined;

/** One channel or two. */
export async function encodeMp3(channels: readonly Samples[]): Promise<Uint8Array> {
  encoder ??= createMp3Encoder();
  const mp3 = await encoder;
  const isMono = channels.length === 1;
  const bitrate = BIT_RATES[isMono ? 0 : 1];
  mp3.configure({ sampleRate: SAMPLE_RATE, channels: isMono ? 1 : 2, bitrate });
  // The encoder reuses its buffer: each piece is copied before the next call.
  const sound = Buffer.concat([mp3.encode([...channels]).slice(), mp3.finalize().slice()]);
  const info = infoFrame(sound, bitrate, channels[0]?.length ?? 0);
  return new Uint8Array(Buffer.concat([info, sound]));
}

/**
 * A first frame that sounds like nothing and tells players which samples at both ends are the encoder's own.
 * They leave those out, so that loops have no gap and effects come at once.
 */
function infoFrame(sound: Buffer, bitrate: number, sampleCount: number): Buffer {
  const sampleRate = SAMPLE_RATES[(sound[2]! >> 2) & 3]!;
  const frameBytes = ((SAMPLES_A_FRAME / 8) * bitrate * 1000) / sampleRate;
  const frameCount = Math.round(sound.length / frameBytes);
  const ownSamples = Math.round((sampleCount * sampleRate) / SAMPLE_RATE);
  const padding = frameCount * SAMPLES_A_FRAME - ENCODER_DELAY - ownSamples;
  const frame = Buffer.alloc(Math.floor(frameBytes));
  sound.copy(frame, 0, 0, 4);
  // Neither a checksum nor a spare byte follows.
  frame[1]! |= 0x01;
  frame[2]! &= ~0x02;
  const isMono = sound[3]! >> 6 === 3;
  let at = frame.write("Info", 4 + (isMono ? 17 : 32), "latin1") + 4 + (isMono ? 17 : 32);
  const HAS_FRAMES_AND_BYTES = 3;
  for (const value of [HAS_FRAMES_AND_BYTES, frameCount, frame.length + sound.length]) {
    at = frame.writeUInt32BE(value, at);
  }
  // Version of the encoder's library, then 12 bytes about its settings that no player needs.
  at += frame.write("LAME3.100", at, "latin1") + 12;
  frame.writeUIntBE(ENCODER_DELAY * 4096 + padding, at, 3);
  return frame;
}
