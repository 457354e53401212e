import { instagramProfileOrigin } from '#core/config/hosts.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import { whatsappNumber, whatsappShareUrl } from '#core/config/whatsapp-link.ts'

const MAPS_ORIGIN = 'https://www.google.com'

const ORDER_TEXT: Bilingual = {
  tr: 'Merhaba, sipariş vermek istiyorum.',
  en: 'Hello, I would like to place an order.',
}

export const whatsappOrderText = (locale: Locale) => ORDER_TEXT[locale]

export const withRefSuffix = (text: string, code: string | null) => (code ? `${text} (Ref: ${code})` : text)

/** Empty for a number that has a digit too few or too many: WhatsApp would open for nobody. */
export function whatsappOrderLink(number: string, text = ''): string {
  const digits = whatsappNumber(number)
  const isWhole = digits.startsWith('90') ? digits.length === 12 : digits.length >= 10
  return isWhole ? whatsappShareUrl(number, text) : ''
}

export function telLink(phone: string): string {
  const dialled = phone.replace(/[^\d+]/g, '')
  return dialled.length >= 7 ? `tel:${dialled}` : ''
}

export const instagramLink = (userName: string) =>
  userName && `${instagramProfileOrigin()}/${encodeURIComponent(userName)}`

export const mapsSearchLink = (place: string) =>
  place.trim() && `${MAPS_ORIGIN}/maps/search/?${new URLSearchParams({ api: '1', query: place.trim() })}`
