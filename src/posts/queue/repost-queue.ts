export interface QueueForm {
  /** Empty until it is saved. */
  id: string
  name: string
  /** In the order of their turns. */
  postIds: string[]
  everyDays: number
  /** In Turkey. */
  hour: number
  active: boolean
}

export interface RepostQueue extends QueueForm {
  nextAt: string
}

export interface RepostPlannerData {
  queues: RepostQueue[]
  posts: { id: string; name: string }[]
}

export const NEW_QUEUE: QueueForm = { id: '', name: '', postIds: [], everyDays: 7, hour: 10, active: true }

export const MAX_QUEUE_NAME_LENGTH = 80

export const QUEUE_RANGES = {
  everyDays: { min: 1, max: 60 },
  hour: { min: 0, max: 23 },
}

export type QueueNumber = keyof typeof QUEUE_RANGES

export const OUT_OF_RANGE = {
  everyDays: {
    tr: 'Gün sayısı 1 ile 60 arasında bir tam sayı olmalı.',
    en: 'The days must be a whole number from 1 to 60.',
  },
  hour: {
    tr: 'Saat 0 ile 23 arasında bir tam sayı olmalı.',
    en: 'The hour must be a whole number from 0 to 23.',
  },
}

export function isInRange(field: QueueNumber, value: number): boolean {
  const { min, max } = QUEUE_RANGES[field]
  return Number.isInteger(value) && value >= min && value <= max
}

/** A queue while it is edited, with its numbers as they are typed. */
export type QueueDraft = Omit<QueueForm, QueueNumber> & Record<QueueNumber, string>

export const draftOf = (queue: QueueForm): QueueDraft => ({
  ...queue,
  everyDays: String(queue.everyDays),
  hour: String(queue.hour),
})

/** Undefined while it cannot be saved. An emptied field counts as 0. */
export function queueFormOf(draft: QueueDraft): QueueForm | undefined {
  const form = { ...draft, everyDays: Number(draft.everyDays), hour: Number(draft.hour) }
  const isWhole =
    form.postIds.length > 0 && isInRange('everyDays', form.everyDays) && isInRange('hour', form.hour)
  return isWhole ? form : undefined
}
