import type { Refused } from '#core/operations/answers.ts'

export const WEEK_PLAN_SIZE = 5

export const WEEK_PLAN_SOURCE_LABELS = { product: 'Ardena ürünü', special: 'Özel gün', idea: 'Fikir' }

/** A draft that is not stored until it is chosen. */
export interface WeekPlanProposal {
  title: string
  source: keyof typeof WEEK_PLAN_SOURCE_LABELS
  /** When it might go out, as an ISO instant. */
  at: string
  caption: string
}

export type WeekPlanAnswer = { ok: true; proposals: WeekPlanProposal[] } | Refused
