/** Soft focus for one channel: three runs of a moving mean come close to a bell curve. */
export function blurred(
  values: Float32Array,
  width: number,
  height: number,
  radius: number,
): Float32Array {
  const reach = Math.max(1, Math.round(radius));
  let from = values;
  for (let run = 0; run < 3; run++) {
    const across = new Float32Array(from.length);
    for (let y = 0; y < height; y++) moveMean(from, across, y * width, 1, width, reach);
    const down = new Float32Array(from.length);
    for (let x = 0; x < width; x++) moveMean(across, down, x, width, height, reach);
    from = down;
  }
  return from;
}

function moveMean(
  from: Float32Array,
  to: Float32Array,
  start: number,
  step: number,
  count: number,
  reach: number,
): void {
  const at = (i: number) => from[start + Math.max(0, Math.min(count - 1, i)) * step]!;
  let sum = 0;
  for (let i = -reach; i <= reach; i++) sum += at(i);
  for (let i = 0; i < count; i++) {
    to[start + i * step] = sum / (reach * 2 + 1);
    sum += at(i + reach + 1) - at(i - reach);
  }
}
