/*
 * Changes one platform's own caption, title and hashtags inside the shared draft, reading the
 * draft at the moment of the call.
 */
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformCustomText } from '#platforms/caption/combined-caption.ts'

export const NOTHING_TYPED: PlatformCustomText = { caption: '', title: '', hashtags: '' }

export function changeEntry(platform: PlatformId, changes: Partial<PlatformCustomText>): void {
  const { customTexts } = currentDraft()
  // A platform without an entry starts from empty fields, so changing one field still gives a
  // complete entry.
  const entry = { ...(customTexts[platform] ?? NOTHING_TYPED), ...changes }
  changeDraft({ customTexts: { ...customTexts, [platform]: entry } })
}

/** The shortened text holds its tags. */
export const takeShortened = (platform: PlatformId, caption: string) =>
  changeEntry(platform, { caption, hashtags: '' })
