import type { Bilingual, Locale } from '#core/config/locale.ts'

const WHATSAPP_ORIGIN = 'https://wa.me'
const INSTAGRAM_ORIGIN = 'https://www.instagram.com'
const MAPS_ORIGIN = 'https://www.google.com'

const ORDER_TEXT: Bilingual = {
  tr: 'Merhaba, sipariş vermek istiyorum.',
  en: 'Hello, I would like to place an order.',
}

export const whatsappOrderText = (locale: Locale) => ORDER_TEXT[locale]

export const withRefSuffix = (text: string, code: string | null) => (code ? `${text} (Ref: ${code})` : text)

/** A number without a country code is Turkish. Empty for one that is too short to be a number. */
export function whatsappOrderLink(number: string, text = ''): string {
  const digits = number
    .replace(/\D/g, '')
    .replace(/^00/, '')
    .replace(/^0|^(?=5\d{9}$)/, '90')
  if (digits.length < 10) return ''
  return `${WHATSAPP_ORIGIN}/${digits}${text && `?text=${encodeText(text)}`}`
}

/** Half an emoji, which a name that was cut short can end in, would make the encoder throw. */
const encodeText = (text: string) => encodeURIComponent(text.replace(/\p{Surrogate}/gu, ''))

export function telLink(phone: string): string {
  const dialled = phone.replace(/[^\d+]/g, '')
  return dialled.length >= 7 ? `tel:${dialled}` : ''
}

export const instagramLink = (userName: string) => userName && `${INSTAGRAM_ORIGIN}/${encodeText(userName)}`

export const mapsSearchLink = (place: string) =>
  place.trim() && `${MAPS_ORIGIN}/maps/search/?api=1&query=${encodeText(place.trim())}`
