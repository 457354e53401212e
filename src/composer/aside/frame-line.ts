import type { WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf } from '#composer/draft/frame.ts'
import type { Locale } from '#core/config/locale.ts'
import { platformName } from '#platforms/names.ts'

/** "Dikey gönderi (4:5)"; in English the ratio alone. */
export function frameName(draft: WordlessDraft, locale: Locale): string {
  const { frameFormat, primarySpec } = frameOf(draft)
  if (frameFormat) return locale === 'en' ? frameFormat.ratio : `${frameFormat.tr} (${frameFormat.ratio})`
  if (draft.mediaKind === 'video') return '9:16'
  return locale === 'en' ? primarySpec.hint.replace(/ .*/, '') : primarySpec.hint
}

/** An Instagram format frames the photo, whichever platform was chosen first. */
function framingPlatform(draft: WordlessDraft): string {
  const [first = draft.includeFacebook ? 'facebook' : 'instagram'] = draft.platforms
  return platformName(frameOf(draft).frameFormat ? 'instagram' : first)
}

export function frameLine(draft: WordlessDraft, locale: Locale): string {
  return `${framingPlatform(draft)} ${locale === 'en' ? 'preview' : 'önizleme'} · ${frameName(draft, locale)}`
}
