import { MINUTE_MS } from '#locale/dates.ts'

const acceptedCalls = new Map<string, number[]>()
const restsUntil = new Map<string, number>()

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

/** For a minute nobody waits for it again. */
export const letRest = (key: string) => void restsUntil.set(key, Date.now() + MINUTE_MS)

export const isResting = (key: string) => Date.now() < (restsUntil.get(key) ?? 0)
