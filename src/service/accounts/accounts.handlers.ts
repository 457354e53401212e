import type { Call, Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { withinLimit } from '#service/http/body.ts'
import { findActor } from './actor.ts'
import { auth } from './auth.ts'
import { confirmationPage } from './confirmation-page.ts'
import { CONFIRMATION_PATH } from './mails.ts'
import { whoCanSignIn } from './seeded-people.ts'

const passToAuth = async ({ request }: Call) => auth.handler(await withinLimit(request))

/** Here the whole family shares one session, so there is no second one to end. */
async function signOutOfFamily({ request: { headers } }: Call): Promise<Response> {
  return (await findActor(headers))
    ? auth.api.signOut({ headers, asResponse: true })
    : json({ success: true })
}

export const handlers: Handlers = {
  addresses: [
    { host: 'sites', method: 'GET', path: '/api/auth/*', guard: 'open', answer: passToAuth },
    { host: 'sites', method: 'POST', path: '/api/auth/*', guard: 'open', answer: passToAuth },
    { host: 'sites', method: 'POST', path: '/api/sso/logout', guard: 'open', answer: signOutOfFamily },
    { host: 'maker', method: 'GET', path: CONFIRMATION_PATH, guard: 'open', answer: confirmationPage },
  ],
  report: whoCanSignIn,
}
