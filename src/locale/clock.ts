import { useSyncExternalStore } from 'react'
import { MINUTE_MS, turkeyDay } from './dates.ts'

const CHECK_EVERY_MS = 30_000

function subscribe(check: () => void): () => void {
  const timer = setInterval(check, CHECK_EVERY_MS)
  document.addEventListener('visibilitychange', check)
  return () => {
    clearInterval(timer)
    document.removeEventListener('visibilitychange', check)
  }
}

const today = () => turkeyDay(Date.now())

/** The day in Turkey, also on a screen that was left open over midnight. */
export const useToday = () => useSyncExternalStore(subscribe, today, today)

const minute = () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS

/** When the current minute began, also on a screen that was left open. */
export const useMinute = () => useSyncExternalStore(subscribe, minute, minute)
