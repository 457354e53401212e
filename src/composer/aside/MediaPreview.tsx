import { changeCrop, useCrop } from '#composer/draft/crop-store.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf } from '#composer/draft/frame.ts'
import { useBrandLayout } from '#composer/layout/customization-store.ts'
import { CropPreview } from '#composer/preview/CropPreview.tsx'
import { StoryTextLayer } from '#composer/preview/StoryTextLayer.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { LayoutOverlay } from './LayoutOverlay.tsx'
import { useLivePreview, usePreviewBusy } from './live-preview.ts'

const STORY_RATIO = '9 / 16'

const TEXTS = defineTexts({
  tr: {
    empty: 'Fotoğraf yüklenince kontrast, canlılık ve şablon burada görünür.',
    grading: 'Renk ve netlik ayarlanıyor',
  },
  en: {
    empty: 'Once a photo is uploaded, contrast, vibrance and the template show here.',
    grading: 'Adjusting colour and sharpness',
  },
})

interface MediaPreviewProps {
  /** Describes the picture while the product has no name. */
  title: string
  /** A feed picture is looked at as a Story: whole, in the middle, and not to be moved. */
  feedAsStory: boolean
}

export function MediaPreview({ title, feedAsStory }: MediaPreviewProps) {
  const texts = useTexts(TEXTS)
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
        aspectRatio={STORY_RATIO}
      />
    )
  }
  if (!photo) {
    return (
      <p
        className="preview-frame grid place-items-center bg-idle-ground p-8 text-center text-small text-soft"
        style={{ aspectRatio: feedAsStory ? STORY_RATIO : aspectRatioOf(size) }}
      >
        {texts.empty}
      </p>
    )
  }

  // The finger moves the plain photo; as soon as it rests, the finished colours lie over it.
  const layers = (
    <>
      {previewImage && !previewBusy && <img src={previewImage} alt="" className="size-full" />}
      <LayoutOverlay layout={layout} size={size} photo={photo} crop={crop} />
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
        grading={previewBusy}
        gradingText={texts.grading}
        templateOverlay={layers}
      />
    </div>
  )
}
