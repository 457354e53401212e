import type { Bilingual, Locale } from '#core/config/locale.ts'
import { formatCount } from '#locale/numbers.ts'

type Count = number | null

export interface FacebookPagePost {
  id: string
  createdTime: string
  permalink: string
  message: string
  likes: Count
  comments: Count
  shares: Count
}

export interface FacebookInsights {
  /** `ok`; `reconnect` or `permission` where connecting helps; anything else has no figures either. */
  status: string
  note: string
  page: { name: string; followers: Count }
  /** Of the last 28 days. */
  totals: Record<'reach' | 'views' | 'engagements' | 'newFollowers', Count>
  posts: FacebookPagePost[]
}

export interface FacebookPostComment {
  id: string
  from: string
  createdTime: string
  message: string
}

export interface FacebookComments {
  ok: boolean
  comments: FacebookPostComment[]
  /** Says why they could not be read. */
  note: string
}

export const NO_DATA: Bilingual = { tr: 'Henüz veri yok', en: 'No data yet' }

/** Facebook's 0 cannot be told from a figure that has not come. */
export function formatInsightCount(count: Count | undefined, locale: Locale): string {
  return count && count > 0 ? formatCount(count, locale) : NO_DATA[locale]
}
