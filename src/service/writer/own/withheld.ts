// Notes also say what customers are not to read: "fiyatı yazma", "adını verme", "onu söyleme". Such a request goes, and
// what it names goes with it. A price, a name and "onu" stand elsewhere in the notes: there every number goes that could
// be the price, all that speaks of the person, or the clause before. Better to lose words than to print a secret.
import { plainLetters } from '#locale/letters.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { PHONE } from '#service/writer/truth/figures.ts'
import { clauseStarts } from './clauses.ts'
import { figuresOf, withoutPrices } from './hidden-price.ts'
import * as refusals from './refusals.ts'

export type Unwanted = 'price' | 'emoji' | 'hashtags'

interface Open {
  /** What is left for customers, and what is asked of the writer. */
  text: string
  without: Unwanted[]
}

function clausesOf(text: string): string[] {
  const plain = plainLetters(text)
  const ends = [...plain.matchAll(refusals.CLAUSE_END)].map(({ index, 0: end }) => index + end.length)
  const starts = [...new Set([0, ...ends, ...clauseStarts(plain)])].sort((a, b) => a - b)
  return starts.map((start, place) => text.slice(start, starts[place + 1])).filter(Boolean)
}

const saysSomething = (clause: string) =>
  /[\p{L}\d]/u.test(clause) && !refusals.IS_ONLY_BUT.test(plainLetters(clause))
const endsWithMark = (clause: string) => /[.,:;!?\n]\s*$/.test(clause)
/** A capital within a clause is a name too: "pastayı Elif’e yaptık". */
const speaksOfSomebody = (clause: string) =>
  refusals.PERSON.test(plainLetters(clause)) || /(?<=[\p{L}\d,] )\p{Lu}\p{Ll}+/u.test(clause)

/** Which clauses tell whose name it is that the clause at `place` refuses. */
function clausesAbout(clauses: string[], told: string[], place: number): (at: number) => boolean {
  if (clauses.some(speaksOfSomebody)) return (at) => speaksOfSomebody(clauses[at]!)
  // "Markasını yazma bosch".
  if (/^\p{L}+(?: \p{L}+)?\s*$/u.test(told.slice(place + 1).join(''))) return (at) => at > place
  if (refusals.HAS_OWNER.test(plainLetters(clauses[place]!))) return () => false
  const start = clauses.findLastIndex((clause, at) => at < place - 1 && /[.!?\n]\s*$/.test(clause))
  return (at) => at > start && at <= place
}

/** Takes out of the notes what they ask to leave out. */
export function withoutWithheld(notes: string): Open {
  const clauses = clausesOf(notes)
  const told = [...clauses]
  const things: string[] = []
  const names: number[] = []
  for (const [place, clause] of clauses.entries()) {
    const found = refusals.REFUSAL.exec(plainLetters(clause))
    if (
      !found ||
      (refusals.IS_SERVICE.test(found[0]) && place + 1 < clauses.length && !clauses.some(speaksOfSomebody))
    )
      continue
    const { thing } = found.groups!
    told[place] = clause.slice(0, found.index) + clause.slice(found.index + found[0].length)
    if (thing) {
      things.push(thing)
      if (refusals.REFUSED.name.test(thing)) names.push(place)
    } else {
      const before = told.findLastIndex((each, at) => at < place && saysSomething(each))
      const end = clauses.findIndex((each, at) => at > place && endsWithMark(each))
      if (before >= 0) told[before] = ''
      else told.fill('', place + 1, end < 0 ? undefined : end + 1)
    }
  }
  const isRefused = (thing: keyof typeof refusals.REFUSED) =>
    things.some((each) => refusals.REFUSED[thing].test(each))
  const isAbout = names.map((place) => clausesAbout(clauses, told, place))
  const open = told
    .map((clause, at) => (isAbout.some((is) => is(at)) ? clause.replace(/.*[\p{L}\d]/u, figuresOf) : clause))
    .filter(saysSomething)
    .join('')
  const hidesPrice = isRefused('price') || refusals.PRICE_ON_ASKING.test(plainLetters(open))
  const text = hidesPrice ? withoutPrices(open) : open
  return {
    text: isRefused('phone') ? replacePlain(text, PHONE, () => '') : text,
    without: [
      ...(hidesPrice ? ['price' as const] : []),
      ...(['emoji', 'hashtags'] as const).filter(isRefused),
    ],
  }
}
