import { Type } from 'lucide-react'
import { CropPreview } from '#media/preview/CropPreview.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { frameOf } from './frame.ts'

/** Both stored pictures were drawn with the crop, so none is applied here. */
export function PostPicture() {
  const { post, video, shownImage, published } = usePostDetail()
  const { width, height } = frameOf(post)
  const aspectRatio = `${width} / ${height}`

  if (!shownImage && !video.address)
    return (
      <p
        translate="no"
        style={{ aspectRatio }}
        className="ui-place w-full overflow-hidden p-3 text-small whitespace-pre-line"
      >
        {published ? <Type className="size-7 text-soft" /> : post.caption}
      </p>
    )
  return (
    <CropPreview
      readOnly
      src={shownImage}
      videoSrc={video.address}
      crop={null}
      alt={post.productName ?? ''}
      aspectRatio={aspectRatio}
      className="rounded-b-none"
    />
  )
}
