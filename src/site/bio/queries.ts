import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Locale } from '#core/config/locale.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { BioSettings } from './bio-settings.ts'
import { getBioClicks, getBioSettings, saveBioSettings } from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    bioPage: true
  }
}

export const bioSettingsQuery = () =>
  queryOptions({
    queryKey: ['bio-page'],
    // The editor says what stands on the page, which other screens fill.
    meta: { shows: ['bioPage', 'business', 'connections', 'products'] },
    queryFn: async () => (await getBioSettings()) ?? null,
  })

export const saveBioMutation = () =>
  mutationOptions({
    mutationFn: (data: BioSettings & { locale: Locale }) => saveBioSettings({ data }),
    meta: { changes: ['bioPage'] },
    retry: retryIfLost,
  })

export const bioClicksQuery = () =>
  queryOptions({
    queryKey: ['bio-clicks'],
    meta: { shows: ['bioPage'] },
    queryFn: () => getBioClicks(),
    staleTime: 300_000,
  })
