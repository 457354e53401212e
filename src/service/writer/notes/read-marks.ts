import { setImmediate as nextTurn } from 'node:timers/promises'
import { NUMBER_WORD, UNIT_WORD } from '#service/words/number-words.ts'
import { unpackNet } from './net-file.ts'
import netFile from './net.bin?url&inline'
import { MARKS, read, type Mark, type Net } from './net.ts'
import { featuresOf, wordsIn, type NoteWord } from './note-words.ts'
import { asHeard, tellCosts } from './said-plainly.ts'

let net: Net | undefined
/** Unpacked for the first notes, and not at the start. */
const netInUse = () => (net ??= unpackNet(Buffer.from(netFile.slice(netFile.indexOf(',') + 1), 'base64')))

export interface MarkedWord extends NoteWord {
  mark: Mark
}

const WORDS = `(?:${NUMBER_WORD}|milyon)+`
/** Two words of one amount or range: "yüz lira", "4 buçuk", "bin 500", "36 dan", "dan 40", "16 jant". */
const TOGETHER = new RegExp(
  String.raw` (?:tl|lira|₺)|^(?:\d\S*|${WORDS}) (?:${WORDS}|[dt][ae]n|y?[ae])$|^(?:${WORDS}|[dt][ae]n) \d|^\d\d? (?:${UNIT_WORD})(?!\p{L})`,
  'u',
)

/**
 * What it costs that a word is for something else than the one before: nothing after a comma or a full stop, as people
 * part their thoughts there, and most within an amount, or "yüz lira" would be left of "dokuz yüz lira".
 */
function turnCost({ gap, plain }: NoteWord, before = ''): number {
  if (/[,.;:!?()\n]/.test(gap)) return 0
  const pair = `${before} ${plain}`
  // "38-44"
  if (TOGETHER.test(pair) || (/^[-–]$/.test(gap) && /^\d\d? \d\d?$/.test(pair))) return 9
  // "0532 111 22 33", but also "450 38 beden".
  return /^\d/.test(before) && /^\d/.test(plain) ? 2 : 1
}

interface Way {
  cost: number
  mark: Mark
  before?: Way
}

/** The likeliest marks, without many turns between them. */
function likeliest(words: NoteWord[], costOf: (place: number, mark: Mark) => number): Mark[] {
  let ways: Way[] = []
  for (const [place, word] of words.entries()) {
    const turn = turnCost(word, words[place - 1]?.plain)
    ways = MARKS.map((mark) => {
      const costs = ways.map((way) => way.cost + (way.mark === mark ? 0 : turn))
      const least = Math.min(...costs)
      const before = ways[costs.indexOf(least)]
      return { cost: costOf(place, mark) + (before ? least : 0), mark, before }
    })
  }
  const marks: Mark[] = []
  let way: Way | undefined = ways.toSorted((a, b) => a.cost - b.cost)[0]
  for (; way; way = way.before) marks.push(way.mark)
  return marks.toReversed()
}

/** Most notes hold no secret, so the first word of one must be told apart clearly. */
const DOUBT = 1.75
/** But where something is secret, losing a word is better than printing one too many. */
const CARE = 1.5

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
  const { chances } = read(netInUse(), featuresOf(asHeard(words)))
  const areCosts = tellCosts(words)
  const chanceOf = (place: number, mark: Mark) =>
    areCosts[place] ? Number(mark === 'secret') : chances[place]![MARKS.indexOf(mark)]!
  const marksWith = (costOfSecret: number) =>
    likeliest(
      words,
      (place, mark) => (mark === 'secret' ? costOfSecret : 0) - Math.log(chanceOf(place, mark) + 1e-6),
    )
  const marks = marksWith(DOUBT)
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
    const isFull = !portion || portion.length >= (/[.!?\n]/.test(word.gap) ? HALF : LONGEST)
    if (isFull) portions.push([word])
    else portion.push(word)
  }
  if (portions.length < 2) return portions
  return portions.slice(1).map((portion, place) => [...portions[place]!, ...portion])
}

/** Tells for each word of a note what it is for. */
export function readMarks(notes: string): MarkedWord[] {
  const words = wordsIn(notes)
  const marks = new Map<NoteWord, Mark>()
  for (const reading of readingsOf(words))
    for (const [place, mark] of marksOf(reading).entries())
      if (marks.get(reading[place]!) !== 'secret') marks.set(reading[place]!, mark)
  return words.map((word) => ({ ...word, mark: marks.get(word)! }))
}

/** Whoever writes from long notes has them read first, and others are answered between their portions. */
export async function readAhead(...texts: string[]): Promise<void> {
  for (const reading of texts.flatMap((text) => readingsOf(wordsIn(text)))) {
    marksOf(reading)
    await nextTurn()
  }
}
