/*
 * Tells people about videos that a platform shows to nobody but their owner. It has texts for
 * before the upload, which name the platforms, and for afterwards, which explain how to open the
 * video to everybody. Which copies are out and hidden is read from the post's `publishRefs`.
 */
import { type Bilingual, defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { isHiddenOn, livePlatforms, type Post } from '#posts/post.ts'
import { isVideoPlatform, type VideoPlatform } from './video-platform.ts'

const TEXTS = defineTexts({
  tr: (names: string) => `Video yalnız sana görünür yüklenir: ${names}. Sonra orada herkese açabilirsin.`,
  en: (names) =>
    `The video is uploaded for your eyes only: ${names}. You can make it public there afterwards.`,
})

/** Where a video that was uploaded hidden is opened to everybody. */
export const UPLOADED_HIDDEN: Record<VideoPlatform, Bilingual> = {
  youtube: {
    tr: 'Video gizli yüklendi. Herkese açmak için YouTube Studio’da görünürlüğünü “Herkese açık” yap.',
    en: 'Video uploaded as private. To open it to everybody, set its visibility to “Public” in YouTube Studio.',
  },
  tiktok: {
    tr: 'Video yalnız sana görünür yüklendi. Herkese açmak için TikTok’ta gizlilik ayarını “Herkes” yap.',
    en: 'Video uploaded for you alone. To open it to everybody, choose “Everyone” in its privacy settings on TikTok.',
  },
}

/** By what the platforms call it. */
export const isHidden = (privacy?: string) => privacy === 'private' || privacy === 'SELF_ONLY'

/**
 * Needs a copy that has a URL or remote id as well as the hidden mark; a mark alone does not
 * count.
 */
export const hiddenOn = (post: Pick<Post, 'publishRefs'>): VideoPlatform[] =>
  livePlatforms(post)
    .filter(isVideoPlatform)
    .filter((platform) => isHiddenOn(post, platform))

/** Said before videos go out unasked, of the platforms that will hide them; else empty. */
export const noteOfHiding = (platforms: readonly PlatformId[], locale: Locale): string =>
  platforms.length > 0 ? TEXTS[locale](platforms.map(platformDisplayName).join(', ')) : ''

/**
 * The note for a post about to go to `platforms`; empty unless it is a video. Platforms that have
 * it already are left out, since nothing is uploaded there again: for YouTube, TikTok and
 * Instagram with YouTube live, only TikTok is named.
 */
export function hiddenNote(
  post: Pick<Post, 'mediaKind' | 'publishRefs'>,
  platforms: readonly PlatformId[],
  locale: Locale,
): string {
  const live = livePlatforms(post)
  const hiding = platforms.filter((platform) => isVideoPlatform(platform) && !live.includes(platform))
  return post.mediaKind === 'video' ? noteOfHiding(hiding, locale) : ''
}
