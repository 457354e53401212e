// Teaches the net that tells what the words of a shopkeeper's note are for, from the marked notes in `examples/`:
// `{…}` is for the writer alone, `[…]` a wish about the manner of the text, and the rest for customers. Run it after
// you have added examples: `node scripts/notes/teach.ts`. It takes a quarter of an hour.
import { readFileSync, readdirSync, writeFileSync } from 'node:fs'
import { packNet } from '#service/writer/notes/net-file.ts'
import { emptyNet, read, SIZE, STATE, tablesOf, type Net, type Step } from '#service/writer/notes/net.ts'
import { featuresOf, wordsIn } from '#service/writer/notes/note-words.ts'

const EXAMPLES = new URL('examples/', import.meta.url)
const RESULT = new URL('../../src/service/writer/notes/net.bin', import.meta.url)
const ROUNDS = 8
const NOTES_AT_ONCE = 16
const SPEED = 0.004
/** How many pieces of a word are left out each time, so that none is relied on alone. */
const LEFT_OUT = 0.5
/** Printing a secret is worse than losing a word. */
const WEIGHTS = [1, 1.5, 1] // In the order of `MARKS`.

/** How often an example that begins with its secret ends with it instead, as most people type it. */
const TURNED = 0.4

interface Example {
  words: number[][]
  /** The place of each word's mark in `MARKS`. */
  marks: number[]
  /** The same with its secret last, where it comes first. */
  turned?: Example
}

/** What a part begins with, in the order of `MARKS`; one for customers has no brackets. */
const BRACKETS = ' {['

function readExample(line: string): Example {
  const marks: number[] = []
  let text = ''
  for (const part of line.split(/(\{[^}]*\}|\[[^\]]*\])/)) {
    const mark = Math.max(0, BRACKETS.indexOf(part.charAt(0)))
    const inner = mark ? part.slice(1, -1) : part
    marks.push(...wordsIn(inner).map(() => mark))
    text += inner
  }
  const [, secret, rest] = /^(\{[^}]*\}) ([^{}]*?)[ .,]*$/.exec(line) ?? []
  return {
    words: featuresOf(wordsIn(text)),
    marks,
    turned: secret === undefined ? undefined : readExample(`${rest} ${secret}`),
  }
}

let seed = 5
function random(): number {
  seed = (Math.imul(seed, 1_664_525) + 1_013_904_223) >>> 0
  return seed / 2 ** 32
}
const shuffle = <Item>(items: Item[]) =>
  items
    .map((item) => ({ item, at: random() }))
    .sort((a, b) => a.at - b.at)
    .map(({ item }) => item)

function newNet(): Net {
  const net = emptyNet()
  const fill = (table: Float32Array, width: number) =>
    table.forEach((_, at) => (table[at] = (random() * 2 - 1) * Math.sqrt(3 / width)))
  fill(net.pieces, 300)
  for (const unit of [net.forwards, net.backwards]) {
    fill(unit.input, SIZE)
    fill(unit.state, STATE)
  }
  fill(net.marks, 4 * STATE)
  return net
}

/** Adds what each number of the table has to do with the fault, and says what the vector has. */
function blame(
  faults: Float32Array,
  table: Float32Array,
  vector: Float32Array,
  gradient: Float32Array,
  back: Float32Array,
): void {
  const { length } = vector
  for (let row = 0; row < faults.length; row++) {
    const fault = faults[row]!
    const first = row * length
    for (let at = 0; at < length; at++) {
      gradient[first + at]! += fault * vector[at]!
      back[at]! += fault * table[first + at]!
    }
  }
}

const NOTHING = new Float32Array(STATE)

/** Goes back over the steps of one direction, and adds to the faults of its vectors. */
function blameSteps(
  unit: Net['forwards'],
  gradient: Net['forwards'],
  vectors: Float32Array[],
  steps: Step[],
  ofStates: Float32Array[],
  ofVectors: Float32Array[],
): void {
  let later = NOTHING.slice()
  for (let place = steps.length - 1; place >= 0; place--) {
    const { update, reset, candidate, fromState } = steps[place]!
    const before = steps[place - 1]?.state ?? NOTHING
    const ofInput = new Float32Array(3 * STATE)
    const ofState = new Float32Array(3 * STATE)
    const earlier = new Float32Array(STATE)
    for (let at = 0; at < STATE; at++) {
      const fault = later[at]! + ofStates[place]![at]!
      const [u, r, c] = [update[at]!, reset[at]!, candidate[at]!]
      const ofCandidate = fault * (1 - u) * (1 - c * c)
      earlier[at] = fault * u
      ofInput[at] = ofState[at] = fault * (before[at]! - c) * u * (1 - u)
      ofInput[STATE + at] = ofState[STATE + at] = ofCandidate * fromState[2 * STATE + at]! * r * (1 - r)
      ofInput[2 * STATE + at] = ofCandidate
      ofState[2 * STATE + at] = ofCandidate * r
    }
    ofInput.forEach((fault, at) => (gradient.bias[at]! += fault))
    blame(ofInput, unit.input, vectors[place]!, gradient.input, ofVectors[place]!)
    blame(ofState, unit.state, before, gradient.state, earlier)
    later = earlier
  }
}

