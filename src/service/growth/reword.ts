import { z } from 'zod'
import { plainLetters } from '#locale/letters.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { ask } from '#service/writer/ask.ts'
import { textsFrom } from '#service/writer/truth/written.ts'

/** With the word before it, or two products could swap their prices. */
const PLACED_FIGURE = /(?:(?<!\p{L})\p{L}+[\s:]+)?\d+(?:[.,]\d+)*/gu

const placedFiguresIn = (text: string) => [...(plainLetters(text).match(PLACED_FIGURE) ?? [])].sort().join()

/** A provider's better words for each text, where they keep all its figures and add nothing; else the text itself. */
export async function reword(shop: WorkspaceId, what: string, texts: string[]): Promise<string[]> {
  if (texts.length === 0) return texts
  const prompt = [
    `These are a small Turkish shop's ${what}. Put each into more natural Turkish of about the same length and tone.`,
    'Keep every name, and every figure with the word before it. Add no fact, figure or promise.',
    JSON.stringify(texts),
    'Answer with JSON only, in the same order: {"texts": ["…"]}.',
  ].join('\n')
  const shape = z.object({ texts: z.array(z.string()).length(texts.length) })
  const better = (await ask(prompt, shape, { shop }))?.value.texts ?? []
  return texts.map((own, place) => {
    const written = textsFrom(own).text.safeParse(better[place]).data
    return written && placedFiguresIn(written) === placedFiguresIn(own) ? written : own
  })
}
