import { timeLimit } from '#core/browser/time-limit.ts'
import { defineTexts } from '#core/config/locale.ts'

export const NO_CONNECTION = defineTexts({
  tr: 'Bağlantı kurulamadı. İnternetini kontrol edip yeniden dene.',
  en: "Couldn't connect. Check your internet and try again.",
})

/** A small file that every release has. */
export const ASKED_FILE = '/robots.txt'

const ASK_LIMIT_MS = 8000
export const ASK_AGAIN_MS = 3000

/**
 * A phone may count as online while nothing comes through. Leaving the page would then end on the browser's own error
 * page, so it is left only after an answer.
 */
export async function serverAnswers(): Promise<boolean> {
  try {
    const signal = timeLimit(ASK_LIMIT_MS)
    const { status } = await fetch(ASKED_FILE, { method: 'HEAD', cache: 'no-store', signal })
    return status < 500
  } catch {
    return false
  }
}

/** Asks until there is an answer, at once when the device finds a network. `onSilence` hears of each failure. */
export async function untilServerAnswers(signal: AbortSignal, onSilence: () => void): Promise<void> {
  while (!(await serverAnswers()) && !signal.aborted) {
    onSilence()
    await new Promise((resolve) => {
      setTimeout(resolve, ASK_AGAIN_MS)
      window.addEventListener('online', resolve, { once: true, signal })
    })
  }
}
