import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { formatDay } from '#locale/dates.ts'
import type { BioClickStats } from '#site/bio/bio-taps.ts'

export interface MonthlyReport {
  /** `YYYY-MM`. */
  month: string
  published: number
  previousPublished: number
  /** What the calendar holds now, whichever the month. */
  scheduled: number
  bioClicks?: BioClickStats
  byPlatform: { platform: PlatformId; count: number }[]
  /** On Instagram; 0 when there is no figure. */
  totalReach: number
  /** The weekday with the most posts; 0 is Monday. */
  bestDay: number | null
  topPosts: { id: string; title: string; reach: number }[]
}

/** The card and the mail say the same. */
export const REPORT_TEXTS = defineTexts({
  tr: {
    heading: 'Aylık rapor',
    empty: 'Bu ay ve bir önceki ayda paylaşım yok.',
    published: (_count: number): string => 'gönderi yayınlandı',
    others: (report: MonthlyReport) => `önceki ay: ${report.previousPublished} · planlı: ${report.scheduled}`,
    taps: 'Bio sayfası tıklaması',
    sources: 'Ziyaretçiler şuradan geldi',
    reach: 'Instagram erişimi',
    bestDay: 'En çok paylaşılan gün',
    untitled: 'Gönderi',
    reached: (reach: string) => `${reach} erişim`,
  },
  en: {
    heading: 'Monthly report',
    empty: 'No posts in this month or the one before.',
    published: (count) => `${count === 1 ? 'post' : 'posts'} published`,
    others: (report) => `month before: ${report.previousPublished} · scheduled: ${report.scheduled}`,
    taps: 'Bio page taps',
    sources: 'Visitors came from',
    reach: 'Instagram reach',
    bestDay: 'Most active day',
    untitled: 'Post',
    reached: (reach) => `${reach} reach`,
  },
})

export function isEmptyReport({
  published,
  previousPublished,
  scheduled,
  bioClicks,
}: MonthlyReport): boolean {
  return published + previousPublished + scheduled + (bioClicks?.total ?? 0) === 0
}

/** "Mart 2025" for `2025-03`. A key without a month means January. */
export function monthLabel(key: string, locale: Locale = 'tr'): string {
  const [year = 0, month] = key.split('-').map(Number)
  return formatDay(Date.UTC(year, (month || 1) - 1, 15), locale, 'month')
}
