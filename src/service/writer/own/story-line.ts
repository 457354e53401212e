import type { Material } from './material.ts'
import { ANYTHING } from './shop-kinds.ts'

const MAX_WORDS = 8
const MAX_LETTERS = 60

/** One line for the picture of a Story. The name alone always remains. */
export function ownStoryLine({ name, statement, notes, words, assignment }: Material): string {
  if (statement) return name
  const facts = [notes.price, notes.discount].filter(Boolean)
  // A Story line loses a quotation mark at its start.
  const leads = [...words.leads, ...ANYTHING[assignment.locale].leads].filter((lead) => !lead.startsWith('“'))
  const candidates = [
    ...(facts.length > 0 ? [[name, ...facts].join(' · ')] : []),
    ...leads.map((lead) => `${lead}: ${name}`),
  ]
  const fitting = candidates.filter(
    (line) => line.length <= MAX_LETTERS && line.split(' ').length <= MAX_WORDS,
  )
  return fitting[assignment.take % fitting.length] ?? name
}
