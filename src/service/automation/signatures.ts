/*
 * Proves that a webhook comes from its sender before its JSON is read. `readSigned` finds the
 * sender's secret, reads the raw body up to a limit, signs it and compares the result with the
 * header. A missing secret ends in 503, a wrong signature in 401.
 */
import { createHmac } from 'node:crypto'
import { Refusal } from '#core/operations/refusal.ts'
import { readBody, UNREADABLE } from '#service/http/body.ts'
import { isSameSecret } from '#service/secrets.ts'

const MAX_EVENT_BYTES = 1024 * 1024

/** The same in both languages: the automation page quotes it. */
const NOT_SET_UP = 'Kurulum bekliyor'
const FORGED = { tr: 'İmza doğrulanamadı.', en: 'The signature could not be verified.' }

/**
 * The encoding must be the sender's own, since the signatures are compared as text.
 */
const SENDERS = {
  meta: { setting: 'META_APP_SECRET', header: 'x-hub-signature-256', prefix: 'sha256=', encoding: 'hex' },
  shopify: {
    setting: 'SHOPIFY_WEBHOOK_SECRET',
    header: 'x-shopify-hmac-sha256',
    prefix: '',
    encoding: 'base64',
  },
  ikas: { setting: 'IKAS_WEBHOOK_SECRET', header: 'x-ikas-signature', prefix: '', encoding: 'base64' },
} as const

export type Sender = keyof typeof SENDERS

/**
 * Read at each call, so a changed environment counts at once.
 */
export const hasSecret = (sender: Sender) => Boolean(process.env[SENDERS[sender].setting])

export function requireSecret(setting: string): string {
  const secret = process.env[setting]
  if (!secret) throw new Refusal(NOT_SET_UP, 503)
  return secret
}

/** The event's JSON. Nothing is parsed before the HMAC of the raw body has proved its sender. */
export async function readSigned<Payload>(request: Request, sender: Sender): Promise<Payload> {
  const { setting, header, prefix, encoding } = SENDERS[sender]
  const secret = requireSecret(setting)
  // The bytes as they came: JSON that is parsed and written again may differ and give another
  // HMAC.
  const body = await readBody(request, MAX_EVENT_BYTES)
  const signature = prefix + createHmac('sha256', secret).update(body).digest(encoding)
  if (!isSameSecret(request.headers.get(header) ?? '', signature)) throw new Refusal(FORGED, 401)
  try {
    return JSON.parse(body.toString()) as Payload
  } catch {
    throw new Refusal(UNREADABLE)
  }
}
