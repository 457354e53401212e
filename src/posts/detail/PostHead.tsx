/*
 * Shows the head of a post: the way back on small screens, the name, a warning when it went out
 * without its location, and a link to the ads draft. It keeps no state; all of it follows from the
 * post.
 */
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { cx } from '#core/ui/cx.ts'
import { BackLink } from '#core/ui/page/BackLink.tsx'
import { softHyphens } from '#core/ui/soft-hyphens.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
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

/**
 * A name of 32 characters still gets the full title size, one of 33 the smaller style. For the
 * location warning either sign is enough, the status or a stored text, and the stored text goes
 * before the general sentence.
 */
export function PostHead() {
  const { post } = usePostDetail()
  const texts = useTexts(TEXTS)
  const t = useDictionary()
  // A name made only of spaces is trimmed to nothing and replaced as well.
  const name = post.productName?.trim() || UNNAMED
  // False for a post that is not a draft; the link appears only when safeHref gives back an
  // address.
  const adsDraft = isDraft(post.status) && safeHref(post.adsHandoffUrl)

  return (
    <header className="grid gap-3">
      <BackLink to="/posts" className="-mt-3 -mb-4 md:hidden">
        {t('feed.title')}
      </BackLink>
      <h1 className={cx('wrap-anywhere', name.length > LONG_NAME ? 'text-decision' : 'text-title')}>
        {softHyphens(name)}
      </h1>
      {(post.status === 'published_without_location' || post.locationWarning) && (
        <Notice role="note" tone="warning" title={texts.noLocation}>
          {post.locationWarning || texts.locationRefused}
        </Notice>
      )}
      {adsDraft && (
        <a href={adsDraft} className="ui-link justify-self-start">
          {texts.openAdsDraft}
        </a>
      )}
    </header>
  )
}
