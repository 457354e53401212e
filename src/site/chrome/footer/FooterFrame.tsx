/*
 * Gives every footer its outer element, rights line and room for a note.
 */
import type { ReactNode } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { PUBLIC_WORDS } from '#locale/dictionary/public-words.ts'

interface FooterFrameProps {
  /**
   * Sets both the language of the markup and that of the rights line.
   */
  lang: Locale
  /** Stands after the rights line. */
  note?: ReactNode
  children: ReactNode
}

export function FooterFrame({ lang, note, children }: FooterFrameProps) {
  return (
    <footer lang={lang} className="family-footer">
      <div className="@container page">
        {children}
        <div className="mt-8 flex min-h-14 flex-wrap items-center justify-between gap-x-6 border-t py-1">
          <p translate="no" className="notranslate py-2 text-smallest text-soft">
            {PUBLIC_WORDS[lang]['footer.rights']}
          </p>
          {note}
        </div>
      </div>
    </footer>
  )
}
