import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { callerLocale } from '#core/config/locale.ts'
import { asRefusal } from '#service/failure.ts'

/**
 * Around every operation: whatever it throws leaves as one sentence in the caller's language. In the page a failure is
 * an error, also where the hosted server has thrown nothing at all: a screen would take it for an answer on its way.
 */
export const refusals = createMiddleware({ type: 'function' })
  .client(({ next }) =>
    next().catch((error: unknown) => {
      throw error ?? new Error()
    }),
  )
  .server(async ({ next }) => {
    try {
      return await next()
    } catch (error) {
      throw new Error(asRefusal(error).sentence[callerLocale(getRequestHeaders())])
    }
  })
