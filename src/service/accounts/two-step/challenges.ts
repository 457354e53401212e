import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import { newToken } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'

export const CHALLENGE_SECONDS = 5 * 60
export const APPROVAL_LINK_SECONDS = 60
export const MAX_APPROVAL_MAILS = 4

/** The approval screens speak Turkish only. */
const NOT_APPROVABLE = 'Bu istek artık geçerli değil ya da başka bir hesaba ait.'

const APPROVAL_MAIL = defineTexts({
  tr: {
    subject: 'Girişini onayla',
    text: `Pelora hesabına giriş yapılıyor. Bu sensen bağlantıyı hesabının açık olduğu bir cihazda aç; ${APPROVAL_LINK_SECONDS} saniye geçerli ve bir kez kullanılır. Sen değilsen onaylama ve şifreni değiştir.`,
    label: 'Giriş isteğini aç',
  },
  en: {
    subject: 'Approve your sign-in',
    text: `Somebody is signing in to your Pelora account. If it is you, open the link on a device where you are signed in; it works once, for ${APPROVAL_LINK_SECONDS} seconds. If it isn’t, don’t approve it, and change your password.`,
    label: 'Open the request',
  },
})

/** A sign-in that has passed its first step and waits for the second. */
export interface Challenge {
  /** A digest of the key that the browser holds. The QR code carries it: it can be approved, but opens nothing. */
  id: string
  userId: UserId
  email: string
  until: number
  isApproved: boolean
  /** It has let its browser in, and lets in no other. */
  isOver?: boolean
  mailsSent: number
  /** The link of the latest mail. */
  link?: { digest: string; until: number }
}

const challenges = collection<Challenge, UserId>('sign-in-challenge', {
  secret: true,
  keyBy: (challenge) => challenge.id,
})

const save = (challenge: Challenge) => challenges.put(challenge.userId, challenge.id, challenge)
const remove = ({ userId, id }: Challenge) => challenges.remove(userId, id)
const digestOf = (key: string) => deriveSecret(`sign-in challenge ${key}`).slice(0, 40)
const isAlive = ({ until }: { until: number }, now: Date) => until > now.getTime()

/** Answers the key by which the browser finds it again. */
export function startChallenge(user: { id: UserId; email: string }, locale: Locale, now: Date): string {
  for (const old of challenges.list(user.id)) if (!isAlive(old, now)) remove(old)

  const key = newToken()
  const until = now.getTime() + CHALLENGE_SECONDS * 1000
  const challenge = { id: digestOf(key), userId: user.id, email: user.email, until }
  mailApprovalLink(save({ ...challenge, isApproved: false, mailsSent: 0 }), locale, now)
  return key
}

export function findChallenge(key: string, now: Date): Challenge | undefined {
  const challenge = challenges.findByKey(digestOf(key))?.value
  return challenge && !challenge.isOver && isAlive(challenge, now) ? challenge : undefined
}

/** It is kept until its time is up, so that whoever approved it and got no answer can ask again. */
export function endChallenge(challenge: Challenge): void {
  save({ ...challenge, isOver: true })
}

/** A first step made with a password that has been replaced counts no longer. */
export function endChallengesOf(userId: UserId): void {
  challenges.list(userId).forEach(remove)
}

/** Each link takes the place of the last one. False when this sign-in has had all its mails. */
export function mailApprovalLink(challenge: Challenge, locale: Locale, now: Date): boolean {
  if (challenge.mailsSent >= MAX_APPROVAL_MAILS) return false
  const token = newToken()
  const link = { digest: digestOf(token), until: now.getTime() + APPROVAL_LINK_SECONDS * 1000 }
  save({ ...challenge, link, mailsSent: challenge.mailsSent + 1 })

  const { label, ...words } = APPROVAL_MAIL[locale]
  const href = `${PRODUCT_ORIGIN}/auth/approve-login?token=${token}`
  sendMail({ to: challenge.email, ...words, link: { label, href } })
  return true
}

type Approval = { ok: boolean; error?: string }

/** Approved twice is approved once. */
function approve(challenge: Challenge | undefined, now: Date): Approval {
  const isOpen = challenge && isAlive(challenge, now) && (challenge.isApproved || !challenge.isOver)
  if (!isOpen) return { ok: false, error: NOT_APPROVABLE }
  save({ ...challenge, isApproved: true })
  return { ok: true }
}

export function approveByQrCode(userId: UserId, id: string, now: Date): Approval {
  return approve(challenges.get(userId, id), now)
}

export function approveByLink(userId: UserId, token: string, now: Date): Approval {
  const digest = digestOf(token)
  const linked = challenges.list(userId).find(({ link }) => link?.digest === digest && isAlive(link, now))
  return approve(linked, now)
}
