/*
 * Lays out the legal and company pages: a title and text, with links to the other documents.
 * Whether a user is known decides if the navigation is a column beside the text on wide screens or
 * a row below it. In a sheet only the content is drawn.
 */
import { useLocation } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { useUser } from '#core/session/session.ts'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { PageLink } from '#site/chrome/PageLink.tsx'
import { legalNavLinks } from './legal-nav.ts'

const TEXTS = defineTexts({
  tr: { row: 'Yasal', side: 'Yasal belgeler', caption: 'Belgeler' },
  en: { row: 'Legal', side: 'Legal documents', caption: 'Documents' },
})

export interface FrameProps {
  /** A sheet has a title of its own and needs no navigation. */
  frame?: 'page' | 'sheet'
}

/**
 * `title` is required even for a sheet, where it isn't drawn.
 */
interface LegalPageLayoutProps extends FrameProps {
  title: ReactNode
  /** For a page that is in one language, whatever the reader's. */
  lang?: Locale
  children: ReactNode
}

/** The content keeps its place when the session answers; only the navigation moves. */
export function LegalPageLayout({ title, frame = 'page', lang, children }: LegalPageLayoutProps) {
  // True while no user is known. The hook has to run before the early return for sheets, since
  // React needs the same hooks in each render.
  const isBeside = !useUser()
  if (frame === 'sheet') return <div className="space-y-6">{children}</div>
  // The article comes first in the document, so on narrow screens the text stands above the links.
  // On large screens `LegalNav` moves itself to the left column by its order. `lang` marks the
  // article alone, as the navigation follows the reader's language.
  return (
    <div
      className={cx(
        'page grid grid-cols-1 gap-12 pt-6 pb-16',
        isBeside && 'sm:pt-12 lg:grid-cols-[15rem_1fr]',
      )}
    >
      <article lang={lang} className="max-w-prose">
        <h1 className="text-title">{title}</h1>
        <div className="mt-6">{children}</div>
      </article>
      <LegalNav isBeside={isBeside} />
    </div>
  )
}

/**
 * Both forms use the same list of links; `isBeside` changes the label, the caption and the
 * classes.
 */
function LegalNav({ isBeside }: { isBeside: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Drops one slash at the end, so that `/yasal/` still matches a link to `/yasal` below and that
  // link is shown bold.
  const path = useLocation({ select: ({ pathname }) => pathname.replace(/\/$/, '') })
  return (
    <nav
      aria-label={isBeside ? texts.side : texts.row}
      className={cx('border-t pt-4', isBeside && 'self-start lg:sticky lg:top-24 lg:-order-1 lg:border-0')}
    >
      {isBeside && <p className="mb-2 text-smallest text-soft">{texts.caption}</p>}
      <ul
        className={cx(
          'gap-x-6',
          isBeside ? 'grid grid-cols-2 md:grid-cols-3 lg:grid-cols-1' : 'flex flex-wrap',
        )}
      >
        {legalNavLinks(locale).map((link) => (
          <li key={link.label}>
            <PageLink
              {...link}
              className={cx(
                'flex min-h-11 items-center text-small underline-offset-6 hover:underline',
                isBeside && 'lg:min-h-9',
                path === (link.to ?? link.href) && 'font-bold underline decoration-3',
              )}
            />
          </li>
        ))}
      </ul>
    </nav>
  )
}
