/*
 * Lists links to the guides that exist in the given language.
 */
import { Link } from '@tanstack/react-router'
import type { Locale } from '#core/config/locale.ts'
import { GUIDE_SLUGS, guidePath } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'

const ROW = 'ui-row h-full text-small font-medium underline-offset-4 hover:underline'

export function GuideLinks({ lang }: { lang: Locale }) {
  // Each entry is a Turkish and English pair. A missing slug turns into an empty array, which
  // flatMap drops, so a guide without an English slug is left out of the English list.
  const slugs = GUIDE_SLUGS.flatMap(([tr, en]) => (lang === 'en' ? en : tr) ?? [])
  // Turkish links move inside the app through the router, while English ones are plain anchors
  // that load a document.
  return (
    <ul className="grid grid-cols-1 gap-x-8 border-t-2 border-ink sm:grid-cols-2">
      {slugs.map((slug) => (
        <li key={slug} className="border-b">
          {lang === 'en' ? (
            <a href={guidePath(slug, 'en')} className={ROW}>
              {GUIDE_TITLES[slug].title}
            </a>
          ) : (
            <Link to="/rehber/$slug" params={{ slug }} lang="tr" className={ROW}>
              {GUIDE_TITLES[slug].title}
            </Link>
          )}
        </li>
      ))}
    </ul>
  )
}
