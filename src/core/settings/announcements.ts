/*
 * Turns an untrusted list into at most ten announcements with readable text, dropping entries that
 * say nothing instead of failing on them.
 */
import { isRecord } from '#core/config/is-record.ts'
import { withoutInvisible } from '#locale/invisible.ts'
import { cleanSettingsText } from './normalize.ts'

export interface Announcement {
  id: string
  text: string
  source: 'maintenance' | 'site' | 'shared'
}

const MAX_ANNOUNCEMENTS = 10
/**
 * The `i` flag does not match İ with i, hence both in the class. The shorter phrase counts only
 * with an ellipsis, so a real text may contain it.
 */
const PLACEHOLDER = /güncellenm[iİ]ş duyuru metn[iİ]|duyuru metn[iİ](?:…|\.\.\.)/iu

/** Empty for what says nothing: no letter and no digit, or the placeholder of the staff's form. */
function sanitizeAnnouncementText(value: unknown): string {
  const text = typeof value === 'string' ? cleanSettingsText(withoutInvisible(value)).trim() : ''
  return /[\p{L}\p{N}]/u.test(text) && !PLACEHOLDER.test(text) ? text : ''
}

/**
 * Empty texts go before the cut, so they take up none of the ten places. A missing id comes from
 * the place among those kept: the second gets `b1`.
 */
export function normalizeAnnouncements(items: unknown[]): Announcement[] {
  return items
    .filter(isRecord)
    .map(({ id, text, source }) => ({ id, text: sanitizeAnnouncementText(text), source }))
    .filter(({ text }) => text)
    .slice(0, MAX_ANNOUNCEMENTS)
    .map(({ id, text, source }, place) => ({
      id: typeof id === 'string' ? id.slice(0, 48) : `b${place}`,
      text,
      source: source === 'maintenance' || source === 'site' ? source : 'shared',
    }))
}
