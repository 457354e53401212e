import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { ShareCreditSetting } from '#business/business-profile.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import {
  getShareCredit,
  getSharedBusinessProfile,
  listAdsConnections,
  saveShareCredit,
} from './operations.ts'
import type { SettingsFields } from './settings-form.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    shareCredit: true
  }
}

export const shareCreditQuery = () =>
  queryOptions({
    queryKey: ['share-credit'],
    meta: { shows: ['shareCredit'] },
    queryFn: () => getShareCredit(),
  })

export const shareCreditMutation = () =>
  mutationOptions({
    mutationFn: (data: ShareCreditSetting) => saveShareCredit({ data }),
    meta: { changes: ['shareCredit'] },
    retry: retryIfLost,
    scope: { id: 'share-credit' },
  })

export const adsConnectionsQuery = () =>
  queryOptions({
    queryKey: ['ads-connections'],
    queryFn: () => listAdsConnections(),
    retry: false,
  })

export const sharedProfileQuery = () =>
  queryOptions({
    queryKey: ['ortak-profil'],
    queryFn: () => getSharedBusinessProfile(),
    staleTime: 60_000,
    retry: false,
  })

/** Takes the work itself, since a save of the form is several calls. It answers the edits that it has stored. */
export const saveFormMutation = () =>
  mutationOptions({
    mutationKey: ['settings-form'],
    mutationFn: (store: () => Promise<Partial<SettingsFields>>) => store(),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
