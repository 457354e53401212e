import { TriangleAlert } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { cx } from '#core/ui/cx.ts'
import { softHyphens } from '#core/ui/soft-hyphens.ts'
import { useTexts } from '#locale/use-locale.ts'
import { isDraft } from '#posts/post.ts'
import { usePostDetail } from './post-detail.ts'

const UNNAMED = 'Yeni'
/** Beyond this, a title in full size would fill a phone's screen. */
const LONG_NAME = 32

const TEXTS = defineTexts({
  tr: {
    noLocation: 'Konumsuz paylaşıldı',
    locationRefused: 'Konum Instagram tarafından kabul edilmedi, konumsuz paylaşıldı.',
    openAdsDraft: 'Reklam taslağını aç',
  },
  en: {
    noLocation: 'Published without location',
    locationRefused: 'Location was not accepted by Instagram, published without location.',
    openAdsDraft: 'Open ads draft',
  },
})

export function PostHead() {
  const { post } = usePostDetail()
  const texts = useTexts(TEXTS)
  const name = post.productName?.trim() || UNNAMED
  const adsDraft = isDraft(post.status) && safeHref(post.adsHandoffUrl)

  return (
    <header className="grid gap-3">
      <h1 className={cx('wrap-anywhere', name.length > LONG_NAME ? 'text-decision' : 'text-title')}>
        {softHyphens(name)}
      </h1>
      {(post.status === 'published_without_location' || post.locationWarning) && (
        <div role="note" className="flex gap-3 rounded bg-idle-ground p-3 text-small">
          <TriangleAlert className="shrink-0" />
          <div>
            <p className="font-bold">{texts.noLocation}</p>
            <p>{post.locationWarning || texts.locationRefused}</p>
          </div>
        </div>
      )}
      {adsDraft && (
        <a href={adsDraft} className="ui-link justify-self-start">
          {texts.openAdsDraft}
        </a>
      )}
    </header>
  )
}
