/**
 * Deals out pseudo-random numbers from one seed, which shuffling and choosing move on too.
 */
let seed = 5

/** Another row of numbers for each thread. */
export function startRandom(share: number): void {
  seed += share
}

export function random(): number {
  // Kept unsigned, so the quotient runs from 0 to just below 1.
  seed = (Math.imul(seed, 1_664_525) + 1_013_904_223) >>> 0
  return seed / 2 ** 32
}

export const shuffle = <Item>(items: Item[]) =>
  items
    .map((item) => ({ item, at: random() }))
    .sort((a, b) => a.at - b.at)
    .map(({ item }) => item)

export const oneOf = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!
