import { useDraft } from '#composer/draft/draft-store.ts'
import { CropPreview } from '#media/preview/CropPreview.tsx'
import { FramedPhoto } from './FramedPhoto.tsx'
import { useLivePreview } from './use-live-preview.ts'

interface MediaPreviewProps {
  /** Describes the picture while the product has no name. */
  title: string
  /** A feed picture is looked at as a Story: whole, and in the middle. */
  feedAsStory: boolean
}

export function MediaPreview({ title, feedAsStory }: MediaPreviewProps) {
  const { videoUrl, videoCover, productName } = useDraft()
  const alt = productName || title
  useLivePreview()

  return videoUrl ? (
    <CropPreview
      mediaKind="video"
      src={videoCover ?? videoUrl}
      videoSrc={videoUrl}
      alt={alt}
      aspectRatio="9 / 16"
    />
  ) : (
    <div className={feedAsStory ? 'grid aspect-9/16 items-center bg-black' : undefined}>
      <FramedPhoto alt={alt} />
    </div>
  )
}
