// A small net that reads the words of a note forwards and backwards, and tells what each is for. It was taught by
// `scripts/notes/teach.ts`, and what it learned stands in `net.bin`.
import { BUCKETS } from './note-words.ts'

export const SIZE = 32
export const STATE = 64
/** A word is for customers, for the writer alone, or a wish about the manner of the text. */
export const MARKS = ['open', 'secret', 'manner'] as const
export type Mark = (typeof MARKS)[number]

export function emptyNet(makeTable: (length: number) => Float32Array = (length) => new Float32Array(length)) {
  const unit = () => ({
    input: makeTable(3 * STATE * SIZE),
    state: makeTable(3 * STATE * STATE),
    bias: makeTable(3 * STATE),
  })
  return {
    pieces: makeTable(BUCKETS * SIZE),
    forwards: unit(),
    backwards: unit(),
    marks: makeTable(MARKS.length * 4 * STATE),
    marksBias: makeTable(MARKS.length),
  }
}
export type Net = ReturnType<typeof emptyNet>
type Unit = Net['forwards']

/** All its tables, in their order in the file. */
export const tablesOf = (net: Net): Float32Array[] =>
  Object.values(net).flatMap((part) => (part instanceof Float32Array ? part : Object.values(part)))

/** What a word leaves behind for the next, and how it came about. */
export interface Step {
  state: Float32Array
  update: Float32Array
  reset: Float32Array
  candidate: Float32Array
  fromState: Float32Array
}

const sigmoid = (value: number) => 1 / (1 + Math.exp(-value))

/** Four columns at a time, for they don't wait for each other. */
function addProduct(sum: Float32Array, table: Float32Array, vector: Float32Array): void {
  const { length } = vector
  for (let row = 0, at = 0; row < sum.length; row++) {
    let [a, b, c, d] = [0, 0, 0, 0]
    for (let column = 0; column < length; column += 4, at += 4) {
      a += table[at]! * vector[column]!
      b += table[at + 1]! * vector[column + 1]!
      c += table[at + 2]! * vector[column + 2]!
      d += table[at + 3]! * vector[column + 3]!
    }
    sum[row]! += a + b + c + d
  }
}

/** One step of a gated recurrent unit. */
function stepOn(before: Float32Array, vector: Float32Array, { input, state, bias }: Unit): Step {
  const fromInput = bias.slice()
  const fromState = new Float32Array(3 * STATE)
  addProduct(fromInput, input, vector)
  addProduct(fromState, state, before)
  const gate = (first: number) =>
    before.map((_, at) => sigmoid(fromInput[first + at]! + fromState[first + at]!))
  const [update, reset] = [gate(0), gate(STATE)]
  const candidate = before.map((_, at) =>
    Math.tanh(fromInput[2 * STATE + at]! + reset[at]! * fromState[2 * STATE + at]!),
  )
  const next = before.map((old, at) => (1 - update[at]!) * candidate[at]! + update[at]! * old)
  return { state: next, update, reset, candidate, fromState }
}

function readAlong(vectors: Float32Array[], unit: Unit): Step[] {
  const steps: Step[] = []
  for (const vector of vectors)
    steps.push(stepOn(steps.at(-1)?.state ?? new Float32Array(STATE), vector, unit))
  return steps
}

function vectorOf(known: Float32Array, pieces: number[]): Float32Array {
  const vector = new Float32Array(SIZE)
  const share = 1 / Math.sqrt(Math.max(1, pieces.length))
  for (const piece of pieces)
    for (let at = 0; at < SIZE; at++) vector[at]! += known[piece * SIZE + at]! * share
  return vector
}

function chancesOf(scores: Float32Array): Float32Array {
  const powers = scores.map((score) => Math.exp(score - Math.max(...scores)))
  const sum = powers.reduce((all, power) => all + power, 0)
  return powers.map((power) => power / sum)
}

/** Reads a note, given as the pieces of its words. Whoever teaches the net needs all that it worked out. */
export function read(net: Net, words: number[][]) {
  const vectors = words.map((pieces) => vectorOf(net.pieces, pieces))
  const forwards = readAlong(vectors, net.forwards)
  // Its steps stand in the order in which it read: the last word first.
  const backwards = readAlong(vectors.toReversed(), net.backwards)
  const states = words.map((_, place) => {
    const state = new Float32Array(2 * STATE)
    state.set(forwards[place]!.state)
    state.set(backwards[words.length - 1 - place]!.state, STATE)
    return state
  })
  /** For each number of the states, the word where it is highest: what the whole note speaks of. */
  const peaks = Array.from({ length: 2 * STATE }, (_, at) =>
    states.reduce((peak, state, place) => (state[at]! > states[peak]![at]! ? place : peak), 0),
  )
  const ofNote = peaks.map((place, at) => states[place]![at]!)
  /** What each mark is chosen by: the state at the word, then what the whole note speaks of. */
  const seen = states.map((state) => Float32Array.of(...state, ...ofNote))
  const chances = seen.map((numbers) => {
    const scores = net.marksBias.slice()
    addProduct(scores, net.marks, numbers)
    return chancesOf(scores)
  })
  return { vectors, forwards, backwards, peaks, seen, chances }
}
