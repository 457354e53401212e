const WHATSAPP_ORIGIN = 'https://wa.me'

/** The digits that WhatsApp knows a number by. One in its national form is taken to be Turkish. */
export function whatsappNumber(phone: string): string {
  const digits = phone.replace(/\D/g, '').replace(/^00/, '')
  if (digits.startsWith('0')) return `90${digits.slice(1)}`
  const isMobileWithoutPrefix = /^5\d{9}$/.test(digits)
  return isMobileWithoutPrefix ? `90${digits}` : digits
}

/** Opens a chat with the text ready to send. Without a number, WhatsApp asks for whom. */
export function whatsappShareUrl(phone: string, text: string): string {
  // Half an emoji, which a name that was cut short can end in, would make the encoder throw.
  const query = text && `?text=${encodeURIComponent(text.replace(/\p{Surrogate}/gu, ''))}`
  return `${WHATSAPP_ORIGIN}/${whatsappNumber(phone)}${query}`
}
