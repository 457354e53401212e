import type { Locale } from '#core/config/locale.ts'
import { turkeyDay } from '#locale/dates.ts'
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

const shortName = ({ tr }: SpecialDay) => plainLetters(tr).replace(/^dunya /, '')

/** Tells whether a text names a special day that is not near: "Sevgililer Günü hediyesi" in March. */
export function offSeasonReader(workspaceId: WorkspaceId): (text: string) => boolean {
  const today = turkeyDay(Date.now())
  const near = new Set(specialDaysOf(workspaceId, today, SEASON_DAYS).map(shortName))
  const names = specialDaysOf(workspaceId, today, 364).map(shortName)
  const far = names.filter((name) => !near.has(name))
  return (text) => {
    const letters = plainLetters(text)
    return far.some((name) => letters.includes(name))
  }
}

/** A staff day's text is the staff's own. */
export const readyTextOf = (day: SpecialDay, locale: Locale) => DAY_TEXTS[day.key]?.[locale] ?? day.briefTr
