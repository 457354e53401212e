import { Link } from '@tanstack/react-router'
import { useLocale } from '#locale/use-locale.ts'

/** Leads to the form in the reader's language, whatever the language of the sentence around it. */
export function ContactLink({ children }: { children: string }) {
  return (
    <Link to={useLocale().locale === 'en' ? '/contact' : '/iletisim'} className="ui-link text-ink">
      {children}
    </Link>
  )
}
