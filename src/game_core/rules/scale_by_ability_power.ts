export interface PowerScale {
  readonly apMin: number;
  readonly apMax: number;
  readonly min: number;
  readonly max: number;
}

/**
 * Where an ability power stands between `apMin` and `apMax` times the reference of its level, laid
 * onto the range from `min` to `max`. Beyond the bounds it goes on in a straight line.
 */
export function scaleByAbilityPower(
  abilityPower: number,
  reference: number,
  { apMin, apMax, min, max }: PowerScale,
): number {
  const low = apMin * reference;
  const high = apMax * reference;
  if (low === high) return min;
  return ((abilityPower - low) / (high - low)) * (max - min) + min;
}
