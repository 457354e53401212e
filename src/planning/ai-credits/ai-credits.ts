import { defineTexts, type Locale } from '#core/config/locale.ts'

/** What the account may still have made. Null is unlimited; a missing figure is not shown. */
export interface AiCredits {
  imageLeft?: number | null
  videoLeft?: number | null
  videoVisible: boolean
  /** Extra videos on the account. */
  videoCredits: number
}

const TEXTS = defineTexts({
  tr: {
    left: 'Kalan',
    images: (count: number | null) => `${count ?? 'sınırsız'} görsel`,
    videos: (count: number | null) => `${count ?? 'sınırsız'} video`,
  },
  en: {
    left: 'Left',
    images: (count) => `${count ?? 'unlimited'} ${count === 1 ? 'image' : 'images'}`,
    videos: (count) => `${count ?? 'unlimited'} ${count === null || count === 1 ? 'video' : 'videos'}`,
  },
})

export function creditsLeftText(
  imageLeft?: number | null,
  videoLeft?: number | null,
  lang: Locale = 'tr',
): string {
  const texts = TEXTS[lang]
  const parts = [
    imageLeft !== undefined && texts.images(imageLeft),
    videoLeft !== undefined && texts.videos(videoLeft),
  ].filter(Boolean)
  return parts.length > 0 ? `${texts.left}: ${parts.join(' · ')}` : ''
}
