import { MINUTE_MS } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { cards } from '#service/products/cards.ts'
import { comments } from '#service/sandbox/comments.ts'
import { directMessages } from '#service/sandbox/direct-messages.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { brandFor } from '#service/voice/brands.ts'
import { replacePlain } from '#service/words/number-words.ts'

/** A shop has years of messages, and asks for texts by the dozen. */
const KEPT_MS = 10 * MINUTE_MS
const MOST_SHOPS = 100
const kept = new Map<WorkspaceId, { at: number; names: Set<string> }>()

/** Of those who have written to the shop, in `plainLetters`. */
function customersOf(workspaceId: WorkspaceId): Set<string> {
  const known = kept.get(workspaceId)
  if (known && Math.abs(Date.now() - known.at) < KEPT_MS) return known.names
  const authors = [directMessages, comments].flatMap((held) => Object.keys(held.tally(workspaceId, 'author')))
  const names = new Set(authors.map((author) => plainLetters(author).trim()))
  if (kept.size >= MOST_SHOPS) kept.clear()
  kept.set(workspaceId, { at: Date.now(), names })
  return names
}

const MOST_WORDS = 4

/** Every two to four words that stand side by side. A prompt holds texts as JSON, in which a new line is `\n`. */
function phrasesIn(prompt: string): string[] {
  const words =
    plainLetters(prompt)
      .replaceAll('\\n', '  ')
      .match(/\p{L}+/gu) ?? []
  return words.flatMap((_, place) =>
    Array.from({ length: MOST_WORDS - 1 }, (_each, more) => words.slice(place, place + more + 2).join(' ')),
  )
}

/**
 * A prompt without the full names of customers, whatever brought them there: a card, a note, a pasted message. The shop's
 * own name and its products' stay, also where somebody has written as "Butik Pasta".
 */
export function withoutCustomers(workspaceId: WorkspaceId, prompt: string): string {
  const customers = customersOf(workspaceId)
  const written = phrasesIn(prompt).filter((phrase) => customers.has(phrase))
  if (written.length === 0) return prompt
  const own = [brandFor(workspaceId), ...cards.list(workspaceId)].map(({ name }) => plainLetters(name).trim())
  const named = written.filter((phrase) => !own.includes(phrase))
  if (named.length === 0) return prompt
  const longestFirst = [...new Set(named)].toSorted((one, other) => other.length - one.length).join('|')
  const name = String.raw`(?<!\p{L}(?<!\\n))(?:${longestFirst})(?:'\p{L}+)?(?!\p{L}) ?`
  return replacePlain(prompt, new RegExp(name, 'gu'), () => '')
}
