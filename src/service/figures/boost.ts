/*
 * Judges whether a published post does well enough to advertise, and keeps one ad draft for each
 * post that was boosted. startBoost checks the feature switch and starts the job with only the
 * post's id. The job reads the stored figures, has analyzeBoost judge them and refuses a post that
 * does not qualify. Otherwise it takes the post's draft, or makes one, and answers with a link to
 * it. analyzeBoost itself reads and writes no store.
 */
import { randomUUID } from 'node:crypto'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import {
  BOOST_BUDGET_TL,
  type BoostAnalysis,
  type BoostCampaignResult,
  type BoostQuestion,
  boostQuestionOf,
} from '#posts/boost/boost.ts'
import { engagementOf } from '#posts/profile-insights.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { adDraftPath } from '#service/family/ad-draft.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import { collection } from '#service/store/store.ts'
import { postMetricsOf } from './post-metrics.ts'

/** From 1.2 times the account's average on, less what a division may lose. */
const LEAST_RATIO = 1.2 - 1e-9

const TEXTS = defineTexts({
  tr: {
    strong: 'Bu gönderi ortalamanın çok üstünde',
    usual: 'Bu gönderi için reklam önermiyoruz',
    noData: 'Veri henüz yok',
    paused: 'PAUSED (Asla otomatik harcama yapmaz; Sonvel panelinde onaylamadan harcama başlamaz).',
    ready: `${BOOST_BUDGET_TL} TL bütçeli reklam taslağın Sonvel'de duraklatılmış olarak bekliyor.`,
  },
  en: {
    strong: 'This post is well above your average',
    usual: 'We do not suggest an ad for this post',
    noData: 'No data yet',
    paused: 'PAUSED (never spends automatically; nothing is spent until you approve it in the Sonvel panel).',
    ready: `Your ad draft with a budget of ₺${BOOST_BUDGET_TL} is waiting in Sonvel, paused.`,
  },
})

const NOT_ELIGIBLE = {
  tr: 'Bu gönderi artık ortalamanın yeterince üstünde değil. Pencereyi kapatıp yeniden aç.',
  en: 'This post is no longer far enough above your average. Close this window and open it again.',
}

interface BoostDraft {
  campaignId: string
  postId: string
  budget: number
}

/** One for each post, under the post's id. */
export const boostDrafts = collection<BoostDraft>('boost-draft')

export function analyzeBoost({ baseline = 0, ...metrics }: BoostQuestion, locale: Locale): BoostAnalysis {
  const texts = TEXTS[locale]
  const engagement = engagementOf({ metrics })
  // A missing or zero reach counts as no data, which also keeps the division below from dividing
  // by zero.
  const isCounted = Boolean(metrics.reach) && engagement !== null
  const rate = isCounted ? engagement / metrics.reach! : 0
  // Without a baseline the ratio is 0, so the post cannot qualify. For example, 54 engagements on
  // a reach of 1000 give 0.054, and against a baseline of 0.045 that is 1.2, just enough.
  const ratio = baseline > 0 ? rate / baseline : 0
  const eligible = ratio >= LEAST_RATIO
  const verdict = eligible ? texts.strong : texts.usual
  return {
    eligible,
    postEngagementRate: rate,
    baselineEngagementRate: baseline,
    ratioVsBaseline: ratio,
    suggestedBudget: BOOST_BUDGET_TL,
    recommendationCopy: isCounted && baseline ? verdict : texts.noData,
    statusNotice: texts.paused,
  }
}

/** It judges by the stored figures, not by those that the page once saw. */
export const boostJob = defineJob<{ postId: string }>(
  'boost-campaign',
  ({ owner, input: { postId }, locale }): BoostCampaignResult => {
    // This comes before the drafts are read, so a post that has fallen back is refused even if it
    // already has a draft.
    if (!analyzeBoost(boostQuestionOf(postMetricsOf(owner, postId)), locale).eligible)
      throw new Refusal(NOT_ELIGIBLE)
    // A repeated run finds the first draft and keeps its campaignId and budget, so one post never
    // collects several drafts.
    const { campaignId, budget } =
      boostDrafts.get(owner, postId) ??
      boostDrafts.put(owner, postId, {
        campaignId: randomUUID(),
        postId,
        budget: BOOST_BUDGET_TL,
      })
    const handoffUrl = adDraftPath({ boostPostId: postId }, locale, budget)
    return { campaignId, handoffUrl, message: TEXTS[locale].ready }
  },
)

export function startBoost({ workspaceId, locale }: Actor, postId: string): { jobId: string } {
  requireSwitchedOn('feature_smart_boost')
  return { jobId: boostJob.start(workspaceId, { postId }, { locale }) }
}
