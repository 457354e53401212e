import { createMiddleware } from '@tanstack/react-start'
import { currentCookies } from '#core/browser/current-request.ts'
import { readLanguageCookie } from '#core/config/locale.ts'
import { asRefusal } from '#service/failure.ts'

/** Around every operation: whatever it throws leaves as one sentence in the caller's language. */
export const refusals = createMiddleware({ type: 'function' }).server(async ({ next }) => {
  try {
    return await next()
  } catch (error) {
    throw new Error(asRefusal(error).sentence[readLanguageCookie(currentCookies()) ?? 'tr'])
  }
})
