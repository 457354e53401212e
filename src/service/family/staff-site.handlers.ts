import { ADMIN_SPECIAL_DAYS_PATH } from '#planning/special-days/special-day.ts'
import type { Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'
import { readStaffDays } from '#service/planning/special-days.ts'
import { PLATFORM_STATUSES } from './platform-statuses.ts'

/** What the pages read from the staff site. It has no screens here, so only the settings file changes an answer. */
export const handlers: Handlers = {
  addresses: [
    { host: 'admin', method: 'GET', path: '/api/brand', guard: 'open', answer: () => json({ pelora: {} }) },
    {
      host: 'admin',
      method: 'GET',
      path: '/api/social-platforms',
      guard: 'open',
      answer: () => json({ statuses: PLATFORM_STATUSES }),
    },
    {
      host: 'admin',
      method: 'GET',
      path: ADMIN_SPECIAL_DAYS_PATH,
      guard: 'open',
      answer: () => json({ items: readStaffDays() }),
    },
  ],
}
