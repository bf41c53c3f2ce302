// Remembers which asset a loaded record and the objects read from it came from, so that errors can name it.

const sources = new WeakMap<object, string>();

export function setSource(object: unknown, assetId: string | undefined): void {
  if (typeof object === "object" && object !== null && assetId) sources.set(object, assetId);
}

export function sourceOf(object: unknown): string | undefined {
  return typeof object === "object" && object !== null ? sources.get(object) : undefined;
}
