/*
 * Hands on the signed-in actor with the desk found from the request's `origin` header, or from its
 * URL when that header is missing.
 */
import { getRequestHeader, getRequestUrl } from '@tanstack/react-start/server'
import { deskForUrl } from '#core/config/desk.ts'
import { signedIn } from '#core/operations/guards.ts'
import { keepSignupSource } from '#service/accounts/signup-source.ts'

export const recordSignupSource = signedIn({ method: 'POST' }).handler(({ context }) =>
  keepSignupSource(context.actor, deskForUrl(getRequestHeader('origin') ?? getRequestUrl())),
)
