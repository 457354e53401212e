import { MINUTE_MS } from '#locale/dates.ts'

const acceptedCalls = new Map<string, number[]>()
const restsUntil = new Map<string, number>()
const answeredAt = new Map<string, number>()

const recentCalls = (key: string, windowMs: number, now = Date.now()) =>
  (acceptedCalls.get(key) ?? []).filter((time) => now - time < windowMs)

export const hasAiSlot = (key: string, max: number, windowMs: number) =>
  recentCalls(key, windowMs).length < max

/** Whether one more call fits into the window; if so, it is counted. */
export function takeAiSlot(key: string, max: number, windowMs: number, now = Date.now()): boolean {
  const recent = recentCalls(key, windowMs, now)
  const isFree = recent.length < max
  acceptedCalls.set(key, isFree ? [...recent, now] : recent)
  return isFree
}

export function noteAnswer(key: string): void {
  answeredAt.set(key, Date.now())
  restsUntil.delete(key)
}

/** For a minute nobody waits for it again, unless it has answered somebody else since it was asked. */
export function letRest(key: string, askedAt: number): void {
  if ((answeredAt.get(key) ?? 0) <= askedAt) restsUntil.set(key, Date.now() + MINUTE_MS)
}

export const isResting = (key: string) => Date.now() < (restsUntil.get(key) ?? 0)
