/*
 * Keeps a user's support request, with its screenshot, and mails the text to the service. The
 * screenshot is checked before anything is stored, and a recent identical request ends the call
 * early with the same answer as a new one.
 */
import { randomUUID } from 'node:crypto'
import { isUsableScreenshot, type SupportRequest } from '#accounts/support/support-request.ts'
import { CONTACT_EMAIL } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

const REPEAT_MS = 10 * 60_000

export const supportRequests = collection<SupportRequest & { email: string; sentAt: string }, UserId>(
  'support-request',
  { sortBy: (request) => request.sentAt },
)

function isScreenshot(dataUrl: string): boolean {
  // Text that is no base64 data URL leaves both parts empty, so the shared check below decides on
  // an empty type and size zero.
  const [, type = '', content = ''] = /^data:([\w/]+);base64,([\w+/=]+)$/.exec(dataUrl) ?? []
  // The size is that of the decoded picture, not of the text: "AAAA" counts as 3 bytes.
  return isUsableScreenshot({ type, size: Buffer.byteLength(content, 'base64') })
}

/** The same words again within ten minutes are the same request, whose answer was lost. */
export function keepSupportRequest(
  { userId, email }: Actor,
  request: SupportRequest,
  now = new Date(),
): { emailed: boolean } {
  if (request.screenshot && !isScreenshot(request.screenshot)) {
    throw new Refusal({
      tr: 'Ekran görüntüsü en çok 5 MB’lık bir PNG, JPEG ya da WebP olmalı.',
      en: 'The screenshot must be a PNG, JPEG or WebP of at most 5 MB.',
    })
  }
  const from = new Date(now.getTime() - REPEAT_MS).toISOString()
  // The screenshot is part of the comparison, so the same words with another picture are a new
  // request.
  if (supportRequests.count(userId, { where: request, from }) > 0) return { emailed: true }

  const attached = request.screenshot ? '\nEkran görüntüsü talebin yanında saklandı.' : ''
  transaction(() => {
    supportRequests.put(userId, randomUUID(), { ...request, email, sentAt: now.toISOString() })
    sendMail({
      to: CONTACT_EMAIL,
      subject: `Destek talebi: ${request.subject}`,
      text: `${request.message}\n\nGönderen: ${email}${attached}`,
    })
  })
  return { emailed: true }
}
