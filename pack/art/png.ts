// PNG files with a palette of up to 256 colours and alphas: a third of the size of full colour.

import { deflateSync } from "node:zlib";

/**
 * Rows run from the top without padding, so `data` holds width * height * 4 bytes.
 */
export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue, alpha, not premultiplied. */
  data: Uint8Array;
}

/**
 * Each pixel becomes one byte, an index into the palette, so `colours` must not exceed 256. Each
 * row takes width + 1 bytes, the first of which stays 0, PNG's mark for an unfiltered row. With
 * width 3, row 1 starts at byte 4 and its indexes at 5.
 */
export function encodePalettePng(pixels: Pixels, colours = 256): Uint8Array {
  const { palette, indexes } = quantise(pixels, colours);
  const { width, height } = pixels;
  const rows = new Uint8Array((width + 1) * height);
  for (let y = 0; y < height; y++) {
    rows.set(indexes.subarray(y * width, (y + 1) * width), y * (width + 1) + 1);
  }
  // PNG wants PLTE before tRNS and both before IDAT; tRNS holds one alpha per palette entry, in
  // the same order.
  return joinPng(width, height, 3, [
    ["PLTE", Uint8Array.from(palette.flatMap((colour) => colour.slice(0, 3)))],
    ["tRNS", Uint8Array.from(palette.map((colour) => colour[3]!))],
    ["IDAT", deflateSync(rows, { level: 9 })],
  ]);
}

/**
 * Keeps the exact colour and alpha of each pixel, as colour type 6, without going through
 * quantise.
 */
export function encodePng({ width, height, data }: Pixels): Uint8Array {
  const rows = new Uint8Array((width * 4 + 1) * height);
  for (let y = 0; y < height; y++) {
    rows.set(data.subarray(y * width * 4, (y + 1) * width * 4), y * (width * 4 + 1) + 1);
  }
  return joinPng(width, height, 6, [["IDAT", deflateSync(rows, { level: 9 })]]);
}

type Chunk = readonly [type: string, content: Uint8Array];

function joinPng(width: number, height: number, colourType: number, chunks: Chunk[]): Uint8Array {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, colourType, 0, 0, 0], 8);
  const all: Chunk[] = [["IHDR", header], ...chunks, ["IEND", new Uint8Array()]];
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    ...all.map(([type, content]) => {
      // Length, type and checksum take 4 bytes each around the content. The checksum covers type
      // and content but not the length: for 13 bytes of content it reads bytes 4 to 20 and lands
      // at 21.
      const chunk = Buffer.alloc(content.length + 12);
      chunk.writeUInt32BE(content.length, 0);
      chunk.write(type, 4, "latin1");
      chunk.set(content, 8);
      chunk.writeUInt32BE(crc32(chunk.subarray(4, content.length + 8)), content.length + 8);
      return chunk;
    }),
  ]);
}

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, n) => {
  let c = n;
  for (let k = 0; k < 8; k++) c = c & 1 ? 0xedb88320 ^ (c >>> 1) : c >>> 1;
  return c;
});

function crc32(bytes: Uint8Array): number {
  let crc = 0xffffffff;
  for (const byte of bytes) crc = CRC_TABLE[(crc ^ byte) & 255]! ^ (crc >>> 8);
  // XOR gives a signed number in JavaScript; `>>> 0` makes it unsigned, since writeUInt32BE throws
  // on negative values.
  return (crc ^ 0xffffffff) >>> 0;
}

/** Pixels of nearly the same colour, counted together. */
interface Bin {
  /** Sums of red, green, blue (each times alpha) and alpha. */
  sums: [number, number, number, number];
  count: number;
  /** Mean colour, premultiplied, so that clear pixels count little. */
  mean: [number, number, number, number];
}

