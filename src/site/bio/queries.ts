import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { type BioSettings, editedSettingsOf } from './bio-settings.ts'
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
    // Its name may have been given on another device, and without one this page saves nothing.
    refetchOnWindowFocus: 'always',
  })

const NO_PAGE: BioSettings = { slug: '', enabled: false, whatsapp: '' }

const readEdited = async () => editedSettingsOf((await getBioSettings()) ?? NO_PAGE)

export const saveBioMutation = () =>
  mutationOptions({
    mutationFn: overFresh(readEdited, (page) => saveBioSettings({ data: { ...page, locale: pageLocale() } })),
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
