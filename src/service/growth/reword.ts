import { z } from 'zod'
import { anyOf, plainLetters } from '#locale/letters.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { ask } from '#service/writer/ask.ts'

const PROMISE = anyOf(
  String.raw`(?:ücretsiz|bedava|iade|değişim|garanti|indirim|aynı gün|taksit|kapıda)\p{L}*`,
)
/** Figures, user names and addresses. */
const FIXED = /\d+(?:[.,]\d+)*|@[\w.]*\w|https?:\/\/\S+/g

/** With the word before it, or two products could swap their prices. */
const PLACED_FIGURE = /(?:\p{L}+[\s:]+)?\d+(?:[.,]\d+)*/gu

const figuresIn = (text: string) => [...(plainLetters(text).match(PLACED_FIGURE) ?? [])].sort().join()
const promisesIn = (text: string) => plainLetters(text).match(new RegExp(PROMISE, 'gu')) ?? []

/** Whether a provider's text has no figure, user name, address or promise that `told` lacks. */
export function addsNothing(written: string, told: string): boolean {
  const known = new Set([...(told.match(FIXED) ?? []), ...promisesIn(told)])
  return [...(written.match(FIXED) ?? []), ...promisesIn(written)].every((piece) => known.has(piece))
}

/** A provider's better words for each text, where they keep all its figures and add nothing; else the text itself. */
export async function reword(shop: WorkspaceId, what: string, texts: string[]): Promise<string[]> {
  if (texts.length === 0) return texts
  const prompt = [
    `These are a small Turkish shop's ${what}. Put each into more natural Turkish of about the same length and tone.`,
    'Keep every name, and every figure with the word before it. Add no fact, figure or promise.',
    JSON.stringify(texts),
    'Answer with JSON only, in the same order: {"texts": ["…"]}.',
  ].join('\n')
  const shape = z.object({ texts: z.array(z.string().trim().min(1).max(1500)).length(texts.length) })
  const better = (await ask(prompt, shape, { shop }))?.value.texts ?? []
  return texts.map((own, place) => {
    const written = better[place]
    return written && addsNothing(written, own) && figuresIn(written) === figuresIn(own) ? written : own
  })
}
