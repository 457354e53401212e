import type { Locale } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { textsToSend, type CustomTexts } from '#platforms/caption/combined-caption.ts'
import { validatePlatformPost, type PlatformValidation, type XCounter } from './validate.ts'

export interface PostWish {
  targets: readonly PlatformId[]
  customTexts: CustomTexts
  readyCaption: string
  productName: string
  mediaKind: MediaKind
  /** The post goes out without any caption. */
  noText?: boolean
  locale: Locale
}

export interface TargetCheck extends PlatformValidation {
  platform: PlatformId
}

/**
 * Holds each target against its rules with exactly the text that it would get, tags included. Where the
 * writer is to write, only the chosen tags are known, and only they are measured.
 */
export function checkTargets(wish: PostWish, countX: XCounter): TargetCheck[] {
  const { targets, customTexts, mediaKind, locale } = wish
  const texts = textsToSend(targets, customTexts, wish.readyCaption)
  return targets.map((platform) => {
    const own = customTexts[platform]
    const caption = wish.noText ? '' : (texts?.[platform] ?? own?.hashtags.trim())
    const title = own?.title.trim() || wish.productName.trim()
    return {
      platform,
      ...validatePlatformPost({ platformId: platform, caption, title, mediaKind, locale }, countX),
    }
  })
}
