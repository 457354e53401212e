import type { Locale } from '#core/config/locale.ts'

const twoDigits = (value: number) => String(value).padStart(2, '0')

/**
 * A conversation keeps the device's time zone, as the platforms' own apps do. By hand, as in `locale/dates.ts`: the
 * first time that a browser formats takes a cheap phone a tenth of a second.
 */
export function formatDeviceTime(
  time: string,
  locale: Locale,
  style: 'full' | 'withoutYear' = 'full',
): string {
  const date = new Date(time)
  if (Number.isNaN(date.getTime())) return ''
  const [day, month, hours, minutes] = [
    date.getDate(),
    date.getMonth() + 1,
    date.getHours(),
    date.getMinutes(),
  ].map(twoDigits)
  const clock = `${hours}:${minutes}`
  if (style === 'withoutYear')
    return locale === 'en' ? `${day}/${month}, ${clock}` : `${day}.${month} ${clock}`
  const year = date.getFullYear()
  return locale === 'en' ? `${day}/${month}/${year}, ${clock}` : `${date.getDate()}.${month}.${year} ${clock}`
}
