import type { Locale } from '#core/config/locale.ts'
import type { ReferralInfo } from './invite-code.ts'

export function inviteShareText(locale: Locale, { link, code }: Pick<ReferralInfo, 'link' | 'code'>): string {
  return locale === 'en'
    ? `I use Pelora to turn product photos into ready-to-post social media content. Join with my link: ${link} (invite code: ${code})`
    : `Ürün fotoğraflarımı Pelora ile hazır sosyal medya paylaşımına çeviriyorum. Benim bağlantımla katıl: ${link} (davet kodu: ${code})`
}

export function smsShareUrl(phone: string, text: string): string {
  return `sms:${phone.replace(/[^\d+]/g, '')}?body=${encodeURIComponent(text)}`
}

/** A Turkish number in its national form gets the country's code. Without a number, WhatsApp asks for whom. */
export function whatsappShareUrl(phone: string, text: string): string {
  const number = phone
    .replace(/\D/g, '')
    .replace(/^00/, '')
    .replace(/^0\d{10}$/, '9$&')
    .replace(/^5\d{9}$/, '90$&')
  return `https://wa.me/${number}?text=${encodeURIComponent(text)}`
}
