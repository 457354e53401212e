/*
 * Draws a link for each app in `FAMILY_APPS`, with icon, name and description in the language
 * given by `lang`. The link of the site being viewed is marked as current.
 */
import type { Locale } from '#core/config/locale.ts'
import type { FamilyProductKey } from '#site/chrome/site-links.ts'
import { FAMILY_APPS } from './family-apps.ts'

export interface AppsProps {
  lang: Locale
  /** The site that shows the menu. */
  current: FamilyProductKey
}

export function AppsMenuItems({ lang, current }: AppsProps) {
  // An entry without a `key` can't equal `current`, so it stays unmarked. `undefined` leaves
  // `aria-current` out of the element, and the tint depends on that attribute.
  return FAMILY_APPS.map((app) => (
    <a
      key={app.href}
      href={app.href}
      aria-current={app.key === current ? 'page' : undefined}
      className="ui-tool grid grid-cols-[auto_minmax(0,1fr)] gap-y-0.5 py-2 aria-[current]:bg-tint"
    >
      <app.icon />
      <span translate="no" className="notranslate">
        {lang === 'en' ? app.en : app.label}
      </span>
      <span className="col-start-2 text-smallest font-normal text-soft">
        {lang === 'en' ? app.descEn : app.desc}
      </span>
    </a>
  ))
}
