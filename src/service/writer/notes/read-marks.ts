import netFile from './net.bin?url&inline'
import { MARKS, read, type Mark } from './net.ts'
import { featuresOf, wordsIn, type NoteWord } from './note-words.ts'
import { unpackNet } from './pack.ts'

const net = unpackNet(Buffer.from(netFile.slice(netFile.indexOf(',') + 1), 'base64'))

export interface MarkedWord extends NoteWord {
  mark: Mark
}

/** How unlikely it is that what a word is for differs from the one before: less so after a comma or a full stop. */
const turnCost = ({ gap }: NoteWord) => (/[,.;:!?()]/.test(gap) ? 1 : 3)

/** Tells for each word of a note what it is for, by the cheapest way through the chances of all. */
export function readMarks(notes: string): MarkedWord[] {
  const words = wordsIn(notes)
  const { chances } = read(net, featuresOf(words))
  let ways = MARKS.map(() => ({ cost: 0, marks: [] as Mark[] }))
  for (const [place, word] of words.entries()) {
    const turn = place > 0 ? turnCost(word) : 0
    const before = ways
    ways = MARKS.map((mark, at) => {
      const costs = before.map(({ cost }, from) => cost + (from === at ? 0 : turn))
      const from = costs.indexOf(Math.min(...costs))
      return {
        cost: costs[from]! - Math.log(chances[place]![at]! + 1e-6),
        marks: [...before[from]!.marks, mark],
      }
    })
  }
  const { marks } = ways.reduce((best, way) => (way.cost < best.cost ? way : best))
  return words.map((word, place) => ({ ...word, mark: marks[place]! }))
}
