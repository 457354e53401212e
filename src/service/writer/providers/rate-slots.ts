const acceptedCalls = new Map<string, number[]>()

/** Whether one more call fits into the window; if so, it is counted. */
export function takeAiSlot(key: string, max: number, windowMs: number, now = Date.now()): boolean {
  const recent = (acceptedCalls.get(key) ?? []).filter((time) => now - time < windowMs)
  const isFree = recent.length < max
  acceptedCalls.set(key, isFree ? [...recent, now] : recent)
  return isFree
}