/** Median cut over a coarse histogram: splits the widest box where its weight is halved. */
function quantise({ width, height, data }: Pixels, colours: number) {
  const bins = new Map<number, Bin>();
  const keys = new Uint32Array(width * height);
  for (let i = 0, p = 0; i < keys.length; i++, p += 4) {
    const alpha = data[p + 3]!;
    const key = alpha === 0 ? 0 : binKey(data[p]!, data[p + 1]!, data[p + 2]!, alpha);
    keys[i] = key;
    let bin = bins.get(key);
    if (!bin) {
      bin = { sums: [0, 0, 0, 0], count: 0, mean: [0, 0, 0, 0] };
      bins.set(key, bin);
    }
    bin.count += 1;
    for (let c = 0; c < 3; c++) bin.sums[c]! += data[p + c]! * alpha;
    bin.sums[3] += alpha;
  }
  const clear = bins.get(0);
  // The clear bin stays out of the cutting and gets palette entry 0 to itself. Its alpha sum is 0,
  // so meanColour would divide by zero if it were alone in a box.
  bins.delete(0);
  for (const bin of bins.values()) {
    for (let c = 0; c < 3; c++) bin.mean[c] = bin.sums[c]! / bin.count / 255;
    bin.mean[3] = bin.sums[3] / bin.count;
  }
  const boxes = cutBoxes([...bins.values()], colours - (clear ? 1 : 0));
  const palette: number[][] = clear ? [[0, 0, 0, 0]] : [];
  const placeOf = new Map<Bin, number>();
  for (const box of boxes) {
    for (const bin of box) placeOf.set(bin, palette.length);
    palette.push(meanColour(box));
  }
  const places = new Map([...bins].map(([key, bin]) => [key, placeOf.get(bin)!]));
  if (clear) places.set(0, 0);
  return { palette, indexes: Uint8Array.from(keys, (key) => places.get(key)!) };
}

/** 5 bits a colour, 4 bits alpha; never 0, which stands for clear pixels. */
function binKey(red: number, green: number, blue: number, alpha: number): number {
  // Bit 20 lies above the 19 bits in use and keeps the key from being 0 even for black with alpha
  // 8, whose shifted parts are all 0.
  return 0x100000 | ((alpha >> 4) << 15) | ((red >> 3) << 10) | ((green >> 3) << 5) | (blue >> 3);
}

/**
 * Dividing by the alpha sum takes the weighting out again: red 200 at alpha 255 and red 100 at
 * alpha 85 give 59500 / 340 = 175, with alpha 170.
 */
function meanColour(box: readonly Bin[]): number[] {
  const sums = [0, 0, 0, 0];
  let count = 0;
  for (const bin of box) {
    for (let c = 0; c < 4; c++) sums[c]! += bin.sums[c]!;
    count += bin.count;
  }
  const alpha = sums[3]!;
  return [...sums.slice(0, 3).map((sum) => Math.round(sum / alpha)), Math.round(alpha / count)];
}

/**
 * Starts with one box and cuts the one with the largest error until there are enough or that one
 * can't be split. No bins, as in a wholly clear picture, give no boxes.
 */
function cutBoxes(bins: Bin[], wanted: number): Bin[][] {
  const boxes = bins.length ? [measure(bins)] : [];
  while (boxes.length < wanted) {
    const widest = boxes.reduce((a, b) => (b.error > a.error ? b : a), boxes[0]!);
    if (!widest || widest.bins.length < 2 || widest.error <= 0) break;
    const { bins: content, channel } = widest;
    content.sort((a, b) => a.mean[channel]! - b.mean[channel]!);
    const at = splitPlace(content, channel, widest.middle);
    boxes.splice(
      boxes.indexOf(widest),
      1,
      measure(content.slice(0, at)),
      measure(content.slice(at)),
    );
  }
  return boxes.map((box) => box.bins);
}

/**
 * The cut falls at the mean weighted by pixel count: bins at 10, 20 and 90 with equal counts have
 * middle 40, so the third parts from the first two. The clamp keeps both halves non-empty, even
 * when findIndex gives -1.
 */
function splitPlace(sorted: readonly Bin[], channel: number, middle: number): number {
  const at = sorted.findIndex((bin) => bin.mean[channel]! > middle);
  return Math.max(1, Math.min(sorted.length - 1, at));
}

/** The channel in which a box spreads most, its mean there, and how much error the box causes. */
function measure(bins: Bin[]) {
  let best = { bins, channel: 0, middle: 0, error: -1 };
  const total = bins.reduce((sum, bin) => sum + bin.count, 0);
  for (let channel = 0; channel < 4; channel++) {
    let sum = 0;
    let squares = 0;
    for (const bin of bins) {
      const value = bin.mean[channel]!;
      sum += value * bin.count;
      squares += value * value * bin.count;
    }
    // Sum of squared distances from the mean: values 10 and 30, once each, give 1000 - 1600 / 2 =
    // 200. It grows with the pixel count, so common colours are divided sooner.
    const error = squares - (sum * sum) / total;
    if (error > best.error) best = { bins, channel, middle: sum / total, error };
  }
  return best;
}
