/*
 * Turns one spoken text into the draft of a post. What `readSpoken` finds gives the price and a
 * fallback for the rest. A provider is then asked for name, details, caption and hashtags, and its
 * answer is laid over the own draft. The refusal of unwanted posts comes before that, so a refused
 * text never reaches `askProviders`.
 */
import { z } from 'zod'
import type { VoicePostDraft } from '#composer/voice/voice-post.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { cards } from '#service/products/cards.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { lines } from '#service/writer/own/lines.ts'
import { partsOf } from '#service/writer/truth/written.ts'
import { withAmountsInDigits } from './number-words.ts'
import { readSpoken } from './read-spoken.ts'
import { requirePostWanted } from './refused-post.ts'
import { askProviders, defineWritingJob, materialFor, ownCaption, tagsFor, type Writing } from './writing.ts'

const NO_PRODUCT = {
  tr: 'Ürünün adını anlayamadım. Önce adını söyle: “Seramik kupa, 250 TL, el yapımı.”',
  en: 'The product’s name was not understood. Say it first: “Ceramic mug, 250 TL, handmade.”',
}

/** Whoever writes the rest, the price is the one that was said. */
export async function writeVoicePost(writing: Writing, spokenText: string): Promise<VoicePostDraft> {
  await readAhead(spokenText)
  requirePostWanted(spokenText)
  const { name, price, details, isTold } = readSpoken(
    spokenText,
    writing.locale,
    cards.list(writing.workspaceId),
  )
  const post = await askProviders(writing, {
    task: 'A shopkeeper described a product aloud. Name it, list its details without the price, and write an Instagram caption.',
    facts: { said: withAmountsInDigits(spokenText) },
    example: { productName: 'two to five words', details: '…', caption: '…', hashtags: ['#tag'] },
    shape: ({ name, text, caption, tags }) =>
      partsOf({ productName: name, details: text.or(z.literal('')), caption, hashtags: tags }).refine(
        (written) => written.caption,
        'Its caption cannot be used.',
      ),
  })
  const productName = post?.productName ?? name
  // Told details hold the price within their sentence, so adding it here would say it twice.
  const material = materialFor(writing, { product: productName, notes: lines(details, !isTold && price) })
  // Stands after the provider's answer, which may bring the name that `readSpoken` missed. A told
  // sentence passes without one.
  if (!productName && !isTold) throw new Refusal(NO_PRODUCT)
  const own = { productName, price, details, isTold, ...ownCaption(material) }
  if (!post) return own
  const hasOwnDetails = post.details === undefined
  // `isTold` speaks of the own details only. An empty string from the provider counts as details
  // too, and ends it.
  return { ...own, ...post, isTold: isTold && hasOwnDetails, hashtags: tagsFor(material, post.hashtags) }
}

export const voicePostJob = defineWritingJob('voice-post', 'feature_voice_to_post', writeVoicePost)
