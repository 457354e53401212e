/*
 * Builds the invite message in the chosen language and the address that opens an SMS with it.
 */
import type { Locale } from '#core/config/locale.ts'
import type { ReferralInfo } from './invite-code.ts'

export function inviteShareText(locale: Locale, { link, code }: Pick<ReferralInfo, 'link' | 'code'>): string {
  return locale === 'en'
    ? `I use Pelora to turn product photos into ready-to-post social media content. Join with my link: ${link} (invite code: ${code})`
    : `Ürün fotoğraflarımı Pelora ile hazır sosyal medya paylaşımına çeviriyorum. Benim bağlantımla katıl: ${link} (davet kodu: ${code})`
}

export function smsShareUrl(phone: string, text: string): string {
  // Encoding keeps an & or # in the text from ending the body early. For the phone, only digits
  // and plus signs remain.
  return `sms:${phone.replace(/[^\d+]/g, '')}?body=${encodeURIComponent(text)}`
}
