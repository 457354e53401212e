/*
 * Suggests the title and closing lines for a product's video. The writer is asked first, and its
 * words are used only if they fit the caption band; otherwise one line of the product's name goes
 * with fixed words.
 */
import { z } from 'zod'
import { joinVideoText, type VideoText } from '#composer/video/ai-video.ts'
import { defineTexts } from '#core/config/locale.ts'
import { wrapWords } from '#media/wrap-words.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { ask } from '#service/writer/ask.ts'
import { videoTextPrompt } from '#service/writer/prompts.ts'
import { textsFrom } from '#service/writer/truth/written.ts'

/** What one of the caption band's two lines holds in its largest letters, also in a wide typeface. */
const LINE_LETTERS = 22

const OWN_LINES = defineTexts({ tr: 'Göz at,\nbize yaz', en: 'Take a look,\nask us' })

/**
 * Splitting at any white space drops the line breaks a text came with, so only the wrapping
 * decides where lines end.
 */
const linesOf = (text: string) => wrapWords(text.split(/\s+/), LINE_LETTERS, (line) => line.length)

function fitsBand(words: VideoText): boolean {
  const lines = linesOf(joinVideoText(words))
  return lines.length <= 2 && lines.every((line) => line.length <= LINE_LETTERS)
}

export async function suggestText({ workspaceId, locale }: Actor, productName: string): Promise<VideoText> {
  const prompt = videoTextPrompt(productName, LINE_LETTERS, locale)
  const { text } = textsFrom(productName)
  const words = (await ask(prompt, z.object({ title: text, lines: text }), { shop: workspaceId }))?.value
  if (words && fitsBand(words)) return words
  // No answer and one too long both end here. The slice limits a first line that wrapping left
  // over 22 letters.
  return { title: linesOf(productName)[0]!.slice(0, LINE_LETTERS), lines: OWN_LINES[locale] }
}
