import { randomUUID } from 'node:crypto'
import { z } from 'zod'
import { cleanIdentityText } from '#accounts/identity/identity.ts'
import { INVITE_FAULTS, inviteFault } from '#accounts/team/invite-fault.ts'
import {
  type AcceptResult,
  type InviteResult,
  JOIN_PATH,
  type PendingInvite,
  type TeamInviteLookup,
} from '#accounts/team/team.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { type Bilingual, defineTexts } from '#core/config/locale.ts'
import { DAY_MS, MINUTE_MS } from '#locale/dates.ts'
import { membersOf, readAccount, updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { emailOf, findUserByEmail, nameAtSignUp } from '#service/accounts/auth.ts'
import { introduce, introduceShop } from '#service/accounts/introduce.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import { type Message, notify, withdraw } from '#service/notifications/notify.ts'
import { digestOf } from '#service/secrets.ts'
import { ownerOf, shopOwnedBy, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection, transaction } from '#service/store/store.ts'
import { letRest, readOwnShop } from './own-shop.ts'
import { requireRight } from './rights.ts'

interface Invitation extends PendingInvite {
  hash: string
  /** Missing on those of an earlier release. */
  sentAt?: string
  status: 'pending' | 'accepted' | 'cancelled'
  acceptedBy?: UserId
}

/** The owner and the open invitations take seats too. */
export const TEAM_LIMIT = 5
const VALID_DAYS = 7
/** Each carries the shop's name, which may be any sentence, to somebody who may never have heard of it. */
export const MOST_A_DAY = 20
/** Of the message that somebody has no team any more, which the next one that they join makes untrue. */
export const DISMISSAL_TAG = 'team-dismissal'
/** Sent again this soon, an invitation is a repeat whose answer was lost. Later, its mail is wanted once more. */
const REPEAT_MS = 10 * MINUTE_MS

export const TEAM_FULL = {
  tr: 'Ekip dolu. Yeni birini davet etmek için bir üyeyi çıkar ya da bekleyen bir daveti iptal et.',
  en: 'The team is full. To invite somebody else, remove a member or cancel a pending invite.',
}

const REFUSALS = {
  noAddress: { tr: 'Geçerli bir e-posta adresi yaz.', en: 'Enter a valid email address.' },
  inTeam: { tr: 'Bu adres zaten ekipte.', en: 'This address is already in the team.' },
  tooMany: {
    tr: `Bir günde en fazla ${MOST_A_DAY} davet gönderilebilir. Yarın yeniden dene.`,
    en: `At most ${MOST_A_DAY} invites can be sent in a day. Try again tomorrow.`,
  },
  otherAddress: {
    tr: 'Bu davet başka bir adres için. Çıkış yapıp davet edilen e-posta ile giriş yap, sonra bağlantıyı yeniden aç.',
    en: 'This invite is for another address. Sign out, sign in with the invited email, then open the link again.',
  },
  inOtherTeam: {
    tr: 'Zaten bir ekibin üyesisin. Katılmak için önce o ekipten ayrıl.',
    en: 'You are already in a team. Leave it first.',
  },
  hasMembers: {
    tr: 'Kendi ekibinde üyeler var. Katılmak için önce onları çıkar.',
    en: 'Your own team has members. Remove them first.',
  },
  hasConnections: {
    tr: 'Hesabına bağlı sosyal medya hesabı ya da mağaza var. Katılmak için önce bağlantılarını kaldır.',
    en: 'A social account or a store is connected to your account. Disconnect it first.',
  },
}

const MAIL = defineTexts({
  tr: {
    subject: 'Ekip daveti',
    text: `Pelora’da birlikte çalışmak için bu adresle giriş yap ya da hesap aç. Bağlantı ${VALID_DAYS} gün geçerli ve bir kez kullanılır.`,
    label: 'Ekibe katıl',
  },
  en: {
    subject: 'Team invite',
    text: `To work together in Pelora, sign in or create an account with this address. The link works once, for ${VALID_DAYS} days.`,
    label: 'Join the team',
  },
})

const invitations = collection<Invitation>('team-invitation', {
  secret: true,
  keyBy: (invitation) => invitation.hash,
  sortBy: (invitation) => invitation.expiresAt,
})

/** Made again when an invitation is repeated, so it need not be stored. */
const tokenOf = (id: string) => deriveSecret(`team invitation ${id}`)
const linkOf = (id: string) => `${PRODUCT_ORIGIN}${JOIN_PATH}?t=${tokenOf(id)}`

/** Of the message that somebody has joined, which their leaving makes untrue. */
export const joinedTag = (userId: UserId) => `joined/${userId}`

const noticeOf = (workspaceId: WorkspaceId) => `invite/${workspaceId}`

const isExpired = ({ expiresAt }: Invitation) => Date.parse(expiresAt) <= Date.now()
const findByToken = (token: string) => invitations.findByKey(digestOf(token))

/** Oldest first. */
export function openInvites(workspaceId: WorkspaceId): PendingInvite[] {
  return invitations
    .list(workspaceId, { where: { status: 'pending' }, order: 'asc' })
    .filter((invitation) => !isExpired(invitation))
    .map(({ id, email, expiresAt }) => ({ id, email, expiresAt }))
}

export function freeSeats(workspaceId: WorkspaceId): number {
  return TEAM_LIMIT - 1 - membersOf(workspaceId).length - openInvites(workspaceId).length
}

/** Also takes back what told the invited person of it. */
function close(workspaceId: WorkspaceId, id: string, end: Pick<Invitation, 'status' | 'acceptedBy'>): void {
  const open = invitations.get(workspaceId, id)
  if (open?.status !== 'pending') return
  invitations.put(workspaceId, id, { ...open, ...end })
  const invited = end.acceptedBy ?? findUserByEmail(open.email)
  if (invited) withdraw(invited, noticeOf(workspaceId))
}

/** Answers whom they were for. */
export function closeInvites(workspaceId: WorkspaceId): string[] {
  return openInvites(workspaceId).map(({ id, email }) => {
    close(workspaceId, id, { status: 'cancelled' })
    return email
  })
}

/** The link goes by mail only: an account is no proof that its address is the holder's. */
function tellInvited(
  workspaceId: WorkspaceId,
  { email, expiresAt }: Pick<Invitation, 'email' | 'expiresAt'>,
): void {
  const invited = findUserByEmail(email)
  if (!invited) return
  const from = introduceShop(workspaceId)
  notify(invited, {
    product: 'pelora',
    kind: 'team_invite',
    isOpen: true,
    tag: noticeOf(workspaceId),
    until: expiresAt,
    title: { tr: MAIL.tr.subject, en: MAIL.en.subject },
    body: {
      tr: `Davet eden: ${from.tr}. Katılma bağlantısı e-postanda.`,
      en: `From: ${from.en}. The link to join is in your email.`,
    },
    path: '/ekip',
  })
}

/** Mailed once, however often it is repeated. A later invitation to the same address takes the place of the first. */
export function invite(actor: Actor, typed: string): InviteResult {
  requireRight(actor, 'manage')
  const { workspaceId, userId, locale } = actor
  const email = typed.trim().toLowerCase()
  const no = (reason: Bilingual): InviteResult => ({ ok: false, message: reason[locale] })
  const earlier = openInvites(workspaceId).find((open) => open.email === email)
  if (!z.email().safeParse(email).success) return no(REFUSALS.noAddress)
  if ([userId, ...membersOf(workspaceId)].some((id) => emailOf(id) === email)) return no(REFUSALS.inTeam)
  if (!earlier && freeSeats(workspaceId) <= 0) return no(TEAM_FULL)

  const end = Date.now() + VALID_DAYS * DAY_MS
  if (earlier && end - Date.parse(earlier.expiresAt) < REPEAT_MS) {
    return { ok: true, link: linkOf(earlier.id), emailed: true }
  }

  const now = new Date()
  const aDayAgo = new Date(now.getTime() - DAY_MS).toISOString()
  const sentToday = invitations.list(workspaceId).filter(({ sentAt = '' }) => sentAt > aDayAgo)
  if (sentToday.length >= MOST_A_DAY) return no(REFUSALS.tooMany)

  const id = randomUUID()
  const link = linkOf(id)
  const expiresAt = new Date(end).toISOString()
  const { subject, text, label } = MAIL[locale]
  transaction(() => {
    if (earlier) close(workspaceId, earlier.id, { status: 'cancelled' })
    invitations.put(workspaceId, id, {
      id,
      email,
      expiresAt,
      sentAt: now.toISOString(),
      hash: digestOf(tokenOf(id)),
      status: 'pending',
    })
    sendMail({
      to: email,
      subject: `${subject}: ${introduceShop(workspaceId)[locale]}`,
      text,
      // Whoever is invited reads the page in their own language, and not in that of the inviter.
      link: { label, href: link },
    })
    tellInvited(workspaceId, { email, expiresAt })
  })
  return { ok: true, link, emailed: true }
}

export function cancelInvite(actor: Actor, id: string): { ok: true } {
  requireRight(actor, 'manage')
  close(actor.workspaceId, id, { status: 'cancelled' })
  return { ok: true }
}

export function lookUpInvite({ userId, locale }: Actor, token: string): TeamInviteLookup {
  const found = findByToken(token)
  const ownShop = readOwnShop(userId)
  if (!found) return { found: false, status: '', expired: false, ownerName: '', email: '', ownShop }
  const { status, email } = found.value
  return {
    found: true,
    status,
    email,
    expired: isExpired(found.value),
    ownerName: introduceShop(found.owner)[locale],
    ownShop,
  }
}

/** The owner waits for it, and has a duty to give. */
export function tellOfAnswer(
  workspaceId: WorkspaceId,
  userId: UserId,
  fullName: string,
  now = new Date(),
): void {
  const who = introduce(userId, fullName)
  const message: Message = {
    product: 'pelora',
    title: { tr: 'Davetin kabul edildi', en: 'Your invite was accepted' },
    body: { tr: `Ekibine katılan: ${who.tr}`, en: `Now in your team: ${who.en}` },
    path: '/ekip',
    isOpen: false,
    tag: joinedTag(userId),
  }
  notify(ownerOf(workspaceId), message, now)
}

function hindranceTo(userId: UserId): Bilingual | undefined {
  const own = shopOwnedBy(userId)
  if (readAccount(userId).memberOf) return REFUSALS.inOtherTeam
  if (membersOf(own).length > 0) return REFUSALS.hasMembers
  return readOwnShop(userId).isConnected ? REFUSALS.hasConnections : undefined
}

/** The invitation has held the seat. Whoever came in by it may ask again, and hears yes again. */
export function acceptInvite(actor: Actor, token: string): AcceptResult {
  const { userId, email, locale } = actor
  const no = (reason: Bilingual): AcceptResult => ({ ok: false, message: reason[locale] })
  const found = findByToken(token)
  if (!found) return no(INVITE_FAULTS.invalid)
  const { owner: workspaceId, value: invitation } = found
  if (invitation.acceptedBy === userId && readAccount(userId).memberOf === workspaceId) return { ok: true }
  const fault = inviteFault(lookUpInvite(actor, token))
  if (fault) return no(INVITE_FAULTS[fault])
  if (invitation.email !== email.toLowerCase()) return no(REFUSALS.otherAddress)
  const hindrance = hindranceTo(userId)
  if (hindrance) return no(hindrance)

  transaction(() => {
    close(workspaceId, invitation.id, { status: 'accepted', acceptedBy: userId })
    closeInvites(shopOwnedBy(userId))
    letRest(userId)
    withdraw(userId, DISMISSAL_TAG)
    // A member is not welcomed and asked for names, so the team would not know who it is.
    const fullName = readAccount(userId).fullName || cleanIdentityText(nameAtSignUp(userId))
    updateAccount(userId, { memberOf: workspaceId, duty: 'preparer', fullName })
    tellOfAnswer(workspaceId, userId, fullName)
  })
  return { ok: true }
}
