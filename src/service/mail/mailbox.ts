import { randomUUID } from 'node:crypto'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { collection } from '#service/store/store.ts'

export interface Mail {
  to: string
  subject: string
  text: string
  link?: { label: string; href: string }
}

const KEPT_MAILS = 500

interface SentMail extends Mail {
  sentAt: string
}

/** Sealed, for some of the links open an account. Those of an earlier release are not. */
const mails = collection<{ sentAt: string; sealed: string } | SentMail, ServiceId>('mail', {
  sortBy: (mail) => mail.sentAt,
})

const readMail = (kept: { sentAt: string; sealed: string } | SentMail): SentMail =>
  'sealed' in kept
    ? { ...(JSON.parse(unseal('mail', kept.sealed).toString()) as Mail), sentAt: kept.sentAt }
    : kept

/** No mail leaves this machine: it is kept, and shown on the mailbox page. */
export function sendMail(mail: Mail): void {
  const sealed = seal('mail', JSON.stringify(mail))
  mails.put(SERVICE, randomUUID(), { sealed, sentAt: new Date().toISOString() })
  mails.keepLatest(SERVICE, KEPT_MAILS)
}

/** Newest first. */
export function listMails(to?: string | null) {
  return mails
    .list(SERVICE)
    .map(readMail)
    .filter((mail) => !to || mail.to.toLowerCase() === to.toLowerCase())
}
