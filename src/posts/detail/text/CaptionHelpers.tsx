import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { useWriteOver } from '#core/typed/use-write-over.ts'
import { cx } from '#core/ui/cx.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isEditable } from '#posts/post.ts'
import { REWRITE_TITLE, RewriteBar } from './RewriteBar.tsx'

const CaptionLibrary = lazyPart(
  async () => (await import('#posts/caption-library/CaptionLibrary.tsx')).CaptionLibrary,
)

/** The line under the caption: the folded rewrite, and the ready texts. */
export function CaptionHelpers() {
  const { post, published, own, caption, busy } = usePostDetail()
  const title = useTexts(REWRITE_TITLE)
  const writeOver = useWriteOver()
  const [isOpen, setOpen] = useState(false)
  const canRewrite = isEditable(post.status)
  if (published) return null

  return (
    <div className="-my-2">
      <div className="flex flex-wrap items-center justify-between">
        {canRewrite && (
          <button
            type="button"
            className="ui-tool gap-1"
            aria-expanded={isOpen}
            onClick={() => setOpen(!isOpen)}
          >
            <ChevronDown className={cx('size-4 shrink-0', isOpen && 'rotate-180')} />
            {title}
          </button>
        )}
        <CaptionLibrary
          product={own.valueOf('title')}
          disabled={busy}
          onPick={(ready) => writeOver(caption.text, ready, caption.setText)}
        />
      </div>
      {canRewrite && isOpen && <RewriteBar />}
    </div>
  )
}
