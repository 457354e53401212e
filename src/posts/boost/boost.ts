import type { Locale } from '#core/config/locale.ts'
import type { PostMetrics } from '#posts/profile-insights.ts'

export const BOOST_BUDGET_TL = 150

export interface PostRealMetrics {
  /** Null is what the platform does not give. */
  metrics: Record<keyof PostMetrics | 'views', number | null>
  /** The account's average, as a fraction. */
  baselineEngagementRate: number | null
  /** In Turkish: why the platform gives no figures. */
  notice?: string
}

export type BoostQuestion = Partial<Record<keyof PostMetrics | 'baseline', number>>

/** The rates are fractions, and 0 where they are not known. */
export interface BoostAnalysis {
  eligible: boolean
  postEngagementRate: number
  baselineEngagementRate: number
  ratioVsBaseline: number
  suggestedBudget: number
  recommendationCopy: string
  statusNotice: string
}

export interface BoostCampaignResult {
  campaignId: string
  handoffUrl: string
  message: string
}

/** What is not known is left out. */
export function boostQuestionOf({ metrics, baselineEngagementRate }: PostRealMetrics): BoostQuestion {
  const { views: _views, ...counts } = metrics
  const figures = Object.entries({ ...counts, baseline: baselineEngagementRate })
  return Object.fromEntries(figures.filter(([, value]) => typeof value === 'number'))
}

/** Of a fraction: "%3.4", or in English "3.4%". The dialog writes a point in both languages. */
export function rateText(rate: number, locale: Locale): string {
  const number = (rate * 100).toFixed(1)
  return locale === 'en' ? `${number}%` : `%${number}`
}
