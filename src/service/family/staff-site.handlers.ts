import { ADMIN_SPECIAL_DAYS_PATH } from '#planning/special-days/special-day.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { readStaffDays } from '#service/planning/special-days.ts'
import { PLATFORM_STATUSES } from './platform-statuses.ts'

/** What the pages read from the staff site. It has no screens here, so only the settings file changes an answer. */
export const handlers: Handlers = {
  addresses: [
    openAddress('GET', '/api/brand', () => json({ pelora: {} }), { host: 'admin' }),
    openAddress('GET', '/api/social-platforms', () => json({ statuses: PLATFORM_STATUSES }), {
      host: 'admin',
    }),
    openAddress('GET', ADMIN_SPECIAL_DAYS_PATH, () => json({ items: readStaffDays() }), { host: 'admin' }),
  ],
}
