// The marked notes in `examples/`: `{…}` is for the writer alone, `[…]` a wish about the manner of the text, and the rest
// for customers. In `{elif için diktik|ismini yazma} saten elbise, 38 beden` a bar parts what is hidden from the request:
// people write the two, and the pieces of the rest, in any order. What the shop paid is for nobody, though nobody says so.
// `\n` begins a new line; the first may be the product's name.
// We made all of them up: no customer wrote any.
import { readFileSync, readdirSync } from 'node:fs'
import { featuresOf, noteWords } from '#service/writer/notes/note-words.ts'
import { oneOf, shuffle } from './random.ts'

const FOLDER = new URL('examples/', import.meta.url)

/** How often a file's notes count, where that is more than once: most of all what tests and screens promise. */
const TIMES: Record<string, number> = {
  'bare-requests.txt': 5,
  'beside-numbers.txt': 2,
  'close-to-secrets.txt': 3,
  'costs-and-prices.txt': 2,
  'costs.txt': 3,
  'just-that.txt': 3,
  'last-prices.txt': 3,
  'look-alikes.txt': 3,
  'named-apart.txt': 3,
  'named-behind.txt': 5,
  'names-of-things.txt': 3,
  'names-printed.txt': 2,
  'only-for-customers.txt': 2,
  'orders.txt': 3,
  'own-secrets.txt': 3,
  'plain.txt': 3,
  'price-among-numbers.txt': 3,
  'private-matters.txt': 3,
  'promised.txt': 20,
  'shop-plans.txt': 2,
  'two-prices.txt': 3,
  'wishes-with-reasons.txt': 2,
  'wishes.txt': 2,
}

/** In how many orders the net gets to see an example whose pieces may stand anywhere. */
const ORDERS = 8

export interface Example {
  words: number[][]
  /** The place of each word's mark in `MARKS`. */
  marks: number[]
}

/** What a part begins with, in the order of `MARKS`; one for customers has no brackets. */
const BRACKETS = ' {['
const PARTS = /(\{[^}]*\}|\[[^\]]*\])/

function readExample(line: string): Example {
  const marks: number[] = []
  let text = ''
  for (const part of line.split(PARTS)) {
    const mark = Math.max(0, BRACKETS.indexOf(part.charAt(0)))
    text += mark ? part.slice(1, -1) : part
    // Letter by letter, for a bracket may stand within a word.
    while (marks.length < text.length) marks.push(mark)
  }
  const words = noteWords(text)
  return { words: featuresOf(words), marks: words.map(({ start }) => marks[start]!) }
}

/** The same note as other people would have put it, each as likely as the next. */
function ordersOf(line: string): string[] {
  if (line.includes('|')) {
    const pieces = line
      .replaceAll('|', '}, {')
      .split(PARTS)
      .flatMap((part) => (/^[{[]/.test(part) ? part : part.split(/, /)))
      .map((piece) => piece.replace(/^[\s,]+|[\s,]+$/g, ''))
      .filter((piece) => /[\p{L}\d]/u.test(piece))
    return Array.from({ length: ORDERS }, () => {
      const gap = oneOf([' ', ' ', ', '])
      const [first, ...others] = shuffle(pieces)
      // The product's name is read as a line of its own.
      return `${first}${oneOf([gap, gap, gap, '\n'])}${others.join(gap)}`
    })
  }
  const [, secret, rest] = /^(\{[^}]*\}) ([^{}]*?)[ .,]*$/.exec(line) ?? []
  return secret === undefined ? [line] : [line, `${rest} ${secret}`]
}

/** One of so many equal shares of all examples, each in the orders in which people may have written it. */
export function readExamples(share: number, shares: number): Example[][] {
  return readdirSync(FOLDER).flatMap((file) => {
    const notes = readFileSync(new URL(file, FOLDER), 'utf8')
      .split('\n')
      .filter((line, place) => place % shares === share && /[\p{L}\d]/u.test(line))
      .map((line) => ordersOf(line.replaceAll('\\n', '\n')).map(readExample))
    return Array.from({ length: TIMES[file] ?? 1 }, () => notes).flat()
  })
}
