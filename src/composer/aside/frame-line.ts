/*
 * Names the platform and the frame that the preview shows. An Instagram format decides both when
 * there is one; otherwise the first platform does.
 */
import type { WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf, instagramFormatOf } from '#composer/draft/frame.ts'
import type { Locale } from '#core/config/locale.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { platformName } from '#platforms/names.ts'

/** "Dikey gönderi (4:5)"; in English a photo's ratio alone. */
export function frameName(draft: WordlessDraft, locale: Locale): string {
  const format = instagramFormatOf(draft)
  const isVideo = draft.mediaKind === 'video'
  if (format) {
    // Separates the ratio from the names, which are then looked up by locale. An English video
    // keeps its name, as in "Story (9:16)".
    const { ratio, ...names } = INSTAGRAM_FORMATS[format]
    return locale === 'en' && !isVideo ? ratio : `${names[locale]} (${ratio})`
  }
  if (isVideo) return '9:16'
  const { primarySpec } = frameOf(draft)
  // Cuts the hint at its first space: "16:9 wide" would become "16:9".
  return locale === 'en' ? primarySpec.hint.replace(/ .*/, '') : primarySpec.hint
}

/** An Instagram format frames the post, whichever platform was chosen first. */
function framingPlatform(draft: WordlessDraft): string {
  // The default applies when `platforms` is empty.
  const [first = draft.includeFacebook ? 'facebook' : 'instagram'] = draft.platforms
  return platformName(instagramFormatOf(draft) ? 'instagram' : first)
}

export function frameLine(draft: WordlessDraft, locale: Locale): string {
  return `${framingPlatform(draft)} ${locale === 'en' ? 'preview' : 'önizleme'} · ${frameName(draft, locale)}`
}
