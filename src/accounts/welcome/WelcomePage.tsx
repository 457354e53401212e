/*
 * Draws one page of the welcome: a mark with the page's label, a title, and a list of features
 * with their icons. All pages are in the document side by side, so isCurrent decides which of them
 * assistive technology may read.
 */
import type { Desk } from '#core/config/desk.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { BrandMark } from '#site/brand/BrandMark.tsx'
import type { FeaturePage } from './feature-pages.ts'
import { WELCOME_TITLE_ID } from './welcome-texts.ts'

interface WelcomePageProps {
  desk: Desk
  page: FeaturePage
  /**
   * Must hold for one page at a time, because the current page's title carries the id that names
   * the sheet, and an id may stand only once in a document.
   */
  isCurrent: boolean
}

export function WelcomePage({ desk, page, isCurrent }: WelcomePageProps) {
  const { locale } = useLocale()
  // The product shows its brand mark and an uppercase label, any other desk its site mark and its
  // name as written. The uppercase follows the locale because Turkish turns i into İ and English
  // into I.
  const isProduct = desk === 'pelora'
  return (
    <div aria-hidden={!isCurrent} className="w-full shrink-0 snap-start">
      <p className="flex items-center gap-2 text-smallest font-bold tracking-wide text-primary">
        {isProduct ? <BrandMark className="size-6" /> : <SiteMark site={desk} className="size-6" />}
        {isProduct ? page.label.toLocaleUpperCase(locale) : page.label}
      </p>
      <h2 id={isCurrent ? WELCOME_TITLE_ID : undefined} className="mt-3 text-decision">
        {page.title}
      </h2>
      <ul className="mt-4 flex flex-col gap-3">
        {page.rows.map(({ icon: Icon, title, text }) => (
          <li key={title} className="flex items-center gap-3">
            <span className="grid size-10 shrink-0 place-items-center rounded bg-tint text-primary">
              <Icon />
            </span>
            <p className="min-w-0 text-small text-soft">
              <strong className="block font-semibold text-ink">{title}</strong>
              {text}
            </p>
          </li>
        ))}
      </ul>
    </div>
  )
}
