import { withoutInvisible } from './invisible.ts'

const SIGNS = /[\\^$.*+?()[\]{}|]/g
/** What counts as one letter, as people type it. */
const LETTERS = ['aâ', 'iıIİî', 'cç', 'gğ', 'oö', 'sş', 'uüû', "'’"]
const ALIKE = new RegExp(`[${LETTERS.join('')}]`, 'gi')
const anyAlike = (letter: string) => `[${LETTERS.find((alike) => new RegExp(letter, 'i').test(alike))}]`

/**
 * Tells whether a text holds each word that was typed, wherever it stands, in any case and also without Turkish letters:
 * "borek" finds "Börek". The four letters i count as one, for by Turkish rules "Insights" would hide from "ins", by
 * English ones "ISPANAK" from "ıspanak". Patterns, because turning thousands of captions into lower case takes longer
 * than a key press may.
 */
export function searchFor(typed: string): (text: string) => boolean {
  const words = withoutInvisible(typed).trim().split(/\s+/)
  const patterns = words.map((word, place) => {
    const pattern = word.replace(SIGNS, '\\$&').replace(ALIKE, anyAlike)
    // The "su" of "su böreği" is not in "sunuyoruz". The last word may not be whole yet.
    const isWhole = word.length < 3 && place < words.length - 1
    return new RegExp(isWhole ? `(?<![\\p{L}\\d])${pattern}(?![\\p{L}\\d])` : pattern, 'iu')
  })
  return (text) => {
    const visible = withoutInvisible(text)
    return patterns.every((pattern) => pattern.test(visible))
  }
}
