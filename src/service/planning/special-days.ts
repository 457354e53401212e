import type { Locale } from '#core/config/locale.ts'
import { addDays, daysBetween, turkeyDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import {
  parseAdminSpecialDays,
  type SpecialDay,
  upcomingSpecialDays,
} from '#planning/special-days/special-day.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { readSettingsFile } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { DAY_TEXTS } from './day-texts.ts'

export const readStaffDays = () => parseAdminSpecialDays({ items: readSettingsFile().specialDays })

/** The days that the shop's calendar lists, the staff's among them. */
export function specialDaysOf(workspaceId: WorkspaceId, today: string, days: number): SpecialDay[] {
  return upcomingSpecialDays(today, days, readStaffDays(), readShopSettings(workspaceId).hashtagTopics)
}

/** For how long before a special day shops speak of it. */
const SEASON_DAYS = 45
/** For how many days after it shops still do, a week at most. */
const GOES_ON: Record<string, number> = {
  yilbasi: 6,
  okul: 6,
  'ramazan-bayrami': 2,
  'kurban-bayrami': 3,
  'efsane-cuma': 2,
}
/** Each special day comes again within so many: "Anneler Günü" after 53 weeks at the latest. */
const MOST_DAYS_APART = 371

/** Unlike a question about a day, a post may mean the baker by "Ramazan" alone, and his street by "Cumhuriyet". */
const OF_RAMADAN = 'ayi boyunca pidesi kolisi paketi menusu'.split(' ').map((word) => `ramazan ${word}`)
const RAMADAN = ['iftar', 'sahur', 'ramazanlar', ...OF_RAMADAN]
/** What posts call a season beside the names of its days. */
const ALSO_CALLED: Record<string, string[]> = {
  ramazan: RAMADAN,
  'ramazan-arife': RAMADAN,
  yilbasi: ['yeni yil'],
  'yilbasi-gecesi': ['yilbasi'],
  okul: ['okullar acil', 'okula donus'],
}

/**
 * An offer for "yılbaşı" is for its eve. From 1 January on only what speaks of later still holds, and on that day itself
 * what tells who is open.
 */
const AFTER_NEW_YEARS_EVE =
  /yilbasi(?:ndan)? sonra|yilbasi[^.!?\n]*(?:devam ed|suruyor|\d (?:ocak|subat)|(?:ocak|subat|ay|hafta) (?:ayi|boyunca|sonu))/
const ON_NEW_YEARS_DAY = /yilbasi(?:nda)?(?: gunu)?(?: d[ae])? (?:aci[gk]|kapali)|^yilbasi$/m

/** By its last two words, as nobody writes more of "23 Nisan Ulusal Egemenlik ve Çocuk Bayramı". */
const namesOf = ({ key, tr, en }: SpecialDay) => [
  ...[tr, en].map((name) => plainLetters(name).split(' ').slice(-2).join(' ')),
  ...(ALSO_CALLED[key] ?? []),
]

/**
 * Tells whether a text is for a special day that is not near: "Sevgililer Günü hediyesi" in March. One that names days of
 * several seasons, or birthdays, suits them all.
 */
export function offSeasonReader(workspaceId: WorkspaceId): (text: string) => boolean {
  const today = turkeyDay(Date.now())
  const days = specialDaysOf(workspaceId, addDays(today, -7), MOST_DAYS_APART + 7)
    .filter(({ key, date }) => addDays(date, GOES_ON[key] ?? 0) >= today)
    .map((day) => {
      const ahead = daysBetween(today, day.date)
      const isAfterEve = day.key === 'yilbasi' && ahead <= 0
      if (!isAfterEve) return { names: namesOf(day), ahead }
      const still = ahead < 0 ? [AFTER_NEW_YEARS_EVE] : [AFTER_NEW_YEARS_EVE, ON_NEW_YEARS_DAY]
      return { names: [...ALSO_CALLED.yilbasi!, ...still], ahead }
    })
  return (text) => {
    const letters = plainLetters(text)
    const named = days.filter(({ names }) =>
      names.some((name) => (typeof name === 'string' ? letters.includes(name) : name.test(letters))),
    )
    const [next, last] = [named[0]?.ahead ?? 0, named.at(-1)?.ahead ?? 0]
    return next > SEASON_DAYS && last - next <= SEASON_DAYS && !letters.includes('dogum gunu')
  }
}

/** A staff day's text is the staff's own. */
export const readyTextOf = (day: SpecialDay, locale: Locale) => DAY_TEXTS[day.key]?.[locale] ?? day.briefTr
