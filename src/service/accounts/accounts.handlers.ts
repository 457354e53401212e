import type { Address, Call, Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { withinLimit } from '#service/http/body.ts'
import { findActor } from './actor.ts'
import { auth } from './auth.ts'
import { confirmationPage } from './confirmation-page.ts'
import { CONFIRMATION_PATH } from './mails.ts'
import { whoCanSignIn } from './seeded-people.ts'

const ofLibrary = (method: Address['method'], path: string): Address => ({
  host: 'sites',
  method,
  path: `/api/auth/${path}`,
  guard: 'open',
  answer: async ({ request }) => auth.handler(await withinLimit(request)),
})

/** Here the whole family shares one session, so there is no second one to end. */
async function signOutOfFamily({ request: { headers } }: Call): Promise<Response> {
  return (await findActor(headers))
    ? auth.api.signOut({ headers, asResponse: true })
    : json({ success: true })
}

export const handlers: Handlers = {
  addresses: [
    // The library has many more, and one of them hands a session the tokens of all others.
    ofLibrary('GET', 'get-session'),
    ofLibrary('GET', 'callback/:provider'),
    ofLibrary('GET', 'reset-password/:token'),
    ofLibrary('POST', 'sign-in/email'),
    ofLibrary('POST', 'sign-in/social'),
    ofLibrary('POST', 'sign-up/email'),
    ofLibrary('POST', 'sign-out'),
    ofLibrary('POST', 'request-password-reset'),
    ofLibrary('POST', 'reset-password'),
    ofLibrary('POST', 'send-verification-email'),
    { host: 'sites', method: 'POST', path: '/api/sso/logout', guard: 'open', answer: signOutOfFamily },
    { host: 'maker', method: 'GET', path: CONFIRMATION_PATH, guard: 'open', answer: confirmationPage },
  ],
  report: whoCanSignIn,
}
