import type { BetterAuthPlugin } from 'better-auth'
import { APIError, createAuthMiddleware } from 'better-auth/api'
import { isReservedName, RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'

const checkName = createAuthMiddleware(async ({ body }) => {
  const name = typeof body?.name === 'string' ? body.name : ''
  if (name.length > MAX_NAME_LENGTH || isReservedName(name, 'display')) {
    throw new APIError('BAD_REQUEST', { code: 'NAME_REFUSED', message: RESERVED_NAME_MESSAGE.tr })
  }
})

/** The name given at sign-up is shown until the profile has one, so it keeps the profile's rules. */
export const signUpNameCheck = {
  id: 'sign-up-name',
  hooks: { before: [{ matcher: ({ path }) => path === '/sign-up/email', handler: checkName }] },
} satisfies BetterAuthPlugin
