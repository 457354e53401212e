import { BOX } from '#locale/units.ts'
import { isCompound, isNoun, isNumber, isPartSize } from './asked-thing.ts'
import type { Candidate, CardWord } from './card-words.ts'

// Whether a card that has the word somebody asks for also has the thing. `said` are all words of the question.

const PACKAGE = new RegExp(
  `^(?!kasar)(?:${BOX}|bidon|buket|demet|dilim|duzine|kavanoz|koli|porsiyon|poset|saksi|sepet|set|sise|tabag|takim|teneke|tepsi|torba)`,
)
/** In "gül buketi" it is still a rose that is sold. */
export const isPackage = (word: string): boolean => PACKAGE.test(word)

export const hasAll = (name: CardWord[], said: string[]) =>
  said.every((word) => name.some(({ forms }) => forms.includes(word)))

/**
 * The card's word is followed by what is really sold, as the "yağ" of "yağ filtresi", or the "iPhone 13" of "iPhone 13
 * kılıf" where somebody asks for just that.
 */
export function isPartOf({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const [next = '', afterNext] = name
    .slice(name.findIndex(({ forms }) => forms.includes(thing)) + 1)
    .map(({ word }) => word)
  const isModel = isNumber(next) && said[said.lastIndexOf(thing) + 1] === next
  return isModel
    ? isNoun(afterNext) && !isPartSize(afterNext)
    : isNoun(thing) && isCompound(next) && !isPackage(next)
}
