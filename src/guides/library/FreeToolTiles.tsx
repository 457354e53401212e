/*
 * Renders the block of free tools as a titled section with a link to the full tools page and one
 * tile per tool. The catalogue supplies slug, name and description for the Turkish locale, and
 * each slug goes back through toolPath with that same locale to make the tile's address.
 */
import { Link } from '@tanstack/react-router'
import { ArrowRight } from 'lucide-react'
import { toolPath } from '#guides/catalog/slugs.ts'
import { toolsIn } from '#guides/catalog/tools.ts'

export function FreeToolTiles() {
  // Both calls below must keep the same locale, or Turkish names would lead to addresses built for
  // another language. The tiles are plain anchors, so following one loads a new document, while
  // the heading's Link navigates through the router.
  return (
    <section className="mt-12">
      <div className="flex flex-wrap items-baseline justify-between gap-x-8 border-b-2 border-ink pb-1">
        <h2 className="text-section">Ücretsiz Sosyal Medya Araçları</h2>
        <Link to="/araclar" className="ui-link flex min-h-11 items-center gap-2">
          Tüm Araçlar
          <ArrowRight className="size-4" />
        </Link>
      </div>
      <ul className="grid grid-cols-1 gap-x-12 @2xl:grid-cols-2">
        {toolsIn('tr').map(({ slug, name, description }) => (
          <li key={slug} className="border-b">
            <a href={toolPath(slug, 'tr')} className="ui-row block py-4">
              <span className="ui-link">{name}</span>
              <span className="mt-1 line-clamp-2 text-small text-soft">{description}</span>
            </a>
          </li>
        ))}
      </ul>
    </section>
  )
}
