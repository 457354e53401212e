import { asRefusal } from '#service/failure.ts'
import type { Address, Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { withinLimit } from '#service/http/body.ts'
import { findActor } from './actor.ts'
import { auth } from './auth.ts'
import { confirmationPage, renewConfirmation } from './confirmation-page.ts'
import { CONFIRMATION_PATH } from './mails.ts'
import { whoCanSignIn } from './seeded-people.ts'

async function askLibrary({ request, locale }: Call): Promise<Response> {
  try {
    return await auth.handler(await withinLimit(request))
  } catch (error) {
    // In the form of the library's errors. The code tells the sign-in screen that the sentence is for people.
    const { sentence, status } = asRefusal(error)
    return json({ code: 'REFUSED', message: sentence[locale] }, status)
  }
}

const ofLibrary = (method: Address['method'], path: string, answer = askLibrary): Address =>
  openAddress(method, `/api/auth/${path}`, answer)

/** An old session is prolonged when it is read. Where that cannot be written, whoever has one still reads. */
async function readSession({ request }: Call): Promise<Response> {
  const answer = await auth.handler(request)
  if (answer.status < 500) return answer
  return auth.api.getSession({
    headers: request.headers,
    query: { disableRefresh: true },
    asResponse: true,
  })
}

/** Here the whole family shares one session, so there is no second one to end. */
async function signOutOfFamily({ request: { headers } }: Call): Promise<Response> {
  return (await findActor(headers))
    ? auth.api.signOut({ headers, asResponse: true })
    : json({ success: true })
}

export const handlers: Handlers = {
  addresses: [
    // The library has many more, and one of them hands a session the tokens of all others.
    ofLibrary('GET', 'get-session', readSession),
    ofLibrary('GET', 'callback/:provider'),
    ofLibrary('GET', 'reset-password/:token'),
    ofLibrary('POST', 'sign-in/email'),
    ofLibrary('POST', 'sign-in/social'),
    ofLibrary('POST', 'sign-up/email'),
    ofLibrary('POST', 'sign-out'),
    ofLibrary('POST', 'request-password-reset'),
    ofLibrary('POST', 'reset-password'),
    ofLibrary('POST', 'send-verification-email'),
    openAddress('POST', '/api/sso/logout', signOutOfFamily),
    openAddress('GET', CONFIRMATION_PATH, confirmationPage, { host: 'maker' }),
    openAddress('POST', CONFIRMATION_PATH, renewConfirmation, { host: 'maker' }),
  ],
  report: whoCanSignIn,
}
