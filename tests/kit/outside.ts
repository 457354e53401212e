import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { HOSTS, isFamilyHost } from '#core/config/hosts.ts'
import type { App } from './app-client.ts'

export const cookieBanner = (page: Page) =>
  page.getByRole('region', { name: /Çerez bildirimi|Cookie notice/ })

export function answerBanner(page: Page, name: 'Reddet' | 'Kabul et'): Promise<void> {
  return cookieBanner(page).getByRole('button', { name }).click()
}

/** Records from now on what the visitor's pages ask for, and of whom. */
export function recordRequests(page: Page) {
  const all: URL[] = []
  page.context().on('request', (request) => {
    if (request.url().startsWith('http')) all.push(new URL(request.url()))
  })
  return {
    all,
    foreign: () => all.filter(({ host }) => !isFamilyHost(host)).map(String),
    /** The paths asked of the sandbox, which plays the other firms; each once, sorted. */
    standIns: () =>
      [
        ...new Set(all.filter(({ hostname }) => hostname === HOSTS.sandbox).map((url) => url.pathname)),
      ].toSorted(),
  }
}

/** Our own events in the data layer, without the prefix that marks them. */
export function trackedEvents(page: Page): Promise<Record<string, unknown>[]> {
  return page.evaluate(() =>
    (window.dataLayer as { event?: string }[]).flatMap((entry) =>
      entry.event?.startsWith('pelora_') ? [{ ...entry, event: entry.event.slice('pelora_'.length) }] : [],
    ),
  )
}

export function setStaffSettings(app: App, settings: object): void {
  writeFileSync(join(app.facts.dataDir, 'settings.json'), JSON.stringify(settings))
}
