import { useLocation } from '@tanstack/react-router'
import { currentUrl } from '#core/browser/current-request.ts'
import type { Locale } from '#core/config/locale.ts'
import { alternateLanguageHref } from '#site/chrome/language-links.ts'
import { setSiteLang } from '#site/chrome/site-lang.ts'

/** From a page in `lang`. Following it is a choice, or the next page would send the visitor back to the stored one. */
export function OtherLanguageLink({ lang }: { lang: Locale }) {
  const pathname = useLocation({ select: (location) => location.pathname })
  const other = lang === 'en' ? 'tr' : 'en'
  return (
    <a
      href={alternateLanguageHref({ pathname, search: new URL(currentUrl()).search }, lang)}
      hrefLang={other}
      lang={other}
      className="ui-link flex min-h-11 items-center text-small"
      onClick={() => setSiteLang(other)}
    >
      {other === 'en' ? 'English' : 'Türkçe'}
    </a>
  )
}
