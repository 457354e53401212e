/*
 * Query and mutation options for the settings screens, on top of the server operations. The topics
 * in `meta` tie changes to queries: the share credit query shows the topic that its mutation
 * changes. The credit is saved one box at a time over freshly read values, while the form brings
 * its own saving function.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { ShareCreditSetting } from '#business/business-profile.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import {
  getShareCredit,
  getSharedBusinessProfile,
  listAdsConnections,
  saveShareCredit,
} from './operations.ts'
import type { SettingsFields } from './settings-form.ts'

/**
 * Adds the topic to the shared `Topics` type, so that the `meta` entries below can name it.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    shareCredit: true
  }
}

export const shareCreditQuery = () =>
  queryOptions({
    queryKey: ['share-credit'],
    meta: { shows: ['shareCredit'] },
    // Wrapped in a function so that the query's context isn't handed to the server operation as
    // its argument.
    queryFn: () => getShareCredit(),
  })

/** Both boxes as they shall be shown meanwhile, and which of them was pressed. */
type CreditPress = ShareCreditSetting & { pressed: keyof ShareCreditSetting }

/**
 * Gets both boxes although the mutation passes just one. Instagram can't stay on without the
 * credit: enabled false with Instagram true is stored as false and false.
 */
const saveCredit = overFresh(getShareCredit, ({ enabled, instagram }) =>
  saveShareCredit({ data: { enabled, instagram: enabled && instagram } }),
)

export const shareCreditMutation = () =>
  mutationOptions({
    // Sends on the pressed box alone, so an outdated view of the other can't overwrite it. The
    // shared `scope` makes quick presses run one after another.
    mutationFn: ({ pressed, ...boxes }: CreditPress) => saveCredit({ [pressed]: boxes[pressed] }),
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

/**
 * An answer counts as fresh for 60 seconds, so opening the card again within that time asks
 * nothing. A failure is reported at once, without a retry.
 */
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
    // A retry calls `store` again from its start, so the function must bear being run twice.
    mutationFn: (store: () => Promise<Partial<SettingsFields>>) => store(),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
