/*
 * Shows a caption with its line breaks kept and its hashtags in a paragraph below, which is left
 * out when there are none.
 */
import { langOf } from '#locale/letters.ts'
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export function CaptionText({ caption, hashtags }: TaggedCaption) {
  return (
    <div translate="no" className="grid grid-cols-1 gap-2 text-small wrap-anywhere">
      <p lang={langOf(caption)} className="whitespace-pre-line">
        {caption}
      </p>
      {hashtags.length > 0 && <p className="text-soft">{hashtags.join(' ')}</p>}
    </div>
  )
}
