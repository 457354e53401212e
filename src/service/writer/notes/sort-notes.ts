// Notes hold facts for customers, secrets with the request to keep them, and wishes about the text: "el örgüsü, 450 tl
// fiyatı yazma, kısa olsun". What each word is for, a small net tells; it is better to lose a word than to print a secret.
import { plainLetters } from '#locale/letters.ts'
import { withoutOwner } from '#service/words/noun-endings.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { nameWithoutPrice, withoutPrices } from './hidden-price.ts'
import type { Mark } from './net.ts'
import { readMarks, type MarkedWord } from './read-marks.ts'

// The patterns are for `plainLetters`.
const UNWANTED = {
  price: /fiy?at|ucret(?!siz)|rakam|tutar|price/,
  place: /adres|konum|address/,
  emoji: /emoji/,
  // "Onu etiketleme" speaks of a person.
  hashtags: /hashtag|etiket(?!le[mny])/,
}
export type Unwanted = keyof typeof UNWANTED
const UNWANTED_KINDS = Object.keys(UNWANTED) as Unwanted[]
/** "Toptan fiyatı 60" is another price than the one that customers pay. */
export const IS_COST = /toptan|alis|gelis|maliyet|bought|cost/
const REFUSAL =
  /(?<!sor|unut|acikla|tanit|hatirlat|kutla|pazarla|bilgilendir|karsila)m[ae](?:y[iu]n|s[iu]n|y[ae]l[iu]m)?(?!\p{L})|(?:yok|s[iu]z|istemi\p{L}*)(?!\p{L})|(?<!\p{L})(?:no|without|skip)(?!\p{L})|don't/u

/** "Emoji koyma", "emojisiz". */
export const refuses = (plain: string) => REFUSAL.test(plain)

/** The words between two changes of what `kindOf` says of them. */
function runsOf(words: MarkedWord[], kindOf: (word: MarkedWord) => unknown): MarkedWord[][] {
  const runs: MarkedWord[][] = []
  for (const word of words) {
    const run = runs.at(-1)
    if (run && kindOf(run[0]!) === kindOf(word)) run.push(word)
    else runs.push([word])
  }
  return runs
}

