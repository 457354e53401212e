import type { Locale } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { textsToSend, type CustomTexts } from '#platforms/caption/combined-caption.ts'
import { withOwnText } from '#platforms/caption/sections.ts'
import { fitsPlatform, SHORTENED_FOR, shortenPost } from './shorten.ts'
import { validatePlatformPost, type PlatformValidation, type XCounter } from './validate.ts'

export interface PostWish {
  targets: readonly PlatformId[]
  customTexts: CustomTexts
  readyCaption: string
  productName: string
  mediaKind: MediaKind
  /** The post goes out without any caption. */
  noText?: boolean
  /** What Instagram gets is a Story, which has no caption. */
  isStory: boolean
  locale: Locale
}

export interface TargetCheck extends PlatformValidation {
  platform: PlatformId
  /** What was checked. */
  text: string
}

/**
 * Holds each target against its rules with exactly the text that it would get, tags included. Where the
 * writer is to write, only the chosen tags are known, and only they are measured.
 */
export function checkTargets(wish: PostWish, countX: XCounter): TargetCheck[] {
  const { targets, customTexts, mediaKind, locale } = wish
  const texts = textsToSend(targets, customTexts, wish.readyCaption)
  const speaking = withOwnText(targets)

  /** Where nobody can write a shorter text for the platform, it gets a shortened one. */
  function shortened(text: string, platform: PlatformId): string {
    if (speaking.includes(platform) || !SHORTENED_FOR.includes(platform)) return text
    return shortenPost(text, (part) => fitsPlatform(part, platform, countX))
  }

  return targets.map((platform) => {
    const own = customTexts[platform]
    const text = texts?.[platform] ?? own?.hashtags.trim() ?? ''
    const isWordless = wish.noText || (wish.isStory && platform === 'instagram')
    const caption = isWordless ? '' : shortened(text, platform)
    const title = own?.title.trim() || wish.productName.trim()
    return {
      platform,
      text: caption,
      ...validatePlatformPost({ platformId: platform, caption, title, mediaKind, locale }, countX),
    }
  })
}
