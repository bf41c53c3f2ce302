// Where a text may be cut: a letter with its accents, a flag and an emoji joined of several stay whole.
// Older browsers can't tell: there an emoji may be parted.
const segmenter = "Segmenter" in Intl ? new Intl.Segmenter() : undefined;

/** `at`, or the beginning of the letter that a cut there would part. */
export function letterStart(text: string, at: number): number {
  return segmenter?.segment(text).containing(at)?.index ?? at;
}

/** Where the letter that begins at `at` is over. */
export function letterEnd(text: string, at: number): number {
  return at + (segmenter?.segment(text).containing(at)?.segment.length ?? 1);
}
