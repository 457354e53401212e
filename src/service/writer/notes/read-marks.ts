import { setImmediate as nextTurn } from 'node:timers/promises'
import { LIRA } from '#locale/units.ts'
import { NOT_OF_PRICE, NUMBER_WORD, UNIT_WORD } from '#service/words/number-words.ts'
import { MONTH } from '#service/writer/truth/figures.ts'
import { unpackNet } from './net-file.ts'
import netFile from './net.bin?url&inline'
import { MARKS, read, type Mark, type Net } from './net.ts'
import { featuresOf, noteWords, type NoteWord } from './note-words.ts'

let net: Net | undefined
/** Unpacked for the first notes, and not at the start. */
const netInUse = () => (net ??= unpackNet(Buffer.from(netFile.slice(netFile.indexOf(',') + 1), 'base64')))

export interface MarkedWord extends NoteWord {
  mark: Mark
}

/** How words of one thing end: "450 tl", "4 bin", "16 jant", "10 ocağa", "hafta sonu", "randevu yok", a phone's numbers. */
const TOGETHER = new RegExp(
  String.raw`(?:^| )(?:\S+ ${LIRA}\p{L}*|\d\S* (?:bin|${UNIT_WORD}|${MONTH}\p{L}*|y?[ea]|[dt][ea]n?)|hafta (?:son|ic)\S*|son gun|\S+ yok|0\d{3} \d{3}(?: \d\d)?|\d{3} \d\d \d\d)$`,
  'u',
)

/** What it costs that a word is for something else than the one before. People part their thoughts with a comma. */
function turnCost(words: NoteWord[], place: number): number {
  const { gap, plain } = words[place]!
  if (/[,.;:!?()\n]/.test(gap)) return 0
  const [first, before] = [2, 1].map((back) => words[place - back]?.plain ?? '')
  if (TOGETHER.test(`${first} ${before}${gap || ' '}${plain}`)) return 9
  // "0532 111 22 33", but also "450 38 beden".
  return /^\d/.test(before!) && /^\d/.test(plain) ? 2 : 1
}

/** The likeliest marks, without many turns between them. */
function likeliest(words: NoteWord[], costOf: (place: number, mark: Mark) => number): Mark[] {
  let ways: { cost: number; marks: Mark[] }[] = [{ cost: 0, marks: [] }]
  for (const place of words.keys()) {
    const turn = turnCost(words, place)
    ways = MARKS.map((mark) => {
      const costs = ways.map(({ cost, marks }) => cost + (marks.at(-1) === mark ? 0 : turn))
      const least = Math.min(...costs)
      return { cost: least + costOf(place, mark), marks: [...ways[costs.indexOf(least)]!.marks, mark] }
    })
  }
  return ways.toSorted((a, b) => a.cost - b.cost)[0]!.marks
}

/** Where something is secret, losing a word is better than printing one too many. */
const CARE = 2

/** One text asks for the same notes several times. */
const recent = new Map<string, Mark[]>()
const RECENT_MAX = 200

function marksOf(words: NoteWord[]): Mark[] {
  const key = words.map(({ gap, text, plain }) => `${gap} ${text} ${plain}`).join(' ')
  const known = recent.get(key)
  if (known) return known
  const marks = chooseMarks(words)
  if (recent.size >= RECENT_MAX) recent.delete(recent.keys().next().value!)
  recent.set(key, marks)
  return marks
}

function chooseMarks(words: NoteWord[]): Mark[] {
  const { chances } = read(netInUse(), featuresOf(words))
  const marksWith = (costOfSecret: number) =>
    likeliest(
      words,
      (place, mark) =>
        (mark === 'secret' ? costOfSecret : 0) - Math.log(chances[place]![MARKS.indexOf(mark)]! + 1e-6),
    )
  const marks = marksWith(0)
  return marks.includes('secret') ? marksWith(-CARE) : marks
}

/** The net was taught with notes of up to forty words, which are two portions. */
const HALF = 20
/** Where no sentence ends, a portion does after this many words. */
const LONGEST = 60

/** Of a long note, each portion is read with either neighbour: "Adını yazma" may speak of the sentence before. */
function readingsOf(words: NoteWord[]): NoteWord[][] {
  const portions: NoteWord[][] = []
  for (const word of words) {
    const portion = portions.at(-1)
    const most = /[.!?\n]/.test(word.gap) ? HALF : LONGEST
    if (portion && portion.length < most) portion.push(word)
    else portions.push([word])
  }
  if (portions.length < 2) return portions
  return portions.slice(1).map((portion, place) => [...portions[place]!, ...portion])
}

const IS_OTHER = new RegExp(`^${NOT_OF_PRICE}`)
const IS_SUM = new RegExp(String.raw`^(?:\d.*|(?:${NUMBER_WORD})+|${LIRA}\p{L}*)$`, 'u')
/** "Israr edene", "zorlarsa", "tanıdığa", "bize kalsa", and what a shop says to itself: "yazıyorum", "dibi". */
const FOR_ONE =
  /^(?:\p{L}{2,}[ae]n(?:l[ae]r)?[ae]|\p{L}{2,}s[ae]k?|(?:tanidi|dost|komsu|akraba|arkadas|esnaf|ogrenci|musteri|alici|nakit|pesin)\p{L}*[ae]|(?:yaz|d[ei]|dusun)\p{L}*yoru[mz]|yazdi[mk]|dedi[mk]|dib\p{L}*|dip|taban|alt\p{L}*|limit\p{L}*|en)$/u

/**
 * "9 bin son" is what a thing costs, unless it is for somebody: "ısrar edene 9 bin son" is for nobody else. So the net
 * reads the first as "9 bin tl".
 */
function withLastPrices(words: NoteWord[]): NoteWord[] {
  const isSum = (place: number) => IS_SUM.test(words[place]?.plain ?? '')
  // "Nisana kadar" is for nobody.
  const isForOne = (place: number) => FOR_ONE.test(words[place]!.plain) && words[place + 1]?.plain !== 'kadar'
  const endsClause = (place: number) => /[,.;:!?\n()]/.test(words[place + 1]?.gap ?? '.')
  function isPrice(place: number): boolean {
    if (!isSum(place - 1) || (!endsClause(place) && IS_OTHER.test(words[place + 1]!.plain))) return false
    for (let at = place - 1; at >= 0 && !endsClause(at); at--) if (isForOne(at)) return false
    const next = words.findIndex((_, at) => at > place && (isSum(at) || isForOne(at)))
    // "800 son, sahibine 600" the net knows by itself.
    return next < 0 || (!isSum(next) && !endsClause(next))
  }
  return words.map((word, place) =>
    word.plain === 'son' && isPrice(place) ? { ...word, plain: 'tl' } : word,
  )
}

const wordsOf = (notes: string) => withLastPrices(noteWords(notes))

/** Tells for each word of a note what it is for. */
export function readMarks(notes: string): MarkedWord[] {
  const words = wordsOf(notes)
  const marks = new Map<NoteWord, Mark>()
  for (const reading of readingsOf(words))
    for (const [place, mark] of marksOf(reading).entries())
      if (marks.get(reading[place]!) !== 'secret') marks.set(reading[place]!, mark)
  return words.map((word) => ({ ...word, mark: marks.get(word)! }))
}

/** Whoever writes from long notes has them read first, and others are answered between their portions. */
export async function readAhead(...texts: string[]): Promise<void> {
  for (const reading of texts.flatMap((text) => readingsOf(wordsOf(text)))) {
    marksOf(reading)
    await nextTurn()
  }
}