/** Reads one note, compares, and adds to the gradient. Says how wrong the net was. */
function learnFrom({ words, marks }: Example, net: Net, gradient: Net): number {
  const known = words.map((pieces) => pieces.filter(() => random() > LEFT_OUT))
  const { vectors, forwards, backwards, peaks, seen, chances } = read(net, known)
  const ofStates = seen.map(() => new Float32Array(2 * STATE))
  for (const [place, mark] of marks.entries()) {
    const faults = chances[place]!.map((chance, at) => (chance - Number(at === mark)) * WEIGHTS[mark]!)
    faults.forEach((fault, at) => (gradient.marksBias[at]! += fault))
    const ofSeen = new Float32Array(4 * STATE)
    blame(faults, net.marks, seen[place]!, gradient.marks, ofSeen)
    for (let at = 0; at < 2 * STATE; at++) {
      ofStates[place]![at]! += ofSeen[at]!
      ofStates[peaks[at]!]![at]! += ofSeen[2 * STATE + at]!
    }
  }
  const ofVectors = vectors.map(() => new Float32Array(SIZE))
  const half = (first: number) => ofStates.map((fault) => fault.subarray(first, first + STATE))
  blameSteps(net.forwards, gradient.forwards, vectors, forwards, half(0), ofVectors)
  blameSteps(
    net.backwards,
    gradient.backwards,
    vectors.toReversed(),
    backwards,
    half(STATE).toReversed(),
    ofVectors.toReversed(),
  )
  for (const [place, pieces] of known.entries())
    for (const piece of pieces)
      for (let at = 0; at < SIZE; at++)
        gradient.pieces[piece * SIZE + at]! += ofVectors[place]![at]! / Math.sqrt(pieces.length)
  return marks.reduce((sum, mark, place) => sum - Math.log(chances[place]![mark]! + 1e-9), 0) / marks.length
}

/** Moves each number against its gradient: further where that is steady, less where it jumps. */
function makeTeacher(net: Net) {
  const gradient = emptyNet()
  const tables = tablesOf(net).map((numbers, at) => ({
    numbers,
    gradients: tablesOf(gradient)[at]!,
    means: new Float32Array(numbers.length),
    squares: new Float32Array(numbers.length),
  }))
  let steps = 0
  function move(speed: number): void {
    steps++
    for (const { numbers, gradients, means, squares } of tables)
      for (let at = 0; at < numbers.length; at++) {
        const slope = gradients[at]! / NOTES_AT_ONCE
        if (slope === 0) continue
        gradients[at] = 0
        means[at] = 0.9 * means[at]! + 0.1 * slope
        squares[at] = 0.999 * squares[at]! + 0.001 * slope * slope
        const mean = means[at]! / (1 - 0.9 ** steps)
        numbers[at]! -= (speed * mean) / (Math.sqrt(squares[at]! / (1 - 0.999 ** steps)) + 1e-8)
      }
  }
  return { gradient, move }
}

/** The net as it was on average, which is steadier than as it ends. */
function makeAverage(net: Net) {
  const average = emptyNet()
  const pairs = tablesOf(average).map((sum, at) => [sum, tablesOf(net)[at]!] as const)
  let count = 0
  function add(): void {
    count++
    for (const [sum, numbers] of pairs)
      for (let at = 0; at < sum.length; at++) sum[at]! += (numbers[at]! - sum[at]!) / count
  }
  return { average, add }
}

function teach(examples: Example[], afterRound: (round: number, fault: number) => void): Net {
  const net = newNet()
  const { gradient, move } = makeTeacher(net)
  const { average, add } = makeAverage(net)
  for (let round = 0; round < ROUNDS; round++) {
    let fault = 0
    for (const [place, example] of shuffle(examples).entries()) {
      const given = example.turned && random() < TURNED ? example.turned : example
      fault += learnFrom(given, net, gradient)
      const done = (round + place / examples.length) / ROUNDS
      if (place % NOTES_AT_ONCE === NOTES_AT_ONCE - 1) move(SPEED * (1 - done / 2))
      if (round >= ROUNDS / 2 && place % 1000 === 0) add()
    }
    afterRound(round + 1, fault / examples.length)
  }
  return average
}

const linesOf = (file: string) => readFileSync(new URL(file, EXAMPLES), 'utf8').split('\n').filter(Boolean)

if (import.meta.main) {
  // What tests and screens promise counts more than one note among thousands.
  const promised = Array.from({ length: 20 }, () => linesOf('promised.txt')).flat()
  const lines = [...readdirSync(EXAMPLES).flatMap(linesOf), ...promised]
  const examples = lines.map(readExample).filter(({ words }) => words.length > 0)
  const net = teach(examples, (round, fault) =>
    console.log(`Round ${round} of ${ROUNDS}: ${fault.toFixed(3)}`),
  )
  writeFileSync(RESULT, packNet(net))
}
