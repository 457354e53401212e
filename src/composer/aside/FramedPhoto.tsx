import { placeByHand } from '#composer/draft/crop-store.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { groundOf, marksOf } from '#composer/draft/draft.ts'
import { aspectRatioOf, frameOf, storyLineOf } from '#composer/draft/frame.ts'
import { automaticCropOf } from '#composer/layout/automatic-crop.ts'
import { layoutTextColor } from '#composer/layout/brand-layout.ts'
import { LayoutOverlay } from '#composer/layout/LayoutOverlay.tsx'
import { useBrandLayout } from '#composer/layout/use-brand-layout.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { CropPreview } from '#media/preview/CropPreview.tsx'
import { StoryTextLayer } from '#media/preview/StoryTextLayer.tsx'
import { useCrop, usePreviewBusy } from './wanted-preview.ts'

/** The worker draws one thing at a time, and the finished picture goes first. */
const OVERLAY_WAITS_MS = 200

const GRADING = defineTexts({ tr: 'Renk ve netlik ayarlanıyor', en: 'Adjusting colour and sharpness' })

/** The draft's photo as it will go out: framed, under its layout and its Story line. */
export function FramedPhoto({ alt, movable = false }: { alt: string; movable?: boolean }) {
  const gradingText = useTexts(GRADING)
  const draft = useDraft()
  const layout = useBrandLayout(draft)
  const crop = useCrop(draft, layout)
  const previewBusy = usePreviewBusy()

  const photo = draft.screenPhoto ?? draft.photo
  if (!photo) return null
  const { previewImage } = draft
  const { size } = frameOf(draft)
  const storyLine = storyLineOf(draft)

  // A finger moves the plain photo under a live layout. Once it rests, the finished picture covers both.
  const layers = (
    <>
      {draft.previewKey && (
        <LayoutOverlay
          layout={layout}
          size={size}
          photoSrc={photo}
          crop={crop}
          ground={draft.photoMeta?.ground}
          marks={marksOf(draft)}
          restMs={OVERLAY_WAITS_MS}
        />
      )}
      {previewImage && !previewBusy && <img src={previewImage} alt="" className="relative size-full" />}
      {storyLine && (
        <StoryTextLayer
          value={storyLine}
          color={layoutTextColor(layout)}
          onMove={(position) =>
            changeDraft({ storyText: { ...storyLine, ...position }, storyTextMoved: true })
          }
        />
      )}
    </>
  )

  return (
    <CropPreview
      src={photo}
      alt={alt}
      ground={groundOf(draft)}
      aspectRatio={aspectRatioOf(size)}
      crop={crop}
      onCropChange={(next) => placeByHand(next, crop)}
      // A cut-out's canvas is mostly room.
      automaticCrop={draft.picked?.cutAt ? automaticCropOf(draft, layout) : undefined}
      readOnly={!movable}
      grading={previewBusy && !previewImage}
      gradingText={gradingText}
      templateOverlay={layers}
    />
  )
}
