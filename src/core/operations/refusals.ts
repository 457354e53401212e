import { createMiddleware } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { callerLocale } from '#core/config/locale.ts'
import { noteWork } from '#service/current-work.ts'
import { asRefusal } from '#service/failure.ts'

/**
 * Around every operation: whatever it throws leaves as one sentence in the caller's language. In the page, what the hosted
 * server leaves empty is filled: a failure is an error, or a screen would go on waiting, and a change that was carried out
 * has an answer.
 */
export const refusals = createMiddleware({ type: 'function' })
  .client(async ({ next, method }) => {
    try {
      const answer = await next()
      if (method === 'POST' && 'result' in answer) answer.result ??= {}
      return answer
    } catch (error) {
      throw error ?? new Error()
    }
  })
  .server(async ({ next, serverFnMeta }) => {
    noteWork({ name: serverFnMeta.name })
    try {
      return await next()
    } catch (error) {
      throw new Error(asRefusal(error).sentence[callerLocale(getRequestHeaders())])
    }
  })
