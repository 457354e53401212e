import { ECDH } from 'node:crypto'
import { z } from 'zod'
import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { PushTarget } from '#push/push-message.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { isSessionOpen } from '#service/accounts/auth.ts'
import { readOutsideAddress } from '#service/http/fetch-outside.ts'
import { digestOf } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { collection, transaction } from '#service/store/store.ts'

export interface Target {
  /** The hash of its address. */
  id: string
  sealed: string
  locale: Locale
  registeredAt: string
  /** The session that it was registered in. Without one it is always open. */
  sessionId?: string
}

const KEPT_TARGETS = 10

const REFUSALS = {
  phoneApp: {
    tr: 'Bu kurulum telefon uygulamasına bildirim gönderemez.',
    en: 'This installation cannot notify the phone app.',
  },
  unusable: {
    tr: 'Tarayıcının verdiği bildirim kaydı geçerli değil. Yeniden dene.',
    en: 'The subscription that your browser gave is not valid. Try again.',
  },
  expired: {
    tr: 'Tarayıcının bildirim kaydının süresi dolmuş. Yeniden dene.',
    en: 'Your browser’s subscription has expired. Try again.',
  },
}

const bytesIn = (key: string) => Buffer.from(key, 'base64url').length

function isPublicKey(key: string): boolean {
  try {
    return ECDH.convertKey(key, 'prime256v1', 'base64url').length === bytesIn(key)
  } catch {
    return false
  }
}

const keyText = z.string().regex(/^[\w-]+={0,2}$/)
const subscriptionShape = z.object({
  endpoint: z.string().refine(readOutsideAddress),
  expirationTime: z.number().nullable().default(null),
  keys: z.object({
    p256dh: keyText.refine(isPublicKey),
    auth: keyText.refine((key) => bytesIn(key) === 16),
  }),
})

export type Subscription = z.output<typeof subscriptionShape>

export const targets = collection<Target, UserId>('push-target', {
  secret: true,
  keyBy: (target) => target.id,
  access: () => ({ tr: 'Bildirim alan cihazlar', en: 'Devices that get notifications' }),
  sortBy: (target) => target.registeredAt,
})

const purposeOf = (userId: UserId) => `push target of ${userId}`

function readSubscription(token: string): Subscription {
  try {
    return subscriptionShape.parse(JSON.parse(token))
  } catch {
    throw new Refusal(REFUSALS.unusable)
  }
}

export const subscriptionOf = (userId: UserId, { sealed }: Target): Subscription =>
  JSON.parse(unseal(purposeOf(userId), sealed).toString())

/** After a sign-out the device may lie in anybody's hands. The person's next sign-in there registers it again. */
export const isReachable = ({ sessionId }: Target): boolean => !sessionId || isSessionOpen(sessionId)

/**
 * One for each browser, the one that was registered last. With both sites on, a browser has two: they share its
 * session, and each would ring.
 */
export function browsersOf(userId: UserId): Target[] {
  const reachable = targets.list(userId).filter(isReachable)
  return [...Map.groupBy(reachable, ({ id, sessionId = id }) => sessionId).values()].flatMap(
    ([latest]) => latest ?? [],
  )
}

/** Whether this browser rings for whoever asks, by either site. */
export const isRegisteredHere = ({ userId, sessionId }: Actor) =>
  sessionId !== undefined && targets.count(userId, { where: { sessionId } }) > 0

/** A browser belongs to whoever registered it last, so that it does not ring for the person before. */
export function registerTarget(
  { userId, locale, sessionId }: Actor,
  { kind, token }: PushTarget,
): { ok: true } {
  if (kind === 'fcm') throw new Refusal(REFUSALS.phoneApp, 501)
  const subscription = readSubscription(token)
  if ((subscription.expirationTime ?? Infinity) <= Date.now()) throw new Refusal(REFUSALS.expired)

  const id = digestOf(subscription.endpoint)
  const sealed = seal(purposeOf(userId), JSON.stringify(subscription))
  transaction(() => {
    const earlier = targets.findByKey(id)
    if (earlier) targets.remove(earlier.owner, id)
    targets.put(userId, id, { id, sealed, locale, registeredAt: new Date().toISOString(), sessionId })
    targets.keepLatest(userId, KEPT_TARGETS)
  })
  return { ok: true }
}
