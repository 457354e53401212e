import type { BetterAuthPlugin } from 'better-auth'
import { APIError, createAuthMiddleware } from 'better-auth/api'
import { isReservedName, RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'

const checkSignUp = createAuthMiddleware(async ({ body }) => {
  const name = typeof body?.name === 'string' ? body.name : ''
  if (name.length > MAX_NAME_LENGTH || isReservedName(name, 'display')) {
    throw new APIError('BAD_REQUEST', { code: 'NAME_REFUSED', message: RESERVED_NAME_MESSAGE.tr })
  }
  if (body?.image != null) {
    throw new APIError('BAD_REQUEST', { code: 'IMAGE_REFUSED', message: 'A sign-up takes no image.' })
  }
})

/**
 * The name given at sign-up is shown until the profile has one, so it keeps the profile's rules. A picture comes
 * through the profile only, which checks it.
 */
export const signUpCheck = {
  id: 'sign-up-check',
  hooks: { before: [{ matcher: ({ path }) => path === '/sign-up/email', handler: checkSignUp }] },
} satisfies BetterAuthPlugin
