import { turkeyDay } from '#locale/dates.ts'
import { anyOf, asSentence, capitalise, langOf, plainLetters } from '#locale/letters.ts'
import { isInRamadan } from '#planning/special-days/hijri.ts'
import { bareNumbersIn } from '#service/words/number-words.ts'
import { sumsApart } from '#service/words/said-price.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { nameToTell } from '#service/writer/notes/sort-notes.ts'
import { withoutSecrets } from '#service/writer/truth/told.ts'
import { splitName } from '#shopdesk/products/split-name.ts'
import { findKind } from './find-kind.ts'
import { isEnglish } from './is-english.ts'
import { lines } from './lines.ts'
import type { KindWords, ProductKind } from './product-kind.ts'
import { isBarePrice, readNotes, type Notes } from './read-notes.ts'
import { agreesWith } from './ruled-out.ts'
import { ANYTHING, APPOINTMENT, NOTICE } from './shop-kinds.ts'
import { readStatement, type Statement } from './statement.ts'
import { VOICES } from './voices.ts'

/** Everything that the texts of one post are put together from. */
export interface Material {
  assignment: Assignment
  name: string
  /** Where the name is a message of its own and not a thing to offer. */
  statement?: Statement
  kind: ProductKind
  noun?: string
  /** The kind's lines, without those that go against the notes. */
  words: KindWords
  /** Whether any other line of the writer's may stand beside the notes. */
  agrees: (line: string) => boolean
  usesEmoji: boolean
  notes: Notes
  /** The notes as sentences, without the price and without the wishes that were meant for the writer. */
  details: string
  /** Price and discount as they were told; empty when they were not. */
  offer: string
  /** A list turned so that another line is first for each product and at each rewrite, and what was said lately last. */
  rotate: <T>(lines: readonly T[], step?: number) => T[]
}

/**
 * "Simit 15 TL" is a name with a price. A discount goes to many that are no product, so beside one only a thing that we
 * know, or that the shop has, is taken for a name: "Öğrenciye %10 indirim" is told as it stands.
 */
function withFactApart(typed: string, { shop, locale }: Assignment): ReturnType<typeof splitName> {
  const { own, beside } = sumsApart(typed)
  const { name, fact = '' } = splitName(own)
  const isProduct =
    isBarePrice(fact) ||
    findKind(name, locale) ||
    shop.products.map(plainLetters).includes(plainLetters(name))
  // "Domates 45 biber 60 TL" has two prices.
  const facts = [fact, ...beside].filter(Boolean).join('\n')
  return isProduct && bareNumbersIn(name).length === 0 ? { name, fact: facts } : { name: typed }
}

/** A price in the notes is newer than one in the name. */
function notesOf({ notes }: Assignment, fact = '', name: string, isForSale: boolean): Notes {
  const noted = readNotes(notes, name, isForSale)
  const named = readNotes(fact, name, isForSale)
  const isKnown = (named.price && noted.price) || plainLetters(notes).includes(plainLetters(fact))
  return isKnown ? noted : readNotes(`${notes}\n${fact}`, name, isForSale)
}

function offerOf({ price, discount }: Notes, { locale }: Assignment): string {
  const priceText =
    price &&
    (isBarePrice(price)
      ? `${VOICES[locale].price}: ${price.replace(/^[\d.,]+$/, '$& TL')}`
      : capitalise(price, locale))
  return [priceText, discount].filter(Boolean).join(' · ')
}

const agreeing = (words: KindWords, agrees: Material['agrees']): KindWords => ({
  nouns: words.nouns,
  leads: words.leads.filter(agrees),
  playfulLeads: words.playfulLeads.filter(agrees),
  ideas: words.ideas.filter(agrees),
  questions: words.questions.filter(agrees),
  tags: words.tags.filter(agrees),
})

/** Nobody is won over for what there isn't. */
const GONE = anyOf(
  'bitti|tükendi|kalmadı|kapalıyız|kapatıyoruz|iptal|tatildeyiz|(?:aç|çalış|yap|sat|ver)mıyoruz|(?:bugün|yarın|şimdilik|bu hafta|hafta sonu) (?:\\p{L}+ )?yok\\p{L}*',
  'sold out|closed|cancelled',
)

const turned = <T>(list: readonly T[], count: number): T[] =>
  list.map((_, place) => list[(place + count) % list.length]!)

const hash = (text: string): number =>
  Array.from(text).reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) % 99_991, 7)

export function gatherMaterial(assignment: Assignment): Material {
  const { locale, take } = assignment
  const typedName = capitalise(assignment.product.replace(/\s+/g, ' ').trim(), locale)
  const statement = readStatement(typedName, assignment.notes)
  const { name: ownName, fact } = statement ? { name: typedName } : withFactApart(typedName, assignment)
  const found = findKind(ownName, locale, assignment.shop)
  const isSilent = statement === 'solemn' || statement === 'greeting'
  const isNews = !isSilent && (statement !== undefined || GONE.test(plainLetters(assignment.notes)))
  const kind = isNews ? NOTICE : (found?.kind ?? ANYTHING)
  const isForSale = statement ? statement === 'solemn' : kind !== NOTICE
  const name = capitalise(nameToTell(ownName, assignment.notes), locale)
  const notes = notesOf(assignment, fact, name, isForSale)
  // Who fasts is offered neither breakfast nor a tea break.
  const season = isInRamadan(turkeyDay(assignment.date)) ? 'ramazan' : ''
  const agrees = agreesWith(`${name} ${assignment.notes} ${season}`)
  const words = agreeing(kind[locale], isSilent ? () => false : agrees)
  const { lastCaptions = [] } = assignment.shop
  function ageOf(line: unknown): number {
    const age = lastCaptions.findIndex((caption) => typeof line === 'string' && caption.includes(line))
    return age < 0 ? lastCaptions.length : age
  }
  const place = notes.without?.includes('place') ? '' : assignment.shop.place

  return {
    assignment: { ...assignment, shop: { ...assignment.shop, place } },
    name,
    statement,
    kind,
    // A "değişim" or a "course" alone may be of anything.
    noun: kind === APPOINTMENT ? undefined : found?.noun,
    words,
    agrees,
    usesEmoji: !statement && !notes.without?.includes('emoji') && assignment.voice.usesEmoji !== false,
    notes,
    details: notes.details
      .map((pieces) => pieces.join(', '))
      // "Interior and exterior" has no dot on its capital.
      .map((sentence) => asSentence(sentence, isEnglish(sentence) ? 'en' : locale))
      .join(' '),
    offer: offerOf(notes, assignment),
    rotate: (lines, step = 0) =>
      turned(
        turned(lines, hash(name)).toSorted((a, b) => ageOf(b) - ageOf(a)),
        take + step,
      ),
  }
}

/** For notes that somebody typed: they go into the text as they are, so the rest is written in their language. */
export function gatherTyped(assignment: Assignment): Material {
  const { product, notes, locale } = assignment
  // "Gül 400 TL, gelişi 180, bunu yazma": a name that asks to hide something is a note.
  if (withoutSecrets(product) !== product)
    return gatherTyped({ ...assignment, product: '', notes: lines(product, notes) })
  return gatherMaterial({ ...assignment, locale: isEnglish(notes) ? 'en' : (langOf(notes) ?? locale) })
}
