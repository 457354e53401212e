import { emptyNet, read, SIZE, STATE, tablesOf, type Net, type Step } from '#service/writer/notes/net.ts'
import type { Example } from './examples.ts'
import { oneOf, random, shuffle } from './random.ts'

const ROUNDS = 2
const NOTES_AT_ONCE = 16
const SPEED = 0.001
/** How many pieces of a word are left out each time, so that none is relied on alone. */
const LEFT_OUT = 0.5
/** Printing a secret is worse than losing a word. */
const WEIGHTS = [1, 2, 1] // In the order of `MARKS`.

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

/** Moves the net, and gives it as it was on average. */
export function learn(net: Net, examples: Example[][], tell: (line: string) => void): Net {
  const { gradient, move } = makeTeacher(net)
  const { average, add } = makeAverage(net)
  for (let round = 0; round < ROUNDS; round++) {
    let fault = 0
    for (const [place, orders] of shuffle(examples).entries()) {
      fault += learnFrom(oneOf(orders), net, gradient)
      const done = (round + place / examples.length) / ROUNDS
      if (place % NOTES_AT_ONCE === NOTES_AT_ONCE - 1) move(SPEED * (1 - done / 2))
      if (round >= ROUNDS / 2 && place % 200 === 0) add()
    }
    tell(`Round ${round + 1} of ${ROUNDS}: ${(fault / examples.length).toFixed(3)}`)
  }
  return average
}
