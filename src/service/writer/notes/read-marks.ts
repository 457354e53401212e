import { setImmediate as nextTurn } from 'node:timers/promises'
import { LIRA } from '#locale/units.ts'
import { UNIT_WORD } from '#service/words/number-words.ts'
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
  const key = words.map(({ gap, text }) => `${gap} ${text}`).join(' ')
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

/** Tells for each word of a note what it is for. */
export function readMarks(notes: string): MarkedWord[] {
  const words = noteWords(notes)
  const marks = new Map<NoteWord, Mark>()
  for (const reading of readingsOf(words))
    for (const [place, mark] of marksOf(reading).entries())
      if (marks.get(reading[place]!) !== 'secret') marks.set(reading[place]!, mark)
  return words.map((word) => ({ ...word, mark: marks.get(word)! }))
}

/** Whoever writes from long notes has them read first, and others are answered between their portions. */
export async function readAhead(...texts: string[]): Promise<void> {
  for (const reading of texts.flatMap((text) => readingsOf(noteWords(text)))) {
    marksOf(reading)
    await nextTurn()
  }
}
