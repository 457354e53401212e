import { randomUUID } from 'node:crypto'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

export interface Mail {
  to: string
  subject: string
  text: string
  link?: { label: string; href: string }
}

const KEPT_MAILS = 500

const mails = collection<Mail & { sentAt: string }, ServiceId>('mail', { sortBy: (mail) => mail.sentAt })

/** No mail leaves this machine: it is kept, and shown on the mailbox page. */
export function sendMail(mail: Mail): void {
  mails.put(SERVICE, randomUUID(), { ...mail, sentAt: new Date().toISOString() })
  mails.keepLatest(SERVICE, KEPT_MAILS)
}

/** Newest first. */
export function listMails(to?: string | null) {
  return mails.list(SERVICE).filter((mail) => !to || mail.to.toLowerCase() === to.toLowerCase())
}
