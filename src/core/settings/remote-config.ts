/*
 * Loads the staff's settings and the announcements from the server. Settings are polled,
 * normalised and put into the page's stores, where components read them; announcements are an
 * ordinary query per desk. Both go through one fetch that rejects a bad status or an answer that
 * is no record.
 */
import { queryOptions } from '@tanstack/react-query'
import { apiUrl } from '#core/config/build-env.ts'
import type { Desk } from '#core/config/desk.ts'
import { isRecord } from '#core/config/is-record.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { normalizeAnnouncements } from './announcements.ts'
import { appSettingsAskedStore, appSettingsStore } from './app-settings-store.ts'
import { normalizeAppSettings, sameAppSettings } from './normalize.ts'

const REMOTE_CONFIG_POLL_MS = 600_000

async function fetchRecord(path: string): Promise<Record<string, unknown>> {
  const response = await fetchJson(apiUrl(path), {
    cache: 'no-store',
    headers: { accept: 'application/json' },
  })
  if (!response.ok) throw new Error(String(response.status))
  const answer: unknown = await response.json()
  if (!isRecord(answer)) throw new Error('The answer is no record.')
  return answer
}

/** Keeps the page's settings current until `signal` ends it. After any failure the last good ones stay. */
export function followRemoteConfig(onChange: () => void, signal: AbortSignal): void {
  // Minus infinity makes a page that was opened hidden load as soon as it is shown.
  let lastStart = -Infinity

  async function load() {
    // Returns before the start is noted, so a skipped poll still counts as due when the page is
    // seen again.
    if (document.hidden) return
    const start = Date.now()
    lastStart = start
    const settings = await fetchRecord('/api/remote-config').then(normalizeAppSettings, () => undefined)
    // A newer load has begun meanwhile, and its answer is the one to keep.
    const isOvertaken = start !== lastStart
    if (signal.aborted || isOvertaken) return
    // An equal record is not set again, which spares subscribers and the `onChange` refresh at
    // each poll.
    if (settings && !sameAppSettings(settings, appSettingsStore.get())) {
      appSettingsStore.set(settings)
      onChange()
    }
    // Reached after a failure too, or whoever waits for the first answer would wait on.
    appSettingsAskedStore.set(true)
  }

  function loadIfDue() {
    // Coming back four minutes after the last start loads nothing; after eleven it loads at once.
    if (Date.now() - lastStart >= REMOTE_CONFIG_POLL_MS) void load()
  }

  const timer = setInterval(() => void load(), REMOTE_CONFIG_POLL_MS)
  signal.addEventListener('abort', () => clearInterval(timer))
  document.addEventListener('visibilitychange', loadIfDue, { signal })
  void load()
}

export const announcementsQuery = (desk: Desk) =>
  queryOptions({
    queryKey: ['announcement-band', desk],
    async queryFn() {
      const { items } = await fetchRecord(`/api/announcements?site=${desk}`)
      // Fails the query instead of giving an empty list, which would read as nothing to announce
      // and keep the band from its fallback.
      if (!Array.isArray(items)) throw new Error('The answer has no items.')
      return normalizeAnnouncements(items)
    },
    staleTime: 300_000,
    refetchInterval: REMOTE_CONFIG_POLL_MS,
  })
