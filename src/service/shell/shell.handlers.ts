import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { ADS_HANDOFF_PATH, ADS_SIBLING_TODAY_URL } from '#core/config/family-links.ts'
import { isRecord } from '#core/config/is-record.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { normalizeAnnouncements } from '#core/settings/announcements.ts'
import { normalizeAppSettings } from '#core/settings/normalize.ts'
import { findActor } from '#service/accounts/actor.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { json, redirectTo } from '#service/http/answers.ts'
import { DATA_DIR } from '#service/store/data-dir.ts'

const SETTINGS_FILE = join(DATA_DIR, 'settings.json')

/**
 * Stands for the staff's console, and is read at each request. A file that is there but unreadable is a failure
 * and not "no settings": a slip of the editor must not end a maintenance.
 */
async function readSettingsFile(): Promise<Record<string, unknown>> {
  try {
    const content: unknown = JSON.parse(await readFile(SETTINGS_FILE, 'utf8'))
    if (isRecord(content)) return content
    throw new Error('It holds no object.')
  } catch (error) {
    if (isRecord(error) && error.code === 'ENOENT') return {}
    console.error(`${SETTINGS_FILE} cannot be read. ${String(error)}`)
    throw new Refusal({ tr: 'Site ayarları okunamadı.', en: 'The site’s settings could not be read.' }, 503)
  }
}

async function remoteConfig(): Promise<Response> {
  return json(normalizeAppSettings(await readSettingsFile()))
}

/** The settings' own announcement belongs to the product; a listed one to the site it names, or to both. */
async function announcements({ url }: Call): Promise<Response> {
  const file = await readSettingsFile()
  const { announcement, announcementEnabled } = normalizeAppSettings(file)
  const all = [
    ...(announcementEnabled ? [{ site: 'pelora', text: announcement }] : []),
    ...(Array.isArray(file.announcements) ? file.announcements.filter(isRecord) : []),
  ]
  const items = all
    .filter(({ site }) => !site || site === url.searchParams.get('site'))
    .map(({ site, text }) => ({ text, source: site ? 'site' : 'shared' }))
  return json({ items: normalizeAnnouncements(items) })
}

async function handOnToAds({ request }: Call): Promise<Response> {
  return redirectTo((await findActor(request.headers)) ? ADS_SIBLING_TODAY_URL : '/login')
}

export const handlers: Handlers = {
  addresses: [
    { host: 'sites', method: 'GET', path: '/api/remote-config', answer: remoteConfig },
    { host: 'sites', method: 'GET', path: '/api/announcements', answer: announcements },
    { host: 'sites', method: 'GET', path: ADS_HANDOFF_PATH, answer: handOnToAds },
  ],
}
