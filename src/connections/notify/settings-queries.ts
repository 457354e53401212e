import { mutationOptions, queryOptions } from '@tanstack/react-query'
import {
  getMarketingConsent,
  getNotifyPreferences,
  getReportMailSetting,
  saveNotifyPreferences,
  setMarketingConsent,
  setReportMailSetting,
} from './operations.ts'
import { DEFAULT_NOTIFY_PREFS, type NotifyKind, type NotifyPreferences } from './preferences.ts'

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

/** The whole map is saved, so it is read anew first: another tab may have changed another kind. */
export const notifyKindMutation = () =>
  mutationOptions({
    async mutationFn({ kind, on }: { kind: NotifyKind; on: boolean }) {
      const { prefs = DEFAULT_NOTIFY_PREFS } = await readPreferences()
      return saveNotifyPreferences({ data: { ...prefs, [kind]: on } })
    },
    meta: { changes: ['notifySwitches'] },
  })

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
    meta: { changes: ['reportMail'] },
  })
