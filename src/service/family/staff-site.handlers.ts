import { defaultPlatformStatuses } from '#connections/platform-statuses.ts'
import type { Handlers } from '#service/feature.ts'
import { json } from '#service/http/answers.ts'

/** What the pages read from the staff site. It has no screens here, so it answers as one where nothing was set. */
export const handlers: Handlers = {
  addresses: [
    { host: 'admin', method: 'GET', path: '/api/brand', answer: () => json({ pelora: {} }) },
    {
      host: 'admin',
      method: 'GET',
      path: '/api/social-platforms',
      answer: () => json({ statuses: defaultPlatformStatuses() }),
    },
  ],
}
