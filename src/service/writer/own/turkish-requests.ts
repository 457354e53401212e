// People write notes as they would say them over the counter: facts for customers, and what they ask of whoever
// writes, often without a comma in between. In Turkish the verb comes last, and it tells the two apart. Where it does
// not, the words are taken for the customers': the shopkeeper reads the caption before it goes out.
import { plainLetters } from '#locale/letters.ts'
import { DATE } from '#service/writer/truth/figures.ts'
import { clauseStarts } from './clauses.ts'
import { namesDay } from './statement.ts'
import { IS_MANNER, IS_TEXT_MANNER } from './style-words.ts'
import * as words from './turkish-words.ts'

const ENDS_WITH_DATE = new RegExp(`(?:${DATE.source})$`, 'u')

interface Sorted {
  /** For customers. */
  told: string[]
  /** For the writer, in plain letters. */
  requests: string[]
}

/** Verb and clause in plain letters, as all that is compared here. */
function isRequest({ groups = {}, 0: verb }: RegExpExecArray, clause: string, after: string): boolean {
  const { tell, write, handle, refused, they, effect, myself } = groups
  const leans = words.LEANS.test(clause)
  const isQuoted = /^[”"’»]/.test(after)
  if (isQuoted) return false
  if (myself) return true
  if (they) return !words.CALLED.test(clause)
  if (words.IS_SCARF.test(verb + after)) return false
  if (words.MAY_BE_THING.test(verb) && !leans && !words.MAY_BE_REFUSED.test(clause)) return false
  if (write || (tell && !/^(?:yaz|soyle|anlat|acikla|konus)/.test(tell))) return true
  if (words.TO_CUSTOMER.test(clause) || words.SHOP_FOLLOWS.test(after)) return false
  if (tell) {
    if (words.BEFORE_SUMMER.test(clause) || words.AFTER_SUMMER.test(after)) return false
    const isLast = !/\p{L}/u.test(after) && (clause !== '' || verb !== tell)
    return refused !== undefined || leans || isLast
  }
  if (handle)
    return clause === 'sen' || words.SPEAKS_OF_TEXT.test(clause) || /(?:^| )(?:gibi|diye)$/.test(clause)
  if (words.CALLED.test(clause) || words.WISHED_WELL.test(clause)) return false
  return effect !== undefined || words.SPEAKS_OF_TEXT.test(clause)
}

const withoutWord = (text: string) => text.replace(/(?:^| )\S+$/u, '')
/** "Instagram için" goes as a whole. */
const withoutLast = (text: string) =>
  withoutWord(words.ENDS_WITH_AS.test(plainLetters(text)) ? withoutWord(text) : text)

/** "8 Mart için" and "anneler günü için" tell customers something. */
const isForDay = (text: string) =>
  / i[çc]in$/.test(text) &&
  (namesDay(withoutWord(text)) || ENDS_WITH_DATE.test(plainLetters(withoutWord(text))))

function withoutEnd(text: string, end: RegExp): string {
  return end.test(plainLetters(text)) && !isForDay(text) ? withoutEnd(withoutLast(text), end) : text
}

const REPORTED = /(?:[dt][iu]g|[ae]c[ae]g)[iu](?:m|m[iu]z)?n?[iu]$/u
/** "Kediler bayılsın diye", but not "kutlu olsun diye". */
const IS_PURPOSE = /(?<!ol)s[iu]n(?:l[ae]r)? diye$/
const ASKS = /(?<!\p{L})(?:nasil|hangi\p{L}*|ne|neler|kac\p{L}*|nere\p{L}*|kim\p{L}*|neden|niye)(?!\p{L})/u
/** "El yapımı olduğunu" can do without its verb, and "kargonun ücretsiz olduğunu" cannot. */
const HAS_OWNER =
  /(?<!\p{L})(?!(?:(?:bu)?gun|icin|altin|uzun|yakin|butun|urun) )\p{L}+(?:[iu]n|(?<!s)[iu]z) .*oldugunu$/u

/** What was to be told: "sadece bugün geçerli" of "sadece bugün geçerli yaz". */
function toldFact(text: string): string | undefined {
  const plain = plainLetters(text)
  if (IS_PURPOSE.test(plain)) return ''
  if (/ (?:diye|oldugunu)$/.test(plain) && !HAS_OWNER.test(plain)) return withoutWord(text)
  // It is passed on as it was reported, or "katkı olmadığını" would lose its sense.
  if (REPORTED.test(plain)) return ASKS.test(plain) ? '' : `${text} belirtelim`
  return words.LEANS.test(plain) ? undefined : text
}

/** "İyi geldiğini iddia etme" must not leave "iyi geldiğini" behind, but "uzatma" and "ünlem koyma" deny nothing. */
const deniesFact = (plain: string) =>
  !words.ENDS_WITH_MANNER.test(plain) &&
  !(words.ENDS_WITH_TEXT_WORD.test(plain) && !REPORTED.test(withoutWord(plain)))

/** What a clause that asks for something tells customers all the same. */
function factIn(clause: string, { tell, write, refused }: Record<string, string> = {}): string {
  const plain = plainLetters(clause)
  if ((refused && !write && deniesFact(plain)) || words.HAS_OBJECT.test(plain)) return ''
  const start = words.PLACE_IN_TEXT.exec(plain)?.[0].length
  const text = withoutEnd(clause.slice(start).replace(/^diye /u, ''), words.ENDS_WITH_ADVERB)
  const told = tell || text.endsWith(' diye') ? toldFact(text) : undefined
  if (told !== undefined) return told

  const aboutText = words.TEXT_WORD.exec(plainLetters(text))
  const before = aboutText ? text.slice(0, aboutText.index).trim() : tell ? text : withoutLast(text)
  const fact = withoutEnd(before.replace(/(?:(?:^| )\d)?(?: tane)?$/u, ''), words.LEANS)
  return / |(?:l[iu]|s[iu]z|yeni|taze|\d)$/u.test(plainLetters(fact)) ? fact : ''
}

function* requestsIn(plain: string) {
  const starts = clauseStarts(plain)
  let done = 0
  for (const verb of plain.matchAll(words.VERB)) {
    // "Yeni geldi yaz" is one request, though its facts could stand alone.
    const isBefore = (start: number) => (verb.groups!.tell ? start < verb.index : start <= verb.index)
    const start = starts.findLast((each) => each >= done && isBefore(each)) ?? done
    const end = verb.index + verb[0].length
    if (!isRequest(verb, plain.slice(start, verb.index).trim(), plain.slice(end))) continue
    yield { start, verbStart: verb.index, end, groups: verb.groups ?? {} }
    done = end
  }
}

/** After a request, "okumuyorlar" is its reason, and "ama çok değil" belongs to it. */
const isOfRequest = (rest: string) =>
  words.ONLY_SMALL.test(rest) || /^[^\p{L}\p{N}]*(?:\p{L}+yorlar)?$/u.test(rest)

function sortPiece(piece: string, { told, requests }: Sorted): void {
  const plain = plainLetters(piece)
  const facts: string[] = []
  let done = 0
  for (const { start, verbStart, end, groups } of requestsIn(plain)) {
    const before = piece.slice(done, start).trim()
    const clause = piece.slice(start, verbStart).trim()
    const fact = factIn(clause, groups)
    facts.push(before, fact)
    requests.push(plain.slice(start, end).replace(plainLetters(fact), ''))
    done = end
  }
  const rest = piece
    .slice(done)
    .trim()
    .replace(done > 0 ? /^(?:ama|fakat|ve|\p{L}+yolar) /iu : '', '')
  if (done === 0 || !isOfRequest(plainLetters(rest))) facts.push(rest)
  const fact = facts.filter(Boolean).join(' ')
  if (IS_TEXT_MANNER.test(plainLetters(fact))) requests.push(plainLetters(fact))
  else if (fact) told.push(fact)
}

/** Sorts the pieces of a sentence. */
export function sortTurkish(pieces: string[]): Sorted {
  const sorted: Sorted = { told: [], requests: [] }
  for (const [place, piece] of pieces.entries()) {
    const { length } = sorted.requests
    const last = sorted.told.at(-1)
    sortPiece(piece, sorted)
    // "Kısa, samimi bir şey yaz" is one request.
    const isOneRequest =
      sorted.requests.length > length && last === sorted.told.at(-1) && last === pieces[place - 1]
    if (isOneRequest && IS_MANNER.test(plainLetters(last ?? '')))
      sorted.requests.push(plainLetters(sorted.told.pop()!))
  }
  return sorted
}
