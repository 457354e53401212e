import { PostReviewPanel } from '#posts/review/PostReviewPanel.tsx'
import { ConnectionRow } from './accounts/ConnectionRow.tsx'
import { RepostPanel } from './accounts/RepostPanel.tsx'
import { ProductCardOffer } from './card/ProductCardOffer.tsx'
import { CopyTools } from './copy/CopyTools.tsx'
import { PictureRow } from './media/PictureRow.tsx'
import { PlaceRow } from './options/PlaceRow.tsx'
import { usePostDetail } from './post-detail.ts'
import { RejectPost } from './RejectPost.tsx'
import { InstagramLook } from './text/InstagramLook.tsx'

/** All that stands below the texts and accounts: what follows publishing, folded rows, tools, and rejecting. */
export function PostExtras() {
  const { post, published, review } = usePostDetail()
  return (
    <>
      {published && <RepostPanel />}
      <div className="divide-y border-y">
        <PlaceRow />
        <InstagramLook />
        <PictureRow />
        {!review.areNotesOpen && <PostReviewPanel folded postId={post.id} />}
        <ConnectionRow />
      </div>
      <div className="-my-2 grid grid-cols-[repeat(auto-fill,minmax(min(100%,9.25rem),1fr))] gap-x-3">
        <CopyTools />
      </div>
      <ProductCardOffer />
      <RejectPost />
    </>
  )
}
