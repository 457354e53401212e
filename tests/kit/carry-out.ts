// For tests of what a page's changes do in the service, without its screen.
import { MutationObserver, type MutationOptions } from '@tanstack/react-query'
import { createDataClient } from '#core/data/client.ts'

/** As `useChange` would on a press. */
export const carryOut = <Answer, Request>(
  change: MutationOptions<Answer, Error, Request>,
  request: Request,
) => new MutationObserver(createDataClient(), { ...change, retryDelay: 0 }).mutate(request)

/** What a service function takes beside the actor. */
export type Data<Handler extends (...args: never[]) => unknown> = Parameters<Handler>[1]

/** The same, as the function's operation gets it. */
export type Sent<Handler extends (...args: never[]) => unknown> = { data: Data<Handler> }
