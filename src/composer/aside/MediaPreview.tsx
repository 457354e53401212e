import { changeCrop, useCrop } from '#composer/draft/crop-store.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf } from '#composer/draft/frame.ts'
import { layoutTextColor } from '#composer/layout/brand-layout.ts'
import { useBrandLayout } from '#composer/layout/customization-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { CropPreview } from '#media/preview/CropPreview.tsx'
import { StoryTextLayer } from '#media/preview/StoryTextLayer.tsx'
import { TemplateOverlayCanvas } from '#media/preview/TemplateOverlayCanvas.tsx'
import { useLivePreview } from './use-live-preview.ts'

/** The worker draws one thing at a time, and the finished picture goes first. */
const OVERLAY_WAITS_MS = 200

const GRADING = defineTexts({ tr: 'Renk ve netlik ayarlanıyor', en: 'Adjusting colour and sharpness' })

interface MediaPreviewProps {
  /** Describes the picture while the product has no name. */
  title: string
  /** A feed picture is looked at as a Story: whole, in the middle, and not to be moved. */
  feedAsStory: boolean
}

export function MediaPreview({ title, feedAsStory }: MediaPreviewProps) {
  const gradingText = useTexts(GRADING)
  const draft = useDraft()
  const crop = useCrop(draft)
  const layout = useBrandLayout(draft)
  const { previewBusy } = useLivePreview()

  const photo = draft.screenPhoto ?? draft.photo
  const { videoUrl, videoCover, previewImage, storyText } = draft
  const { size, storyMode } = frameOf(draft)
  const alt = draft.productName || title

  if (videoUrl) {
    return (
      <CropPreview
        mediaKind="video"
        src={videoCover ?? videoUrl}
        videoSrc={videoUrl}
        alt={alt}
        aspectRatio="9 / 16"
      />
    )
  }
  if (!photo) return null

  // A finger moves the plain photo under a live layout. Once it rests, the finished picture covers both.
  const layers = (
    <>
      {layout.useBuiltInLayout && draft.previewKey && (
        <TemplateOverlayCanvas
          layoutId={layout.layoutId}
          companyData={layout.details}
          logoUrl={layout.logoUrl}
          size={size}
          photoSrc={photo}
          crop={crop}
          restMs={OVERLAY_WAITS_MS}
        />
      )}
      {previewImage && !previewBusy && <img src={previewImage} alt="" className="relative size-full" />}
      {storyMode && storyText && (
        <StoryTextLayer
          value={storyText}
          color={layoutTextColor(layout)}
          onMove={(position) =>
            changeDraft({ storyText: { ...storyText, ...position }, storyTextMoved: true })
          }
        />
      )}
    </>
  )

  return (
    <div className={feedAsStory ? 'grid aspect-9/16 items-center bg-black' : undefined}>
      <CropPreview
        src={photo}
        alt={alt}
        aspectRatio={aspectRatioOf(size)}
        crop={crop}
        onCropChange={changeCrop}
        readOnly={feedAsStory}
        grading={previewBusy && !previewImage}
        gradingText={gradingText}
        templateOverlay={layers}
      />
    </div>
  )
}
