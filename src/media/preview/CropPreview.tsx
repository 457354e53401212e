import { PhotoPreview, type PhotoPreviewProps } from './PhotoPreview.tsx'
import { PreviewFrame } from './PreviewFrame.tsx'
import { VideoPreview } from './VideoPreview.tsx'

interface CropPreviewProps extends PhotoPreviewProps {
  mediaKind?: 'image' | 'video'
  videoSrc?: string | null
  posterSrc?: string | null
}

/** A post's photo, placed as it will be published, or its video. `src` is the photo before any framing. */
export function CropPreview({ mediaKind, videoSrc, posterSrc, ...props }: CropPreviewProps) {
  if (mediaKind !== 'video' && !videoSrc) return <PhotoPreview {...props} />
  const src = videoSrc || props.src
  return (
    <PreviewFrame {...props}>
      <VideoPreview key={src} src={src} poster={posterSrc || props.src} label={props.alt} />
    </PreviewFrame>
  )
}
