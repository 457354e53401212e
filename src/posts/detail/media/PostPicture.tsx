import { CropPreview } from '#media/preview/CropPreview.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { frameOf } from './frame.ts'

export function PostPicture() {
  const { post, video, shownImage, showsSource } = usePostDetail()
  const { width, height } = frameOf(post)
  const aspectRatio = `${width} / ${height}`

  if (!shownImage && !video.address)
    return (
      <p
        translate="no"
        style={{ aspectRatio }}
        className="ui-place w-full overflow-hidden p-3 text-small whitespace-pre-line"
      >
        {post.caption}
      </p>
    )
  return (
    // An upright frame gives way on a low screen, so that the facts under it stay in view.
    <div style={{ maxWidth: `calc(max(100dvh - 24rem, 20rem) * ${aspectRatio})` }}>
      <CropPreview
        readOnly
        src={shownImage}
        videoSrc={video.address}
        crop={showsSource ? post.crop : null}
        alt={post.productName ?? ''}
        aspectRatio={aspectRatio}
        className="rounded-b-none"
      />
    </div>
  )
}
