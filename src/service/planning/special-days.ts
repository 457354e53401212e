import type { Locale } from '#core/config/locale.ts'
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

/** A staff day's text is the staff's own. */
export const readyTextOf = (day: SpecialDay, locale: Locale) => DAY_TEXTS[day.key]?.[locale] ?? day.briefTr
