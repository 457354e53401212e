import { createIsomorphicFn } from '@tanstack/react-start'
import { getRequestHeaders } from '@tanstack/react-start/server'
import { API_ORIGIN } from '#core/config/build-env.ts'
import { findActor } from '#service/accounts/actor.ts'

/** True or false where the server renders and keeps the sessions itself; null where that is not known. */
export type SignedOutState = boolean | null

export const getSignedOutState = createIsomorphicFn()
  .server(async (): Promise<SignedOutState> => (API_ORIGIN ? null : !(await findActor(getRequestHeaders()))))
  .client(async (): Promise<SignedOutState> => null)
