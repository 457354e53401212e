import { useLocation } from '@tanstack/react-router'
import type { Locale } from '#core/config/locale.ts'
import { alternateLanguageHref } from '#site/chrome/language-links.ts'
import { setSiteLang } from '#site/chrome/site-lang.ts'

/** From a page in `lang`. Following it is a choice, or the next page would send the visitor back to the stored one. */
export function OtherLanguageLink({ lang }: { lang: Locale }) {
  const path = useLocation({ select: (location) => location.pathname })
  const other = lang === 'en' ? 'tr' : 'en'
  return (
    <a
      href={alternateLanguageHref(path, lang)}
      hrefLang={other}
      lang={other}
      className="ui-link flex min-h-11 items-center text-small"
      onClick={() => setSiteLang(other)}
    >
      {other === 'en' ? 'English' : 'Türkçe'}
    </a>
  )
}
