/*
 * Answers what the sites' shell asks for at its start: the settings, and the announcements for one
 * site. Both come from the settings file at each call, so an edit shows with the next request. The
 * report adds a line when the file holds something that cannot be understood.
 */
import { isRecord } from '#core/config/is-record.ts'
import { normalizeAnnouncements } from '#core/settings/announcements.ts'
import { normalizeAppSettings } from '#core/settings/normalize.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { readAppSettings, readSettingsFile, settingsFault } from '#service/settings-file.ts'

const remoteConfig = () => json(readAppSettings())

/** The settings' own announcement belongs to the product; a listed one to the site it names, or to both. */
function announcements({ url }: Call): Response {
  // Read once for both uses: the normalized settings give the product's own announcement, the raw
  // content gives the list.
  const file = readSettingsFile()
  const { announcement, announcementEnabled } = normalizeAppSettings(file)
  const all = [
    ...(announcementEnabled ? [{ site: 'pelora', text: announcement }] : []),
    ...(Array.isArray(file.announcements) ? file.announcements.filter(isRecord) : []),
  ]
  // An entry without a site passes for everyone and is marked as shared. A request that names no
  // site gets just those.
  const items = all
    .filter(({ site }) => !site || site === url.searchParams.get('site'))
    .map(({ site, text }) => ({ text, source: site ? 'site' : 'shared' }))
  return json({ items: normalizeAnnouncements(items) })
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', '/api/remote-config', remoteConfig),
    openAddress('GET', '/api/announcements', announcements),
  ],
  // Without a fault this is an empty list, and the service's report leaves the section out.
  report: () => [settingsFault()?.en ?? []].flat(),
}
