/*
 * Draws the draft's picture at its outgoing proportions, with the Story line laid over it in the
 * brand layout's text color. The composed preview is used once the draft has one, and the given
 * photo until then.
 */
import { useDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf, storyLineOf } from '#composer/draft/frame.ts'
import { layoutTextColor } from '#composer/layout/brand-layout.ts'
import { useBrandLayout } from '#composer/layout/use-brand-layout.ts'
import { cx } from '#core/ui/cx.ts'
import { StoryTextLayer } from '#media/preview/StoryTextLayer.tsx'

/** The picture as it will go out, small: on a phone the preview is far below. */
export function PhotoStamp({ photo }: { photo: string }) {
  const draft = useDraft()
  const layout = useBrandLayout(draft)
  const { size } = frameOf(draft)
  const storyLine = storyLineOf(draft)
  // Frames narrower than 4:5 fill the height and the others the width: 1080 by 1920 is about 0.56
  // and takes the full height, while 1080 by 1350 is exactly 0.8 and takes the full width.
  return (
    <div
      className={cx(
        'ui-photo absolute bottom-0 left-0',
        size.width / size.height < 0.8 ? 'h-full' : 'w-full',
      )}
      style={{ aspectRatio: aspectRatioOf(size) }}
    >
      <img src={draft.previewImage ?? photo} alt="" decoding="async" />
      {storyLine && <StoryTextLayer value={storyLine} color={layoutTextColor(layout)} />}
    </div>
  )
}
