import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { callerLocale } from '#core/config/locale.ts'
import { asRefusal } from '#service/failure.ts'

/** Around every operation: whatever it throws leaves as one sentence in the caller's language. */
export const refusals = createMiddleware({ type: 'function' }).server(async ({ next }) => {
  try {
    return await next()
  } catch (error) {
    throw new Error(asRefusal(error).sentence[callerLocale(getRequestHeaders())])
  }
})
