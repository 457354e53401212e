import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export const BATCH_PRODUCTS_MAX = 10
export const BATCH_NOTES_MAX = 280

export interface BatchPlanProduct {
  id: string
  title: string
  notes: string
}

export interface BatchPlanDay extends TaggedCaption {
  dayName: string
  theme: string
  bestHour: string
  productTitle: string
}

export interface BatchPlan {
  schedule: BatchPlanDay[]
}
