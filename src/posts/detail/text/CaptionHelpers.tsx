/*
 * Offers two ways to fill the caption: a rewrite bar that unfolds under its button, and a library
 * of ready texts whose pick goes straight into the current caption. Both are loaded lazily. The
 * whole line disappears once the post is published.
 */
import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isEditable } from '#posts/post.ts'

const CaptionLibrary = lazyPart(
  async () => (await import('#posts/caption-library/CaptionLibrary.tsx')).CaptionLibrary,
)

/**
 * Rendered only while unfolded, with a skeleton of its own as the fallback.
 */
const RewriteBar = lazyPart(async () => (await import('./RewriteBar.tsx')).RewriteBar)

const REWRITE = defineTexts({ tr: 'Yapay zekâ ile yeniden yaz', en: 'Rewrite with AI' })

/** The line under the caption: the folded rewrite, and the ready texts. */
export function CaptionHelpers() {
  const { post, published, own, caption, textActions, busy } = usePostDetail()
  // Serves twice: as the text of the fold button and as the accessible name of the bar it opens.
  const title = useTexts(REWRITE)
  // Whoever comes back while the text is being written sees why it takes no words.
  const [isOpen, setOpen] = useState(textActions.rewriting)
  // Governs the fold button and the bar together, so an open bar goes away when the status stops
  // being editable. The library does not depend on it.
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
          typed={caption.text}
          onPick={caption.setText}
        />
      </div>
      {canRewrite && isOpen && <RewriteBar title={title} fallback={<Skeleton className="mb-3 h-12" />} />}
    </div>
  )
}
