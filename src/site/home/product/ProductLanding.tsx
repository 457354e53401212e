import { useEffect } from 'react'
import { AdSlot } from '#ads/AdSlot.tsx'
import { isLocale, type Locale } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'
import { setSiteLang } from '#site/chrome/site-lang.ts'
import { IslandContent } from '#site/home/landing-modules.ts'
import { StaticIsland } from '#site/home/StaticIsland.tsx'
import type { IslandName } from './IslandContent.tsx'
import { LandingHeader } from './LandingHeader.tsx'

/** The footer's link to the other language has no handler in a kept island, and following it is a choice. */
function keepFollowedLanguage({ target }: MouseEvent): void {
  const lang = (target as Element).closest('footer a[hreflang]')?.getAttribute('hreflang')
  if (isLocale(lang)) setSiteLang(lang)
}

/** Only the header and the ads are live. The address fixes the locale of every path that shows this page. */
export function ProductLanding({ forcedLang }: { forcedLang?: Locale }) {
  const { locale } = useLocale()
  const lang = forcedLang ?? locale
  const island = (name: IslandName) => (
    <StaticIsland key={`${name}-${lang}`} lang={lang}>
      <IslandContent name={name} lang={lang} />
    </StaticIsland>
  )

  useEffect(() => {
    document.addEventListener('click', keepFollowedLanguage)
    return () => document.removeEventListener('click', keepFollowedLanguage)
  }, [])

  return (
    <div lang={lang} data-landing="pelora" className="pelora-page">
      <LandingHeader lang={lang} />
      <AdSlot publicPage rail />
      <main>
        <div className="page pb-18 lg:pb-28">
          {island('opening')}
          <section aria-labelledby="examples" className="mt-18 lg:mt-28">
            {island('examplesHead')}
            <AdSlot publicPage />
            {island('examples')}
          </section>
          {island('closing')}
        </div>
      </main>
      <AdSlot publicPage rail order={2} />
      {island('footer')}
    </div>
  )
}
