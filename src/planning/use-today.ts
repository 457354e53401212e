import { useSyncExternalStore } from 'react'
import { turkeyDay } from '#locale/dates.ts'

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
