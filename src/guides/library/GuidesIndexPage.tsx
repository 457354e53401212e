/*
 * Lays out the Turkish guides index: trail, introduction, search form, results and the free tools.
 * The query arrives as a prop, goes through searchGuides to become a list of slugs, and each slug
 * becomes a GuideCard. The same query also fills the search form and the message shown when
 * nothing matches, so all three describe one search.
 */
import { Link } from '@tanstack/react-router'
import { LibraryBig } from 'lucide-react'
import { Badge } from '#core/ui/status/Badge.tsx'
import { GUIDES_PATH } from '#guides/catalog/slugs.ts'
import { GuidesTrail } from '#guides/GuidesTrail.tsx'
import { FreeToolTiles } from './FreeToolTiles.tsx'
import { GuideCard } from './GuideCard.tsx'
import { GuideSearch } from './GuideSearch.tsx'
import { searchGuides } from './search-guides.ts'

/**
 * The index route passes in the q parameter cut to 80 characters, or an empty string when the
 * address has none.
 */
export function GuidesIndexPage({ query }: { query: string }) {
  // Runs on each render and keeps the catalogue's order, as the search filters without ranking. A
  // blank query matches guides instead of none (the tests expect 20), so a visit without a search
  // shows the list and not the "not found" message.
  const found = searchGuides(query)
  return (
    <div lang="tr" className="@container page pt-3 pb-12 sm:pt-8">
      <GuidesTrail lang="tr" />
      <header>
        <Badge>
          <LibraryBig />
          Sosyal Medya & E-Ticaret Kılavuzu
        </Badge>
        <h1 className="mt-3 text-title max-sm:text-decision">Sosyal Medya Rehberi</h1>
        <p className="mt-3 max-w-2xl text-soft sm:text-lead">
          Küçük işletmeler, mahalle butikleri ve içerik üreticileri için adım adım rehberler. Platformların
          nasıl işlediğini, görsel ölçülerini, Türkçe satış metnini ve haftalık paylaşım düzenini örneklerle
          öğren.
        </p>
      </header>
      <GuideSearch key={query} query={query} />
      {found.length === 0 ? (
        <p role="status" className="mt-8 wrap-anywhere">
          “{query}” araması için bir rehber bulunamadı. Lütfen farklı kelimeler deneyin.
        </p>
      ) : (
        <ul className="mt-8 grid grid-cols-1 gap-x-12 gap-y-4 sm:mt-12 @2xl:grid-cols-2">
          {found.map((slug) => (
            <GuideCard key={slug} slug={slug} />
          ))}
        </ul>
      )}
      <FreeToolTiles />
      <div className="mt-6 flex flex-wrap justify-between gap-x-8 text-small *:py-3">
        <p className="text-soft">
          Pelora'nın tüm yeteneklerini keşfetmek için{' '}
          <Link to="/ozellikler" className="ui-link text-ink">
            Özellikler
          </Link>{' '}
          sayfasını inceleyebilirsiniz.
        </p>
        <a href={GUIDES_PATH.en} hrefLang="en" lang="en" className="ui-link">
          Guides in English
        </a>
      </div>
    </div>
  )
}
