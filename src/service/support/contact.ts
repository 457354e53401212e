/*
 * Takes a message from the contact page, keeps it and mails it. Faults are refused first, then a
 * repeat is dropped, then the hourly limit is applied. The last two count the stored messages, so
 * the records serve as the limiter's memory.
 */
import { randomUUID } from 'node:crypto'
import { CONTACT_EMAIL } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { quotedName } from '#service/accounts/introduce.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { type ContactMessage, findContactFault } from '#site/company/contact/contact-message.ts'

const KEPT_MESSAGES = 1000
const MESSAGES_PER_HOUR = 20
const REPEAT_MINUTES = 10

const contactMessages = collection<ContactMessage & { source: string; sentAt: string }, ServiceId>(
  'contact-message',
  { sortBy: (message) => message.sentAt },
)

/** `source` is the sender's network address. The Turkish page shows a refusal only if it holds a Turkish letter. */
export function keepContactMessage(source: string, contact: ContactMessage, now = new Date()): void {
  const fault = findContactFault(contact)
  if (fault) throw new Refusal({ tr: `Mesaj gönderilmedi. ${fault.text.tr}`, en: fault.text.en })

  const minutesAgo = (minutes: number) => new Date(now.getTime() - minutes * 60_000).toISOString()
  // A repeat is matched by its contact fields, not by its source, and returns as if sent. Standing
  // before the limit, it is not refused even when the sender has used up the hour.
  if (contactMessages.count(SERVICE, { where: contact, from: minutesAgo(REPEAT_MINUTES) }) > 0) return
  if (contactMessages.count(SERVICE, { where: { source }, from: minutesAgo(60) }) >= MESSAGES_PER_HOUR) {
    throw new Refusal({
      tr: 'Kısa sürede çok fazla mesaj gönderdin. Bir saat sonra yeniden dene.',
      en: 'You have sent too many messages. Try again in an hour.',
    })
  }

  // Record and mail belong together: a message kept without its mail would make a retry within ten
  // minutes return early, unsent.
  transaction(() => {
    contactMessages.put(SERVICE, randomUUID(), { ...contact, source, sentAt: now.toISOString() })
    contactMessages.keepLatest(SERVICE, KEPT_MESSAGES)
    sendMail({
      to: CONTACT_EMAIL,
      subject: `İletişim mesajı: ${quotedName(contact.name) || contact.email}`,
      text: `${contact.message}\n\nGönderen: ${contact.name}, ${contact.email}`,
    })
  })
}
