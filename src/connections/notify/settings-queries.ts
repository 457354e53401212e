/*
 * Holds the queries and mutations behind the notification settings: push on this device, the
 * kinds, the marketing consent and the report mail. In `meta`, queries name the topics they show
 * and mutations those they change. Presses on the kinds share one mutation key, by which
 * `useNotifyKinds` finds those under way and lays them over the stored prefs.
 */
import { mutationOptions, queryOptions, useMutationState } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { disablePush, enablePush } from '#push/enable-push.ts'
import {
  getMarketingConsent,
  getNotifyPreferences,
  getReportMailSetting,
  saveNotifyPreferences,
  setMarketingConsent,
  setReportMailSetting,
} from './operations.ts'
import { DEFAULT_NOTIFY_PREFS, type NotifyPreferences, type NotifyPrefs } from './preferences.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    notifySwitches: true
    marketingConsent: true
    reportMail: true
  }
}

const readPreferences = (): Promise<NotifyPreferences> => getNotifyPreferences()

export const notifyPreferencesQuery = () =>
  queryOptions({
    queryKey: ['notify-pref'],
    meta: { shows: ['notifySwitches'] },
    queryFn: readPreferences,
    staleTime: 0,
  })

/** The switch is set before the device is asked, so a refusal puts it back, unless another device had it on. */
export const devicePushMutation = (wasOn: boolean | undefined) =>
  mutationOptions({
    async mutationFn(on: boolean, { client }) {
      if (!on) {
        // What the phone app still owes was asked for before.
        delete window.__peloraPushToken
        return disablePush()
      }
      await enablePush(() => void refreshTopics(client, ['notifySwitches'])).catch(async (error: unknown) => {
        // Only a known `false` is put back. With `undefined` the earlier state is not known, and
        // switching off could silence the person's other devices. A failure of this undo is
        // swallowed, so the caller still gets the error that `enablePush` gave.
        if (wasOn === false) await disablePush().catch(() => {})
        throw error
      })
    },
    retry: retryIfLost,
    meta: { changes: ['notifySwitches'] },
  })

/**
 * The mutation and the hook must use the same key, or the hook finds no pending press.
 */
const KINDS_KEY = ['notify-kinds']

/**
 * Asks the operation itself and not the query cache. Someone without stored prefs has every kind
 * on.
 */
const readKinds = async () => (await readPreferences()).prefs ?? DEFAULT_NOTIFY_PREFS

export const notifyKindMutation = () =>
  mutationOptions({
    mutationFn: overFresh(readKinds, (data) => saveNotifyPreferences({ data })),
    retry: retryIfLost,
    meta: { changes: ['notifySwitches'] },
    mutationKey: KINDS_KEY,
    scope: { id: 'notify-kinds' },
  })

/** As they will be once all that was pressed is stored. */
export function useNotifyKinds(stored = DEFAULT_NOTIFY_PREFS): NotifyPrefs {
  // A press that waits its turn in the mutation's scope is pending too, so it counts before it is
  // sent.
  const pressed = useMutationState({
    filters: { mutationKey: KINDS_KEY, status: 'pending' },
    select: ({ state }) => state.variables as NotifyPrefs,
  })
  // Later presses win: stored `new_order: true` under a pressed `new_order: false` gives false.
  // The empty target keeps the cached prefs from being written to.
  return Object.assign({}, stored, ...pressed)
}

export const marketingConsentQuery = () =>
  queryOptions({
    queryKey: ['marketing-consent'],
    meta: { shows: ['marketingConsent'] },
    queryFn: () => getMarketingConsent(),
    staleTime: 0,
  })

export const marketingConsentMutation = () =>
  mutationOptions({
    mutationFn: (granted: boolean) => setMarketingConsent({ data: { granted, source: 'settings' } }),
    retry: retryIfLost,
    meta: { changes: ['marketingConsent'] },
  })

export const reportMailQuery = () =>
  queryOptions({
    queryKey: ['report-mail'],
    meta: { shows: ['reportMail'] },
    queryFn: () => getReportMailSetting(),
  })

export const reportMailMutation = () =>
  mutationOptions({
    mutationFn: (on: boolean) => setReportMailSetting({ data: { on } }),
    retry: retryIfLost,
    meta: { changes: ['reportMail'] },
  })
