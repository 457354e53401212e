/*
 * Draws the head of the post page: the way back, the name, the pencil that opens the title form,
 * the platform titles and a link to the ads draft. The name comes from the shared editing state
 * while the text is open, so it follows each keystroke in the form. Whether the form is open is
 * kept here and also decides if the platform titles are explained.
 */
import { PencilLine } from 'lucide-react'
import { useRef, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { BackLink } from '#core/ui/page/BackLink.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isDraft } from '#posts/post.ts'
import { PlatformTitles } from './PlatformTitles.tsx'
import { TitleForm } from './TitleForm.tsx'

const UNNAMED = 'Yeni'
/** Beyond this, a title in full size would push the photo out of the first view. */
const LONG_NAME = 32

const TEXTS = defineTexts({
  tr: { rename: 'Başlığı değiştir', openAdsDraft: 'Reklam taslağını aç' },
  en: { rename: 'Change the title', openAdsDraft: 'Open ads draft' },
})

export function PostHead() {
  const { post, isTextOpen, own } = usePostDetail()
  const words = useTexts(TEXTS)
  const t = usePostWords()
  const pencil = useRef<HTMLButtonElement>(null)
  const [isRenaming, setRenaming] = useState(false)
  // Trimming comes before the fallback, so a title of spaces alone also becomes the placeholder. A
  // name of 32 characters still gets the large size on wide screens, one of 33 does not.
  const name = (isTextOpen ? own.valueOf('title') : post.productName)?.trim() || UNNAMED
  // Holds the checked address or something falsy, so the link below appears only for a draft whose
  // address passes safeHref.
  const adsDraft = isDraft(post.status) && safeHref(post.adsHandoffUrl)

  // Called by the form after a successful save. Focus goes back to the pencil because the focused
  // element may vanish with the form, which would leave keyboard users without a place on the
  // page.
  function closeForm() {
    setRenaming(false)
    pencil.current?.focus()
  }

  return (
    <header className="grid grid-cols-1 gap-2">
      <BackLink to="/posts" className="-mt-3 -mb-3.5 md:hidden">
        {t('feed.title')}
      </BackLink>
      <div className="flex items-center justify-between gap-2">
        <h1
          translate="no"
          className={cx('min-w-0 text-decision wrap-anywhere', name.length <= LONG_NAME && 'md:text-title')}
        >
          <BreakableName>{name}</BreakableName>
        </h1>
        {isTextOpen && (
          <Button
            ref={pencil}
            variant="ghost"
            size="icon"
            className="-my-1.5 -mr-3"
            aria-expanded={isRenaming}
            onClick={() => setRenaming(!isRenaming)}
          >
            <PencilLine />
            <span className="sr-only">{words.rename}</span>
          </Button>
        )}
      </div>
      {isTextOpen && isRenaming && <TitleForm onSaved={closeForm} />}
      <PlatformTitles explained={isRenaming} />
      {adsDraft && (
        <a href={adsDraft} className="ui-link justify-self-start">
          {words.openAdsDraft}
        </a>
      )}
    </header>
  )
}
