/*
 * Links to the published copies of the post, one for each stored reference with a usable address,
 * and opens them in a new tab.
 */
import { ExternalLink } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const OPEN_ON = defineTexts({
  tr: (name: string) => `${name} gönderisini aç`,
  en: (name) => `Open on ${name}`,
})

export function LiveLinks() {
  const { post } = usePostDetail()
  const openOn = useTexts(OPEN_ON)
  // References whose address `safeHref` turns down are dropped here, before the length is tested,
  // so that a post with none left renders no empty grid.
  const copies = post.publishRefs.filter(({ url }) => safeHref(url))
  if (copies.length === 0) return null
  return (
    <div className="-mb-4 grid gap-x-8 sm:grid-cols-2">
      {copies.map(({ platform, url }) => (
        <a key={platform} href={safeHref(url)} target="_blank" rel="noreferrer" className="ui-tool">
          <ExternalLink /> {openOn(platformDisplayName(platform))}
        </a>
      ))}
    </div>
  )
}
