/*
 * Keeps a workspace's broadcast list in two collections keyed by phone number: the contacts, with
 * where and when each one agreed, and the numbers that opted out. Adding and removing require the
 * sendDirectly right and bring the number into one form first, while the other functions take a
 * workspace and a phone as given. An opt-out does not delete the contact. It outweighs it: the
 * list marks the contact as opted out, the consent check fails, and the number cannot be added.
 */
import {
  BROADCAST_CONSENT_SOURCES,
  type BroadcastContact,
  type ContactInput,
} from '#connections/channels/broadcast/broadcast.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { BAD_PHONE_MESSAGE, readMobileNumber } from '#core/session/phone.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'

const REFUSALS = {
  noConsent: {
    tr: 'Kişinin izin verdiğini onayla ve iznin nereden alındığını seç.',
    en: 'Confirm that this person agreed, and choose where they did.',
  },
  known: { tr: 'Bu numara zaten listede.', en: 'This number is already on the list.' },
  left: {
    tr: 'Bu kişi artık mesaj istemediğini yazdı; yeniden eklenemez.',
    en: 'This person has written that they want no more messages, and cannot be added again.',
  },
}

const contacts = collection<Omit<BroadcastContact, 'optedOut'> & { note: string }>('broadcast-contact', {
  sortBy: (contact) => contact.optInAt,
})
/** Kept apart from the contacts, so that removing one and adding it again does not undo its "DUR". */
const optOuts = collection<{ phone: string; at: string }>('broadcast-opt-out')

/** Newest first. */
export function listContacts(workspaceId: WorkspaceId): BroadcastContact[] {
  // Collected once into a set, so that marking the contacts below needs no store lookup for each
  // of them.
  const left = new Set(optOuts.list(workspaceId).map(({ phone }) => phone))
  return contacts
    .list(workspaceId)
    .map(({ phone, name, source, optInAt }) => ({ phone, name, source, optInAt, optedOut: left.has(phone) }))
}

/**
 * Looks the phone up exactly as given, so it must already be in the form that readMobileNumber
 * returned when the contact was added. A number that is in neither collection has no consent.
 */
export function hasConsent(workspaceId: WorkspaceId, phone: string): boolean {
  return Boolean(contacts.get(workspaceId, phone)) && !optOuts.get(workspaceId, phone)
}

export const contactName = (workspaceId: WorkspaceId, phone: string) =>
  contacts.get(workspaceId, phone)?.name ?? ''

export function addContact(
  actor: Actor,
  { name, source, note, confirmed, ...input }: ContactInput,
): { ok: true } {
  requireRight(actor, 'sendDirectly')
  const { workspaceId } = actor
  const phone = readMobileNumber(input.phone)
  if (!phone) throw new Refusal(BAD_PHONE_MESSAGE)
  // Object.hasOwn rather than a plain lookup, since an inherited name such as "toString" would
  // otherwise pass for a source.
  if (!confirmed || !Object.hasOwn(BROADCAST_CONSENT_SOURCES, source)) throw new Refusal(REFUSALS.noConsent)
  // Asked before the duplicate check, so a number that is both listed and opted out is told that
  // the person left, not that it is already there.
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

/** For good: what they wrote counts for more than what the shop types. */
export function leaveList(workspaceId: WorkspaceId, phone: string): void {
  // Written without looking at the contacts, so a number that was never listed can opt out too,
  // and is then refused by addContact.
  optOuts.put(workspaceId, phone, { phone, at: new Date().toISOString() })
}
