import type { Claim } from './claim.ts'
import { figuresIn } from './figures.ts'
import { promisesIn, withoutGiven } from './promises.ts'
import { qualitiesIn } from './qualities.ts'

/** A number without a unit may be told of anything, and be said of anything that was told. */
const proves = (told: Claim, said: Claim) =>
  told.isDenied === said.isDenied &&
  (told.kind === said.kind || told.kind === 'number' || said.kind === 'number') &&
  told.values.includes(said.values[0]!)

const unproved = (said: Claim[], told: Claim[]) =>
  said.find((claim) => !told.some((fact) => proves(fact, claim)))?.words

/** The first figure that nobody gave. */
export const inventedFigureIn = (written: string, told: string): string | undefined =>
  unproved(figuresIn(written), figuresIn(told))

/**
 * The first words that customers could hold the shop to and that nobody gave. `told` is what the shop's records and
 * the shopkeeper's own words say. What a product is free of or good for must have been told of that very product.
 */
export function inventionIn(written: string, told: string, toldOfProduct = told): string | undefined {
  const stated = (text: string) => [...figuresIn(text), ...promisesIn(text)]
  const known = `${written}\n${toldOfProduct}`
  return (
    unproved(stated(withoutGiven(written, told)), stated(told)) ??
    unproved(qualitiesIn(written, known), qualitiesIn(toldOfProduct, known))
  )
}
