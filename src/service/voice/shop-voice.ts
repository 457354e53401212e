import { quotesReview } from '#composer/review-card/review-card.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { ShopVoice, Style } from '#service/writer/assignment.ts'
import { readNotes } from '#service/writer/own/read-notes.ts'
import { styleNamedIn } from '#service/writer/own/style-words.ts'
import { styleOf } from '#service/writer/writing-templates.ts'
import { brandFor } from './brands.ts'
import { readCaptionVoice } from './samples.ts'

/** In characters: what a sample of one or two sentences has at most, and one of several paragraphs at least. */
const SHORT_UP_TO = 120
const LONG_FROM = 350

function styleOfSamples(samples: string[]): Style {
  if (samples.length === 0) return {}
  const average = samples.join('').length / samples.length
  return {
    length: average <= SHORT_UP_TO ? 'kisa' : average >= LONG_FROM ? 'uzun' : 'orta',
    usesEmoji: samples.some((sample) => /\p{Extended_Pictographic}/u.test(sample)),
  }
}

interface Asked {
  /** Chosen for this one text. */
  style?: Style
  /** Its writing template. */
  schemaId?: string | null
  /** They may say how to write. */
  notes?: string
  /** Of a post that was made for one. */
  brandId?: string | null
}

/** Each part from the first that names it. */
function firstOf(styles: Style[]): Style {
  const { tone } = styles.find((style) => style.tone) ?? {}
  const { length } = styles.find((style) => style.length) ?? {}
  const { usesEmoji } = styles.find((style) => style.usesEmoji !== undefined) ?? {}
  return { tone, length, usesEmoji }
}

/**
 * Decides what goes before what: the style chosen for a text, its template, its notes, the brand's tone, the samples,
 * and last what was chosen at onboarding.
 */
export function voiceOf(
  workspaceId: WorkspaceId,
  { style = {}, schemaId, notes = '', brandId }: Asked = {},
): ShopVoice {
  const asked = firstOf([style, styleOf(schemaId), readNotes(notes)])
  const brandTone = brandFor(workspaceId, brandId).tone
  // A customer's words are no sample of the shop's.
  const samples = readCaptionVoice(workspaceId)
    .samples.map(({ body }) => body)
    .filter((body) => !quotesReview(body))
  const sampled = styleOfSamples(samples)
  const { tone: firstTone } = readShopSettings(workspaceId)
  // The formal tone has no emoji, and would so overrule samples that have them.
  const isOverruled = firstTone === 'profesyonel' && sampled.usesEmoji
  const usual: Style = { tone: (!isOverruled && firstTone) || undefined }

  const ownWords = brandTone && `the brand's own, ${JSON.stringify(brandTone)}`
  const asSampled = samples.length > 0 && 'as in the samples'
  return {
    ...firstOf([asked, styleNamedIn(brandTone), sampled, usual]),
    toneInWords: (!asked.tone && (ownWords || asSampled)) || undefined,
    samples,
  }
}
