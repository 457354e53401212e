import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDecimal } from '#locale/numbers.ts'
import { engagementOf, type RecentPost } from '#posts/profile-insights.ts'

/** From so many times the average on, a post is doing well. */
const STRONG = 1.5
const USUAL = 0.8
const FEWEST_TO_COMPARE = 3

const TEXTS = defineTexts({
  tr: {
    times: (ratio: string) => `Ortalamanın ${ratio} katı`,
    usual: 'Ortalama',
    below: 'Ortalamanın altında',
  },
  en: { times: (ratio) => `${ratio}× your average`, usual: 'Average', below: 'Below average' },
})

/** One decimal, unless that would be a zero. */
export const decimalsOf = (value: number) => (Math.round(value * 10) % 10 === 0 ? 0 : 1)

export const formatRatio = (ratio: number, locale: Locale) => formatDecimal(ratio, locale, decimalsOf(ratio))

/** Of the posts whose figures have come. */
export function averageEngagement(posts: RecentPost[]): number {
  const counts = posts.flatMap((post) => engagementOf(post) ?? [])
  return counts.length > 0 ? counts.reduce((sum, count) => sum + count, 0) / counts.length : 0
}

export function versusAverage(
  value: number | null,
  average: number,
  en = false,
): { text: string; tone: 'ok' | '' } | null {
  if (!(average > 0) || value === null || !Number.isFinite(value)) return null
  const locale = en ? 'en' : 'tr'
  const ratio = value / average
  if (ratio >= STRONG) return { text: TEXTS[locale].times(formatRatio(ratio, locale)), tone: 'ok' }
  return { text: TEXTS[locale][ratio >= USUAL ? 'usual' : 'below'], tone: '' }
}

/** The best of the recent posts, if it stands well above the others and was made here: only then can it be an ad. */
export function postWorthAnAd(posts: RecentPost[], igToPost: Record<string, string>) {
  const counted = posts.flatMap((post) => {
    const engagement = engagementOf(post)
    return engagement === null ? [] : { post, engagement }
  })
  if (counted.length < FEWEST_TO_COMPARE) return undefined
  const { post, engagement } = counted.reduce((best, each) =>
    each.engagement > best.engagement ? each : best,
  )
  const lift = engagement / averageEngagement(posts)
  const postId = post.id.startsWith('ig_') ? igToPost[post.mediaId] : post.id
  return lift >= STRONG && postId ? { post, postId, lift } : undefined
}
