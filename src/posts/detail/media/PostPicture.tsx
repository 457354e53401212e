/*
 * Shows the post's video if it has an address, else its image, else a text tile, all in the same
 * proportions.
 */
import { Type } from 'lucide-react'
import { PlacedPhoto } from '#media/preview/PlacedPhoto.tsx'
import { PreviewFrame } from '#media/preview/PreviewFrame.tsx'
import { VideoPreview } from '#media/preview/VideoPreview.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { pictureSizeOf } from './picture-size.ts'

/** Both stored pictures were drawn with the crop, so none is applied here. */
export function PostPicture() {
  const { post, video, shownImage, published } = usePostDetail()
  const { width, height } = pictureSizeOf(post)
  const aspectRatio = `${width} / ${height}`
  const alt = post.productName ?? ''

  // The tile needs both to be missing. It carries the caption until the post is published, then
  // only an icon. For a video, the address serves as key, so a new address mounts a fresh player
  // instead of reusing the old one.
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
    <PreviewFrame aspectRatio={aspectRatio} className="rounded-b-none">
      {video.address ? (
        <VideoPreview key={video.address} src={video.address} poster={shownImage} label={alt} />
      ) : (
        <PlacedPhoto src={shownImage} alt={alt} />
      )}
    </PreviewFrame>
  )
}
