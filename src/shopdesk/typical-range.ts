const FEWEST_VALUES = 5

/** The middle half of a series of counts; none while there are too few to call anything typical. */
export function typicalRange(values: readonly (number | null | undefined)[]) {
  const sorted = values
    .filter((value): value is number => Number.isFinite(value) && Number(value) >= 0)
    .toSorted((a, b) => a - b)
  if (sorted.length < FEWEST_VALUES) return null

  function percentile(fraction: number): number {
    const position = (sorted.length - 1) * fraction
    const below = sorted[Math.floor(position)]!
    return Math.round(below + (sorted[Math.ceil(position)]! - below) * (position % 1))
  }
  return { low: percentile(0.25), high: percentile(0.75), n: sorted.length }
}
