import { generateKeyPairSync } from 'node:crypto'
import { buildPushPayload } from '@block65/webcrypto-web-push'
import { publicOriginOf } from '#core/config/hosts.ts'
import type { PushPayload } from '#push/push-message.ts'
import { fetchOutside } from '#service/http/fetch-outside.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { collection } from '#service/store/store.ts'
import type { Subscription } from './targets.ts'

const KEY_PURPOSE = 'web push key'
const ANSWER_WITHIN_MS = 10_000
/** How long a push service keeps a message for a device that is off. */
const KEPT_FOR_SECONDS = 24 * 60 * 60
const UNCOMPRESSED_POINT = Buffer.of(4)

const keyPairs = collection<{ publicKey: string; sealed: string }, ServiceId>('push-key', { secret: true })

/** Made once: every browser's subscription is tied to it. */
function keyPair() {
  const stored = keyPairs.get(SERVICE, 'own')
  if (stored) return stored
  const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const { x = '', y = '', d = '' } = privateKey.export({ format: 'jwk' })
  const point = Buffer.concat([UNCOMPRESSED_POINT, Buffer.from(x, 'base64url'), Buffer.from(y, 'base64url')])
  return keyPairs.put(SERVICE, 'own', {
    publicKey: point.toString('base64url'),
    sealed: seal(KEY_PURPOSE, d),
  })
}

export const pushPublicKey = () => ({ ok: true, publicKey: keyPair().publicKey })

/** Answers the status that the push service gave. */
export async function sendWebPush(
  subscription: Subscription,
  payload: PushPayload,
  isUrgent: boolean,
): Promise<number> {
  const { publicKey, sealed } = keyPair()
  const { headers, body } = await buildPushPayload(
    {
      data: JSON.stringify(payload),
      options: { ttl: KEPT_FOR_SECONDS, urgency: isUrgent ? 'high' : 'normal' },
    },
    subscription,
    { subject: publicOriginOf('pelora'), publicKey, privateKey: unseal(KEY_PURPOSE, sealed).toString() },
  )
  const request = { method: 'POST', headers, body, redirect: 'manual' } as const
  const origin = process.env.PUSH_API_ORIGIN
  if (!origin)
    return (await fetchOutside(subscription.endpoint, { ...request, timeoutMs: ANSWER_WITHIN_MS })).status

  // Joined as text: a path that begins with two slashes would else name a host of its own.
  const { pathname, search } = new URL(subscription.endpoint)
  const address = `${new URL(origin).origin}${pathname}${search}`
  const answer = await fetch(address, { ...request, signal: AbortSignal.timeout(ANSWER_WITHIN_MS) })
  await answer.body?.cancel()
  return answer.status
}
