/*
 * Holds the shape of a contact message and the rules it must pass before the form sends it. Each
 * fault names its field and carries both languages, so the form can place it and pick the text
 * when it renders.
 */
import { isEmailAddress } from '#core/config/email-address.ts'
import type { Bilingual } from '#core/config/locale.ts'

/** All three are trimmed. */
export interface ContactMessage {
  name: string
  email: string
  message: string
}

export interface ContactFault {
  field: keyof ContactMessage | 'consent'
  text: Bilingual
}

const fault = (field: ContactFault['field'], tr: string, en: string): ContactFault => ({
  field,
  text: { tr, en },
})

/** The first thing that is wrong, in the order of the form. */
export function findContactFault({ name, email, message }: ContactMessage): ContactFault | undefined {
  // Bounds are inclusive, here and for the message: names of 2 to 100 and messages of 8 to 5,000
  // UTF-16 units pass.
  if (name.length < 2) return fault('name', 'Ad yaz.', 'Enter your name.')
  if (name.length > 100)
    return fault('name', 'Ad en çok 100 karakter olabilir.', 'The name can be at most 100 characters.')
  if (!isEmailAddress(email)) return fault('email', 'E-posta geçersiz.', 'That email address is not valid.')
  if (message.length < 8) return fault('message', 'Mesaj çok kısa.', 'The message is too short.')
  if (message.length > 5000)
    return fault(
      'message',
      'Mesaj en çok 5.000 karakter olabilir.',
      'The message can be at most 5,000 characters.',
    )
  return undefined
}

/**
 * Kept apart because ContactMessage has no consent field; the form adds this fault itself.
 */
export const CONSENT_MISSING = fault(
  'consent',
  'Göndermek için KVKK aydınlatma metnini onayla.',
  'Please accept the privacy notice to send.',
)
