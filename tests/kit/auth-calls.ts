/*
 * Sends requests straight to the authentication handler, all of them through `post`. What
 * `cookieOf` returns fits the `headers` of a later call, and a token from `resetToken` goes to
 * `reset`.
 */
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { auth } from '#service/accounts/auth.ts'
import { listMails } from '#service/mail/mailbox.ts'

// For tests of the service: the authentication's own addresses, called without a server.

export const PASSWORD = 'doğru şifre'

/**
 * Given headers replace the defaults only when spelled in the same lower case; otherwise `Headers`
 * joins both values.
 */
export function post(path: string, body: object, headers: Record<string, string> = {}): Promise<Response> {
  return auth.handler(
    new Request(`${PRODUCT_ORIGIN}/api/auth${path}`, {
      method: 'POST',
      headers: {
        origin: PRODUCT_ORIGIN,
        'content-type': 'application/json',
        'x-client-ip': '10.0.0.1',
        ...headers,
      },
      body: JSON.stringify(body),
    }),
  )
}

export const signUp = (email: string, name = 'Ayla Öztürk') =>
  post('/sign-up/email', { email, password: PASSWORD, name })
export const signIn = (email: string, password = PASSWORD, headers = {}) =>
  post('/sign-in/email', { email, password }, headers)
/**
 * Keeps `a=1` of `a=1; Path=/`, since a request's cookie header carries no attributes.
 */
export const cookieOf = ({ headers }: Response) => ({
  cookie: headers
    .getSetCookie()
    .map((cookie) => cookie.split(';')[0])
    .join('; '),
})

export async function resetToken(email: string): Promise<string | undefined> {
  // Links noted before the request keep an earlier reset mail from being taken for the new one.
  const before = new Set(listMails(email).map(({ link }) => link?.href))
  await post('/request-password-reset', { email })
  const mail = listMails(email).find(({ link }) => !before.has(link?.href))
  return /reset-password\/(\w+)/.exec(mail?.link?.href ?? '')?.[1]
}
export const reset = async (token?: string) =>
  (await post('/reset-password', { token, newPassword: 'yeni şifrem' })).status
