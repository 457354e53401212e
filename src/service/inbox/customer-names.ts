import { plainLetters } from '#locale/letters.ts'
import { comments } from '#service/sandbox/comments.ts'
import { directMessages } from '#service/sandbox/direct-messages.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { brandFor } from '#service/voice/brands.ts'
import { replacePlain } from '#service/words/number-words.ts'

const MOST_WORDS = 4
/** A prompt holds texts as JSON, in which a new line is `\n`. */
const BREAK = /\\n/g

/**
 * A prompt without the full names of those who have written to the shop, whatever brought them there: a card, a note, a
 * pasted message. The shop's own name stays, also where somebody has written under it.
 */
export function withoutCustomers(workspaceId: WorkspaceId, prompt: string): string {
  const authors = [directMessages, comments].flatMap((held) => Object.keys(held.tally(workspaceId, 'author')))
  const own = plainLetters(brandFor(workspaceId).name)
  const names = new Set(authors.map((name) => plainLetters(name).trim()).filter((name) => name !== own))
  const words =
    plainLetters(prompt)
      .replace(BREAK, '  ')
      .match(/\p{L}+/gu) ?? []
  const found = words.flatMap((_, place) =>
    Array.from({ length: MOST_WORDS - 1 }, (_each, more) =>
      words.slice(place, place + more + 2).join(' '),
    ).filter((name) => names.has(name)),
  )
  if (found.length === 0) return prompt
  const pattern = [...new Set(found)].toSorted((one, other) => other.length - one.length).join('|')
  return replacePlain(
    prompt,
    new RegExp(String.raw`(?<!\p{L}(?<!\\n))(?:${pattern})(?:'\p{L}+)?(?!\p{L}) ?`, 'gu'),
    () => '',
  )
}
