import type { Bilingual, Locale } from '#core/config/locale.ts'

/** What groups thousands, and the decimal point. */
const MARKS: Bilingual<[string, string]> = { tr: ['.', ','], en: [',', '.'] }
const KB = 1024
const MB = 1024 * KB

/** "4,4", or in English "4.4": always so many decimals. Written by hand for the reason that `wallText` in dates.ts gives. */
export function formatDecimal(value: number, locale: Locale, decimals = 1): string {
  const [thousands, point] = MARKS[locale]
  const shift = 10 ** decimals
  // 1.005 is a little less in the machine, and is rounded up all the same.
  const rounded = Math.round(Math.abs(value) * shift * (1 + Number.EPSILON)) / shift
  const [whole = '', part] = rounded.toFixed(decimals).split('.')
  const grouped = whole.replace(/\B(?=(?:\d{3}){1,7}$)/g, thousands)
  return `${value < 0 ? '-' : ''}${grouped}${part ? point + part : ''}`
}

/** "18.420", or in English "18,420". */
export function formatCount(count: number, locale: Locale): string {
  return formatDecimal(count, locale, 0)
}

/** "+38", "-2", "0". */
export function formatChange(change: number, locale: Locale): string {
  return `${change > 0 ? '+' : ''}${formatCount(change, locale)}`
}

/** Of a value from 0 to 100: "%4,4", or in English "4.4%". */
export function formatPercent(percent: number, locale: Locale, decimals = 0): string {
  const number = formatDecimal(percent, locale, decimals)
  return locale === 'en' ? `${number}%` : number.replace(/^-?/, '$&%')
}

/** Of lira: "1.250", with kuruş only where there are some: "12,50". */
export function formatAmount(amount: number, locale: Locale): string {
  return formatDecimal(amount, locale, Math.round(amount * 100) % 100 === 0 ? 0 : 2)
}

/** "1.250,50 TL", or in English "1,250.50 TL". */
export function formatMoney(amount: number, locale: Locale): string {
  return `${formatAmount(amount, locale)} TL`
}

/** "340 KB", "2,4 MB". */
export function formatBytes(bytes: number, locale: Locale): string {
  return bytes >= MB ? `${formatDecimal(bytes / MB, locale)} MB` : `${Math.max(1, Math.round(bytes / KB))} KB`
}

/** A cell of an imported file may hold megabytes. */
const LONGEST_TYPED = 100
const UNITS = /TL|TRY|l[iİ]ra|[₺%\s]/gi
const THOUSANDS_MARK = /(\d)[.,](?=\d{3}(?!\d))/g
const THOUSANDS_COMMA = /(\d),(?=\d{3}(?!\d))/g

/**
 * A number as a person types it: "1.250,50", "12,5 TL", "%20". A dot or comma before exactly three digits groups
 * thousands, any other is the decimal point. Undefined for a blank text and for whatever is no number. Where dots are
 * known to be decimal points, "89.900" is 89,90.
 */
export function readNumber(typed: string, hasDecimalDots = false): number | undefined {
  if (typed.length > LONGEST_TYPED) return undefined
  const thousands = hasDecimalDots ? THOUSANDS_COMMA : THOUSANDS_MARK
  const plain = typed.replace(UNITS, '').replace(thousands, '$1').replace(',', '.')
  return /^-?(?:\d{1,15}(?:\.\d*)?|\.\d+)$/.test(plain) ? Number(plain) : undefined
}
