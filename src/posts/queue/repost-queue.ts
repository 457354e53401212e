import type { PlatformId } from '#core/config/platforms.ts'
import { type HeldBy, livePlatforms, type Post } from '#posts/post.ts'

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
  /** Empty while all its accounts are missing. */
  nextAt: string
}

/** Why a plan goes on to the next post. */
export type PassedOver = HeldBy | 'offSeason' | 'feast'

/** A published post that can be repeated. */
export interface OfferedPost {
  id: string
  name: string
  /** Its beginning. */
  text: string
  /** What its text calls a day near it, such as "yarın", which each repeat says again. */
  nearDay: string
  publishedAt: string
  /** Where customers will not see its repeats, as nobody is asked by then. */
  hidesOn: PlatformId[]
  passedOver: PassedOver | undefined
}

export interface RepostPlannerData {
  queues: RepostQueue[]
  posts: OfferedPost[]
}

export const NEW_QUEUE: QueueForm = { id: '', name: '', postIds: [], everyDays: 7, hour: 10, active: true }

export const queueTitle = ({ name }: Pick<QueueForm, 'name'>) => name || 'Adsız kuyruk'

/** The running ones that repeat a post on this platform. */
export const queuesFor = (queues: RepostQueue[], posts: Post[], platform: PlatformId) =>
  queues.filter(
    ({ active, postIds }) =>
      active && posts.some((post) => postIds.includes(post.id) && livePlatforms(post).includes(platform)),
  )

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

/** A post that was ticked or unticked. */
export type Tick = [id: string, isTicked: boolean]

/** A queue as its form shows it: the numbers as they are typed, and of the posts only what was changed. */
export type QueueFields = Omit<QueueForm, 'id' | 'postIds' | 'active' | QueueNumber> &
  Record<QueueNumber, string | number> & { ticks: Tick[] }

export const fieldsOf = ({ name, everyDays, hour }: QueueForm): QueueFields => ({
  name,
  everyDays: String(everyDays),
  hour: String(hour),
  ticks: [],
})

/** One that is ticked comes last. */
export function postIdsWith(postIds: string[], ticks: Tick[] = []): string[] {
  return ticks.reduce((ids, [id, isTicked]) => {
    const others = ids.filter((other) => other !== id)
    return isTicked ? [...others, id] : others
  }, postIds)
}

/** What was changed of a stored queue, or filled in for a new one. */
export type QueueChange = Partial<QueueFields> &
  Partial<Pick<QueueForm, 'postIds' | 'active'>> & { id: string }

/** An emptied number counts as 0. */
export function withChange(queue: QueueForm, { ticks, ...changed }: QueueChange): QueueForm {
  const { id, name, postIds, everyDays, hour, active } = { ...queue, ...changed }
  const numbers = { everyDays: Number(everyDays), hour: Number(hour) }
  return { id, name, postIds: postIdsWith(postIds, ticks), ...numbers, active }
}

export const canSave = ({ postIds, everyDays, hour }: QueueForm) =>
  postIds.length > 0 && isInRange('everyDays', everyDays) && isInRange('hour', hour)

/** Written out, so that the type check asks here for a new field. */
const planOf = ({ postIds, everyDays, hour }: QueueForm): Omit<QueueForm, 'id' | 'name' | 'active'> => ({
  postIds,
  everyDays,
  hour,
})

/** Whether both would repeat the same posts at the same times. */
export const isSamePlan = (one: QueueForm, other: QueueForm) =>
  JSON.stringify(planOf(one)) === JSON.stringify(planOf(other))