/** What stands directly before or behind some words and belongs to them: "#", "+90", "(3 renk)", "geldi! 🌸". */
const OPENING = /(?<![#@+(“"])[#@+(“"]*$/
const CLOSING = /^(?:[!?.…)”"]| ?(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|\u200D|\uFE0F)+)*/u
/** Its partner went with other words. A smiley has none. */
const LONE_BRACKET = /(?<!:-?)(?:\((?![^()]*\))|(?<!\([^()]*)\)(?=\P{L}*$))/gu

/** Says nothing at the end of what lost its rest: "kayıtlar başladı son", "1450 sadece". */
const LOOSE_END =
  /(?: (?:son|icin|sadece|yalniz(?:ca)?|ama|ve|veya|ile|bir|bu|en|her|only|for|and|but|with))+$/gu
const withoutLooseEnd = (text: string) => replacePlain(text, LOOSE_END, () => '')

/** "Sadece “yarın kapalıyız” yaz": the quotes told the writer what to write. */
const QUOTED = /^["“”]([^"“”]*)["“”]$/u

/** The words with these marks, as they were written and with what belongs to them. */
function textOf(notes: string, words: MarkedWord[], marks: Mark[]): string {
  const isMeant = ({ mark }: MarkedWord) => marks.includes(mark)
  if (words.every(isMeant)) return notes
  let text = ''
  let gaps = ''
  for (const run of runsOf(words, isMeant)) {
    const [{ start, gap }, { end }] = [run[0]!, run.at(-1)!]
    if (!isMeant(run[0]!)) {
      gaps = run.map((word) => word.gap).join('')
      continue
    }
    gaps += gap.replace(OPENING, '')
    // A comma or the like among the words that are left out parts those around them.
    const between = gaps.includes('\n') ? '\n' : /[\p{L}\d]$/u.test(text) && gaps ? ', ' : ' '
    if (text) text = (between === ' ' ? text : withoutLooseEnd(text)) + between
    const opening = OPENING.exec(notes.slice(0, start))![0]
    const closing = CLOSING.exec(notes.slice(end))![0]
    text += `${opening}${notes.slice(start, end)}${closing}`.replace(LONE_BRACKET, '')
  }
  return (isMeant(words.at(-1)!) ? text : withoutLooseEnd(text)).replace(QUOTED, '$1')
}

export function sortNotes(notes: string) {
  const runs = runsOf(readMarks(notes), ({ mark }) => mark).map((run) => {
    const text = notes.slice(run[0]!.start, run.at(-1)!.end)
    const plain = plainLetters(text)
    const namesKind = UNWANTED_KINDS.some((kind) => UNWANTED[kind].test(plain))
    const isBare = namesKind && refuses(plain) && /^\p{L}+ \p{L}+$/u.test(plain)
    // "Fiyatı yazma" gives nothing away, so it is a wish. Whoever sorts the notes again must still find it.
    const mark = run[0]!.mark === 'secret' && isBare ? 'manner' : run[0]!.mark
    return { words: run.map((word) => ({ ...word, mark })), mark, text, plain }
  })
  const asking = runs.filter(({ mark, plain }) => mark === 'secret' || (mark === 'manner' && refuses(plain)))
  const without = UNWANTED_KINDS.filter((kind) =>
    asking.some(({ plain }) => UNWANTED[kind].test(plain) && !(kind === 'price' && IS_COST.test(plain))),
  )
  // Where the price is not among the secrets, no other number may be it.
  const tellsNumber = asking.some(({ mark, plain }) => mark === 'secret' && /\d\d|\d bin/.test(plain))
  const mayTellPrice = without.includes('price') && !tellsNumber
  const words = runs.flatMap((run) => run.words)
  const open = (marks: Mark[]) => {
    const text = textOf(notes, words, marks)
    return mayTellPrice ? withoutPrices(text).replace(/^[\s,.;]+/, '') : text
  }
  return {
    /** For customers. */
    told: open(['open']),
    /** The same with the wishes, for a writer that can follow them. */
    asked: open(['open', 'manner']),
    wishes: runs.flatMap(({ mark, text }) => (mark === 'manner' ? text.split(/[,.;!?\n]/) : [])),
    /** What the text is to do without. */
    without,
  }
}

/**
 * "Gül buketi (maliyeti 300, söyleme)" is a name with a note, which belongs in no title and on no page. A name that loses
 * its first word was none: "Kimseye Söyleme" is a book.
 */
export function nameWithoutNote(typed: string): string {
  const { asked } = sortNotes(typed)
  const [firstWord = ''] = typed.trim().split(' ')
  return asked.startsWith(firstWord) ? asked : typed
}

/** "Ismini", "kime yaptığımızı", "müşteriyi", "hangi okul", in `plainLetters`. */
const A_PERSON =
  /(?<!\p{L})(?:isim|ismi|ad[iu](?:n[iu])?(?!\p{L})|kim|hangi|musteri|sahib|usta|hoca|hanim|bey|ab[iu]|abla|teyze|amca|name|who)/u

/**
 * The product's name as customers may read it: "ismini yazma" may speak of "Elif hanımın gelinliği", and "fiyatı yazma"
 * of "Gelinlik 1750". At least its last word stays, which says what the thing is.
 */
export function nameToTell(typed: string, notes: string): string {
  const open = nameWithoutNote(typed)
  const name = sortNotes(notes).without.includes('price') ? nameWithoutPrice(open, notes) : open
  const words = readMarks(`${name}\n${notes}`)
  const ofName = words.filter(({ end }) => end <= name.length)
  const stemOf = ({ plain }: MarkedWord) => plain.split("'")[0]!
  const noted = (mark: Mark) =>
    words.filter((word) => word.mark === mark && word.start > name.length).map(stemOf)
  const [hidden, told] = [noted('secret'), noted('open')]
  // "Elif hanımın nişan pastası, ismini yazma" hides whose it is, and not the thing.
  const isThing = ofName.every((word) => hidden.includes(stemOf(word)))
  // Any other word that the notes hide is hidden here, too, and what they tell is no secret.
  const marked = ofName.map((word) => {
    const stem = stemOf(word)
    const mark: Mark = hidden.includes(stem) && !isThing ? 'secret' : told.includes(stem) ? 'open' : word.mark
    return { ...word, mark }
  })
  if (!A_PERSON.test(hidden.join(' ')) || marked.every(({ mark }) => mark !== 'secret')) return name
  const rest = textOf(name, marked, ['open'])
  // Of "Samsung A54", "54" would say nothing.
  const lastWord = name.split(' ').findLast((word) => /\p{L}/u.test(word))
  return withoutOwner(/\p{L}{2}/u.test(rest) ? rest : (lastWord ?? name))
}
