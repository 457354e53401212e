/*
 * Shows the text a post went out with, with tabs when platforms differ. Below it, any words typed
 * here that were not saved are kept visible.
 */
import { useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformPostText } from '#platforms/caption/combined-caption.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CaptionTabs } from './CaptionTabs.tsx'

const NOT_KEPT = defineTexts({
  tr: 'Buradaki değişiklik kaydedilmedi; yayındaki metin farklı olabilir.',
  en: 'The change you see here was not saved; the published text may differ.',
})

export function PublishedText() {
  // Two captions meet here: caption.text is the one shown as published for the current tab, while
  // own.caption includes unsaved edits and is compared with post.caption to detect them. A hashtag
  // edit alone is enough to bring up the notice.
  const { post, isBareStory, caption, own } = usePostDetail()
  const notKept = useTexts(NOT_KEPT)
  const id = useId()
  if (isBareStory) return null

  return (
    <div className="grid grid-cols-1 gap-1.5 wrap-anywhere whitespace-pre-line">
      <CaptionTabs controls={id} />
      <p id={id} translate="no" lang={langOf(caption.text)}>
        {caption.text}
      </p>
      <p translate="no" className="text-small text-soft">
        {caption.hashtags}
      </p>
      {/* The post went out from another tab, or by its plan, while somebody was typing here. */}
      {(own.caption !== post.caption || own.changes.hashtags) && (
        <Notice role="status" title={notKept} className="mt-2">
          <p translate="no">
            {platformPostText({ caption: own.caption, hashtags: own.valueOf('hashtags') })}
          </p>
        </Notice>
      )}
    </div>
  )
}
