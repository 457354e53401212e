import type { Locale } from '#core/config/locale.ts'

const TAGS = { tr: 'tr-TR', en: 'en-GB' }

const STYLES = {
  full: { dateStyle: 'short', timeStyle: 'short' },
  withoutYear: { day: '2-digit', month: '2-digit', hour: '2-digit', minute: '2-digit' },
} as const

const formats = new Map<string, Intl.DateTimeFormat>()

/** A conversation keeps the device's time zone, as the platforms' own apps do. */
export function formatDeviceTime(time: string, locale: Locale, style: keyof typeof STYLES = 'full'): string {
  const instant = Date.parse(time)
  if (Number.isNaN(instant)) return ''
  const format = formats.get(locale + style) ?? new Intl.DateTimeFormat(TAGS[locale], STYLES[style])
  formats.set(locale + style, format)
  const written = format.format(instant)
  // Without a year, Turkish is given a slash where it writes a dot.
  return locale === 'tr' ? written.replace('/', '.') : written
}
