import type { Bilingual } from '#core/config/locale.ts'

export const BAD_PHONE_MESSAGE: Bilingual = {
  tr: 'Cep telefonunu 05XX XXX XX XX biçiminde yaz.',
  en: 'Write your mobile number as 05XX XXX XX XX.',
}

const digitsOf = (text: string) => text.replace(/\D/g, '')

/**
 * A Turkish mobile number as 905XXXXXXXXX, however it was written; empty for anything else. Where it was written with
 * its 0 or 90, digits that follow it are ignored.
 */
export function normalizeTrPhone(text: string): string {
  const digits = digitsOf(text).replace(/^00/, '')
  const national = /^(?:90|0)(5\d{9})/.exec(digits)?.[1] ?? /^5\d{9}$/.exec(digits)?.[0]
  return national ? `90${national}` : ''
}

/**
 * The same for a number that messages will be sent to. One with a digit too many is not taken, since what is left of it
 * may be a stranger's.
 */
export function readMobileNumber(text: string): string {
  return isPhoneNumber(text) && /^(?:0090|90|0)?5\d{9}$/.test(digitsOf(text)) ? normalizeTrPhone(text) : ''
}

/** Any number that can be dialled: a shop may have a landline, a 444 number or one abroad. */
export function isPhoneNumber(text: string): boolean {
  return /^\+?\d{7,15}$/.test(text.replace(/[\s()./-]/g, ''))
}

/** 0XXX XXX XX XX, or the text as it came. */
export function formatTrPhone(text: string): string {
  const groups = /^90(\d{3})(\d{3})(\d{2})(\d{2})$/.exec(normalizeTrPhone(text) || digitsOf(text))
  return groups ? `0${groups.slice(1).join(' ')}` : text
}
