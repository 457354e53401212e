import { isCompound, isNoun, isNumber, isPartSize, isQuality } from './asked-thing.ts'
import { type Candidate, type CardWord, modelsIn } from './card-words.ts'

// Whether a card that has the word somebody asks for also has the thing. `said` are all words of the question.

const PACKAGE =
  /^(?:bidon|buket|cuval|demet|dilim|duzine|kasa(?!r)|kavanoz|koli|kutu|paket|porsiyon|poset|saksi|sepet|set|sise|tabag|takim|teneke|tepsi|torba)/
/** In "gül buketi" it is still a rose that is sold. */
export const isPackage = (word: string): boolean => PACKAGE.test(word)

export const hasAll = (name: CardWord[], said: string[]) =>
  said.every((word) => name.some(({ forms }) => forms.includes(word)))

/** The "abs" of "abs sensörü", and the "portakalın" of "portakalın kasası". */
function kindIn(said: string[], thing: string): string[] {
  const before = said[said.lastIndexOf(thing) - 1] ?? ''
  return isCompound(thing) && (isNoun(before) || (isPackage(thing) && /[iu]n$/.test(before))) ? [before] : []
}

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

/** The 24 of "24 jant". */
const partSizesIn = (words: string[]) =>
  words.filter((word, place) => isNumber(word) && isPartSize(words[place + 1]))

/** "iPhone 14" is no "iPhone 13", a tyre "24 jant" none of "26 jant", and "abs sensörü" no "krank sensörü". */
export function isAnother({ name }: Candidate<unknown>, thing: string, said: string[]): boolean {
  const formsOf = (word: string) => name.find((each) => each.word === word)?.forms ?? []
  const isOtherModel = modelsIn(name.map(({ word }) => word)).some(({ word, number }) =>
    modelsIn(said).some((model) => formsOf(word).includes(model.word) && model.number !== number),
  )
  const sizes = partSizesIn(name.map(({ word }) => word))
  const wanted = partSizesIn(said)
  const isOtherPart = sizes.length > 0 && wanted.length > 0 && !sizes.some((size) => wanted.includes(size))
  const isKind = name.some(({ word, forms }) => forms.includes(thing) && isCompound(word))
  return isOtherModel || isOtherPart || (isKind && !hasAll(name, kindIn(said, thing)))
}

/** That there is yağ filtresi does not tell whether there is yağ, nor a bicycle that there is an "elektrikli" one. */
export function isJustThat(candidate: Candidate<unknown>, thing: string, said: string[]): boolean {
  const qualities = said.slice(0, said.lastIndexOf(thing)).filter(isQuality)
  return !isPartOf(candidate, thing, said) && hasAll(candidate.name, [...kindIn(said, thing), ...qualities])
}
