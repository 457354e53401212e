import { DEFAULT_SITE_TEXTS, type SiteTexts } from '#locale/site-texts/site-texts.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const siteTexts = collection<SiteTexts, ServiceId>('site-texts')

/** The staff site edits this record; until it has, nothing is overridden. */
export function currentSiteTexts(): SiteTexts {
  return siteTexts.get(SERVICE, 'current') ?? DEFAULT_SITE_TEXTS
}
