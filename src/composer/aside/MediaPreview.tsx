import { changeCrop, useCrop } from '#composer/draft/crop-store.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf } from '#composer/draft/frame.ts'
import { useBrandLayout } from '#composer/layout/customization-store.ts'
import { CropPreview } from '#composer/preview/CropPreview.tsx'
import { StoryTextLayer } from '#composer/preview/StoryTextLayer.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { LayoutOverlay } from './LayoutOverlay.tsx'
import { useLivePreview } from './use-live-preview.ts'
import { usePreviewBusy } from './wanted-preview.ts'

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
  const previewBusy = usePreviewBusy()
  useLivePreview()

  const { photo, videoUrl, videoCover, previewImage, storyText } = draft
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

  // The finger moves the plain photo; as soon as it rests, the finished colours lie over it.
  const layers = (
    <>
      {previewImage && !previewBusy && <img src={previewImage} alt="" className="size-full" />}
      <LayoutOverlay />
      {storyMode && storyText && (
        <StoryTextLayer
          value={storyText}
          color={layout.useBuiltInLayout ? layout.details.textColor : undefined}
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
