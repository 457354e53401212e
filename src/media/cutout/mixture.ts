/*
 * Describes a set of colours by a few Gaussians and returns a function that prices any colour
 * against them. The colours are first split into groups by nearness, then each group gives one
 * Gaussian its centre, its spread and its weight. All of this is done once in `fitMixture`, so the
 * returned function only has to run through the finished Gaussians.
 */
import { ENTRIES, invert, multiply, type Triple } from './symmetric-matrix.ts'

const GROUPING_ROUNDS = 5

export function squaredDistance(one: Triple, other: Triple): number {
  return (one[0] - other[0]) ** 2 + (one[1] - other[1]) ** 2 + (one[2] - other[2]) ** 2
}

function meanOf(colours: readonly Triple[], valueOf: (colour: Triple) => number): number {
  return colours.reduce((sum, colour) => sum + valueOf(colour), 0) / colours.length
}

function centreOf(colours: readonly Triple[]): Triple {
  const channel = (index: 0 | 1 | 2) => meanOf(colours, (colour) => colour[index])
  return [channel(0), channel(1), channel(2)]
}

function groupAround(centres: readonly Triple[], colours: readonly Triple[]): Triple[][] {
  const groups = centres.map((): Triple[] => [])
  for (const colour of colours) {
    let nearest = 0
    for (let index = 1; index < centres.length; index++) {
      if (squaredDistance(colour, centres[index]!) < squaredDistance(colour, centres[nearest]!))
        nearest = index
    }
    groups[nearest]!.push(colour)
  }
  // An empty group has no mean: 0 / 0 would make its centre NaN. Dropping it means that fewer
  // groups than asked for may come back.
  return groups.filter((group) => group.length > 0)
}

/** K-means. It starts from even steps of lightness, so the same photo always gives the same groups. */
function groupColours(colours: readonly Triple[], count: number): Triple[][] {
  if (colours.length === 0) return []
  const byLightness = colours.toSorted((one, other) => one[0] - other[0])
  // Each start is the middle of an equal share of the sorted colours: with 10 colours and a count
  // of 2, those at 2 and 7.
  const starts = Array.from(
    { length: count },
    (_, index) => byLightness[Math.floor(((index + 0.5) / count) * colours.length)]!,
  )
  let groups = groupAround(starts, colours)
  for (let round = 1; round < GROUPING_ROUNDS; round++) groups = groupAround(groups.map(centreOf), colours)
  return groups
}

/** Fits `count` Gaussians to the colours. The answer tells how unlike the nearest of them a colour is. */
export function fitMixture(colours: readonly Triple[], count: number, leastVariance: number) {
  const gaussians = groupColours(colours, count).map((group) => {
    const centre = centreOf(group)
    const covariance = ENTRIES.map(([row, column]) =>
      meanOf(group, (colour) => (colour[row] - centre[row]) * (colour[column] - centre[column])),
    )
    const { inverse, determinant } = invert(covariance, leastVariance)
    // This is the part of the negative log-likelihood that does not depend on the colour, without
    // the constant common to all Gaussians. A smaller group costs more: one with a quarter of the
    // colours adds ln 4, about 1.39.
    return { centre, inverse, base: Math.log(determinant) / 2 - Math.log(group.length / colours.length) }
  })

  return function costOf(colour: Triple): number {
    // Without any colours to fit there are no Gaussians, and this finite number is the answer.
    let least = Number.MAX_VALUE
    for (const { centre, inverse, base } of gaussians) {
      const x = colour[0] - centre[0]
      const y = colour[1] - centre[1]
      const z = colour[2] - centre[2]
      const scaled = multiply(inverse, x, y, z)
      least = Math.min(least, base + (x * scaled[0] + y * scaled[1] + z * scaled[2]) / 2)
    }
    return least
  }
}
