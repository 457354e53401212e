import {
  BROADCAST_CONSENT_SOURCES,
  type BroadcastContact,
  type ContactInput,
} from '#connections/channels/broadcast/broadcast.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { BAD_PHONE_MESSAGE, readMobileNumber } from '#core/session/phone.ts'
import { plainLetters } from '#locale/letters.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'

/** "DUR", also as a customer puts it who was asked for one word. In a longer message it may mean anything. */
const STOP_WORD =
  /^(?:lutfen |artik )*(?:dur(?:dur)?(?:un(?:uz)?)?|stop)(?: lutfen| artik| please| tesekkurler)*$/

const REFUSALS = {
  noConsent: {
    tr: 'Kişinin izin verdiğini onayla ve iznin nereden alındığını seç.',
    en: 'Confirm that this person agreed, and choose where they did.',
  },
  known: { tr: 'Bu numara zaten listede.', en: 'This number is already on the list.' },
  left: {
    tr: 'Bu kişi DUR yazarak listeden çıktı; yeniden eklenemez.',
    en: 'This person left the list by writing DUR, and cannot be added again.',
  },
}

const contacts = collection<Omit<BroadcastContact, 'optedOut'> & { note: string }>('broadcast-contact', {
  sortBy: (contact) => contact.optInAt,
})
/** Kept apart from the contacts, so that removing one and adding it again does not undo its "DUR". */
const optOuts = collection<{ phone: string; at: string }>('broadcast-opt-out')

/** Newest first. */
export function listContacts(workspaceId: WorkspaceId): BroadcastContact[] {
  const left = new Set(optOuts.list(workspaceId).map(({ phone }) => phone))
  return contacts
    .list(workspaceId)
    .map(({ phone, name, source, optInAt }) => ({ phone, name, source, optInAt, optedOut: left.has(phone) }))
}

export function hasConsent(workspaceId: WorkspaceId, phone: string): boolean {
  return Boolean(contacts.get(workspaceId, phone)) && !optOuts.get(workspaceId, phone)
}

export function addContact(
  actor: Actor,
  { name, source, note, confirmed, ...input }: ContactInput,
): { ok: true } {
  requireRight(actor, 'sendDirectly')
  const { workspaceId } = actor
  const phone = readMobileNumber(input.phone)
  if (!phone) throw new Refusal(BAD_PHONE_MESSAGE)
  if (!confirmed || !Object.hasOwn(BROADCAST_CONSENT_SOURCES, source)) throw new Refusal(REFUSALS.noConsent)
  if (optOuts.get(workspaceId, phone)) throw new Refusal(REFUSALS.left, 409)
  if (contacts.get(workspaceId, phone)) throw new Refusal(REFUSALS.known, 409)
  const optInAt = new Date().toISOString()
  contacts.put(workspaceId, phone, { phone, name: name.trim(), source, note: note.trim(), optInAt })
  return { ok: true }
}

export function removeContact(actor: Actor, phone: string): { ok: true } {
  requireRight(actor, 'sendDirectly')
  contacts.remove(actor.workspaceId, readMobileNumber(phone))
  return { ok: true }
}

/** A customer has written to the shop's number. */
export function hearCustomer(workspaceId: WorkspaceId, phone: string, text: string): void {
  const words = plainLetters(text).match(/\p{L}+/gu) ?? []
  if (STOP_WORD.test(words.join(' ')))
    optOuts.put(workspaceId, phone, { phone, at: new Date().toISOString() })
}
