import { readShopSettings } from '#service/business/shop-profile.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { ShopVoice } from '#service/writer/assignment.ts'
import { styleNamedIn } from '#service/writer/own/style-words.ts'
import { activeBrand } from './brands.ts'
import { readCaptionVoice } from './samples.ts'

/** In characters: what a sample of one or two sentences has at most, and one of several paragraphs at least. */
const SHORT_UP_TO = 120
const LONG_FROM = 350

function styleOfSamples(samples: string[]): Pick<ShopVoice, 'length' | 'usesEmoji'> {
  if (samples.length === 0) return {}
  const average = samples.join('').length / samples.length
  return {
    length: average <= SHORT_UP_TO ? 'kisa' : average >= LONG_FROM ? 'uzun' : 'orta',
    usesEmoji: samples.some((sample) => /\p{Extended_Pictographic}/u.test(sample)),
  }
}

/** The brand's tone goes before the samples, and these before what was chosen at onboarding. */
export function voiceOf(workspaceId: WorkspaceId): ShopVoice {
  const description = activeBrand(workspaceId).tone
  const samples = readCaptionVoice(workspaceId).samples.map(({ body }) => body)
  const [named, sampled] = [styleNamedIn(description), styleOfSamples(samples)]
  const { tone: firstTone } = readShopSettings(workspaceId)
  // The formal tone has no emoji, and would so overrule samples that have them.
  const usualTone = firstTone === 'profesyonel' && sampled.usesEmoji ? null : firstTone

  return {
    description,
    samples,
    tone: named.tone ?? usualTone ?? undefined,
    length: named.length ?? sampled.length,
    usesEmoji: named.usesEmoji ?? sampled.usesEmoji,
  }
}
