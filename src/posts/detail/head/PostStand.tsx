/*
 * Lays out the picture beside or above the badges, the time and the networks, depending on the
 * width. It hands the picture's proportions to the stylesheet and leaves the content to the child
 * components, most of which read the shared detail state themselves. Further pictures are
 * requested only for selected platforms that do not have the post yet.
 */
import type { CSSProperties } from 'react'
import { pictureSizeOf } from '#posts/detail/media/picture-size.ts'
import { PostPicture } from '#posts/detail/media/PostPicture.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { OtherPictures } from '#posts/OtherPictures.tsx'
import { PostStatusBadge } from '#posts/PostStatusBadge.tsx'
import { SampleBadge } from '#posts/SampleBadge.tsx'
import { PostNetworks } from './PostNetworks.tsx'
import { PostTime } from './PostTime.tsx'

/** The photo on the counter, with state, time and networks: beside it on a phone, under it in a column. */
export function PostStand() {
  const { post, stage, live, targets } = usePostDetail()
  // The stylesheet receives width divided by height as --ratio: a picture of 1080 by 1350 gives
  // 0.8.
  const { width, height } = pictureSizeOf(post)

  return (
    <div className="post-stand max-lg:counter-wide">
      <div className="flex items-end gap-3 self-start lg:counter">
        <div className="post-picture relative min-w-0" style={{ '--ratio': width / height } as CSSProperties}>
          <PostPicture />
          {stage === 'failed' && <span className="absolute inset-x-0 -bottom-[3px] z-1 h-1.5 bg-bad" />}
        </div>
        <OtherPictures post={post} platforms={targets.filter((id) => !live.includes(id))} />
      </div>
      <div className="flex min-w-0 flex-[1_1_9rem] flex-col items-start gap-1.5 pb-2.5 lg:gap-2.5 lg:pt-4">
        <PostStatusBadge isTold post={post} />
        <SampleBadge post={post} />
        <PostTime />
        <PostNetworks />
      </div>
    </div>
  )
}
