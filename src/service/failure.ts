import type { Locale } from '#core/config/locale.ts'
import { NO_ROOM, Refusal } from '#core/operations/refusal.ts'
import { tellWork } from './current-work.ts'
import { recordServerError } from './errors/error-log.ts'
import { isDiskFull } from './store/disk-full.ts'

const GENERAL_FAILURE = {
  tr: 'Bir sorun oluştu. Lütfen yeniden dene.',
  en: 'Something went wrong. Please try again.',
}

/** For a fault of the service itself: the staff find it in their console. It never throws. */
export function logFailure(error: unknown): void {
  const now = new Date()
  const place = tellWork()
  console.error(`${now.toISOString()} ${place}\n`, error)
  try {
    if (!(error instanceof Refusal)) recordServerError(error, now, place)
  } catch {
    // The store may be what failed, and the line above is then the only trace.
  }
}

/** For a job that goes through all shops or people: the fault of one is logged, and costs the others nothing. */
export function forEachAlone<One>(all: Iterable<One>, work: (one: One) => void): void {
  for (const one of all) {
    try {
      work(one)
    } catch (error) {
      // None of them would get further, and the job comes again once there is room.
      if (isDiskFull(error)) throw error
      logFailure(error)
    }
  }
}

/** What a person may be told of an error. Anything but a refusal is logged and stays in the log. */
export function asRefusal(error: unknown): Refusal {
  if (error instanceof Refusal) return error
  logFailure(error)
  return isDiskFull(error) ? new Refusal(NO_ROOM, 507) : new Refusal(GENERAL_FAILURE, 500)
}

/** For the operations that answer a refusal as their `error`, where others throw it. */
export async function orErrorText<Answer>(
  locale: Locale,
  work: () => Answer | Promise<Answer>,
): Promise<Answer | { error: string }> {
  try {
    return await work()
  } catch (error) {
    return { error: asRefusal(error).sentence[locale] }
  }
}
