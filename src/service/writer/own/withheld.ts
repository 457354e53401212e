// Notes also say what customers are not to read: "fiyatı yazma", "adını verme", "onu söyleme". Such a request goes, and
// what it names goes with it. What a price, a name or "onu" speaks of stands elsewhere in the notes: there, every number
// goes that could be the price, whatever speaks of the person, or the clause before. Better to lose words than to print
// a secret.
import { plainLetters } from '#locale/letters.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { PHONE } from '#service/writer/truth/figures.ts'
import { clauseStarts } from './clauses.ts'
import { figuresOf, withoutPrices } from './hidden-price.ts'
import * as words from './refusals.ts'

const UNWANTED = ['price', 'place', 'emoji', 'hashtags'] as const
export type Unwanted = (typeof UNWANTED)[number]

function clausesOf(text: string): string[] {
  const plain = plainLetters(text)
  const ends = [...plain.matchAll(words.CLAUSE_END)]
  // "Ne kadar sattık belli etme" is one request with a finite verb in it, but what follows an amount is not of it.
  const isWithin = (start: number) =>
    ends.some(({ index, 0: end }) => index < start && start < index + end.length && !/\d/.test(end))
  const afterEnds = ends.map(({ index, 0: end }) => index + end.length)
  const others = clauseStarts(plain).filter((start) => !isWithin(start))
  const starts = [...new Set([0, ...afterEnds, ...others])].sort((a, b) => a - b)
  return starts.map((start, place) => text.slice(start, starts[place + 1])).filter(Boolean)
}

const saysSomething = (clause: string) =>
  /[\p{L}\d]/u.test(clause) && !words.SAYS_NOTHING.test(plainLetters(clause).trim())
/** A capital within a clause is a name too: "pastayı Elif’e yaptık". */
const speaksOfSomebody = (clause: string) =>
  words.PERSON.test(plainLetters(clause)) ||
  /(?<=[\p{L}\d,] )\p{Lu}\p{Ll}+|^\p{Lu}\p{Ll}+[’']\p{Ll}/u.test(clause)

/** The places of the clauses that "onu" at this place stands for: the one before, or else all to the next mark. */
function placesOfThat(clauses: string[], place: number): number[] {
  const before = clauses.findLastIndex((clause, at) => at < place && saysSomething(clause))
  if (before >= 0) return [before]
  const end = clauses.findIndex((clause, at) => at > place && /[.,:;!?\n]\s*$/.test(clause))
  return [...clauses.keys()].slice(place + 1, end < 0 ? undefined : end + 1)
}

/** The places of the clauses that tell whose name the one at this place refuses. */
function placesOfName(clauses: string[], place: number, thing: string): number[] {
  const places = [...clauses.keys()]
  const { who } = words.WHO.exec(thing)?.groups ?? {}
  const speaking = places.filter(
    (at) =>
      speaksOfSomebody(clauses[at]!) ||
      (at !== place && who && ` ${plainLetters(clauses[at]!)}`.includes(` ${who}`)),
  )
  // With what stands before the request itself: "Hatice ismi geçmesin".
  if (speaking.length > 0) return [...speaking, place]
  // "Markasını yazma bosch".
  const isNamedAfter = /^\p{L}+(?: \p{L}+)?\s*$/u.test(clauses.slice(place + 1).join(''))
  if (isNamedAfter && words.IS_BRAND.test(thing)) return [place + 1]
  if (words.HAS_OWNER.test(plainLetters(clauses[place]!))) return []
  const ends = places.filter((at) => /[.!?\n]\s*$/.test(clauses[at]!))
  const [start = -1, end] = [ends.findLast((at) => at < place - 1), ends.find((at) => at >= place)]
  return places.slice(start + 1, end === undefined ? end : end + 1)
}

/** "Üzerine isim yazma ücretsiz" is a service, unless somebody is spoken of. */
const isOffered = (clauses: string[], place: number) =>
  place + 1 < clauses.length && !clauses.some(speaksOfSomebody)

/** Parts the notes into what is open to customers, with the other wishes in it, and what a text is to do without. */
export function withoutWithheld(notes: string): { text: string; without: Unwanted[] } {
  const clauses = clausesOf(notes)
  const things: string[] = []
  const ofThat: number[] = []
  const ofName: number[] = []
  const told = clauses.map((clause, place) => {
    const found = words.REFUSAL.exec(plainLetters(clause))
    if (!found || (words.IS_SERVICE.test(found[0]) && isOffered(clauses, place))) return clause
    const { thing } = found.groups!
    if (!thing) ofThat.push(...placesOfThat(clauses, place))
    else if (words.REFUSED.name.test(thing)) ofName.push(...placesOfName(clauses, place, thing))
    things.push(thing ?? '')
    return clause.slice(0, found.index) + clause.slice(found.index + found[0].length)
  })
  if (words.PRICE_ON_ASKING.test(plainLetters(told.join('')))) things.push('fiyat')
  const isRefused = (kind: keyof typeof words.REFUSED) =>
    things.some((thing) => words.REFUSED[kind].test(thing))
  const text = told
    .map((clause, at) => (ofName.includes(at) ? clause.replace(/.*[\p{L}\d]/u, figuresOf) : clause))
    .map((clause) => (isRefused('phone') ? replacePlain(clause, PHONE, () => '') : clause))
    .map((clause) => (isRefused('place') ? replacePlain(clause, words.ADDRESS, () => '') : clause))
    .map((clause) => (isRefused('price') ? withoutPrices(clause) : clause))
    .filter((clause, at) => saysSomething(clause) && !ofThat.includes(at))
  return { text: text.join(''), without: UNWANTED.filter(isRefused) }
}
