/*
 * Reads the staff's special days from the admin console and requests the text for a chosen day,
 * neither of which reports a failure to its caller.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { getSpecialDayText } from './operations.ts'
import { ADMIN_SPECIAL_DAYS_PATH, type AdminSpecialDay, parseAdminSpecialDays } from './special-day.ts'

export const ADMIN_SPECIAL_DAYS_URL = `${ADMIN_CONSOLE_ORIGIN}${ADMIN_SPECIAL_DAYS_PATH}`

/**
 * In milliseconds.
 */
const PATIENCE_MS = 5000

/** Whatever goes wrong, the built-in days are enough. */
async function readStaffDays(): Promise<AdminSpecialDay[]> {
  try {
    const signal = AbortSignal.timeout(PATIENCE_MS)
    // The request carries no cookies. The time limit also covers reading the body, not just the
    // wait for the headers.
    const response = await fetch(ADMIN_SPECIAL_DAYS_URL, { credentials: 'omit', signal })
    // Parsing stays inside the `try`, so a body that is not JSON also ends as an empty list. The
    // query then counts as a success and stays fresh for a minute.
    return response.ok ? parseAdminSpecialDays(await response.json()) : []
  } catch {
    return []
  }
}

export const adminSpecialDaysQuery = () =>
  queryOptions({ queryKey: ['admin-special-days'], queryFn: readStaffDays, staleTime: 60_000 })

/** Answers an empty text when the call fails: the composer opens all the same. */
export const specialDayTextMutation = () =>
  mutationOptions({
    // The input type follows the operation's own, so the two cannot drift apart.
    mutationFn: (data: Parameters<typeof getSpecialDayText>[0]['data']) =>
      resendIfLost(() => getSpecialDayText({ data })).then(
        ({ text }) => text,
        () => '',
      ),
  })
