/*
 * Decides which further parts a post gets and in what order they stand. The parts hang on
 * different facts: figures and reposting on being published, comments on an Instagram reference,
 * the picture row and product card on a processed image. What the comments card learns about
 * comments being on goes back through setCommentsOn into the shared post detail.
 */
import { AddToCollectionButton } from '#collections/AddToCollectionButton.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { isBareStory } from '#posts/post.ts'
import { PostReviewPanel } from '#posts/review/PostReviewPanel.tsx'
import { ConnectionRow } from './accounts/ConnectionRow.tsx'
import { RepostPanel } from './accounts/RepostPanel.tsx'
import { CopyTools } from './copy/CopyTools.tsx'
import { FiguresRow } from './FiguresRow.tsx'
import { PictureRow } from './media/PictureRow.tsx'
import { PlaceRow } from './options/PlaceRow.tsx'
import { usePostDetail } from './post-detail.ts'
import { RejectPost } from './RejectPost.tsx'
import { InstagramLook } from './text/InstagramLook.tsx'

/**
 * Loaded only when a post takes comments; the skeleton given as fallback holds its place until
 * then.
 */
const InstagramCommentsCard = lazyPart(
  async () => (await import('#posts/comments/InstagramCommentsCard.tsx')).InstagramCommentsCard,
)

const ProductCardOffer = lazyPart(async () => (await import('./card/ProductCardOffer.tsx')).ProductCardOffer)

/** All that stands below the texts and accounts: what follows publishing, folded rows, tools, and rejecting. */
export function PostExtras() {
  // setCommentsOn is passed on as it is and not wrapped in a new function, because the card's
  // effect runs again whenever the callback changes.
  const { post, published, review, setCommentsOn } = usePostDetail()
  // The reference alone is not enough: an Instagram entry with an empty remoteId counts as not
  // being there.
  const isOnInstagram = post.publishRefs.some((ref) => ref.platform === 'instagram' && ref.remoteId)
  const takesComments = isOnInstagram && !isBareStory(post, ['instagram'])
  return (
    <>
      {published && <FiguresRow />}
      {takesComments && (
        <InstagramCommentsCard
          postId={post.id}
          onCommentsState={setCommentsOn}
          fallback={<Skeleton className="h-48" />}
        />
      )}
      {published && <RepostPanel />}
      <div className="divide-y border-y">
        <PlaceRow />
        <InstagramLook />
        {post.processedImage && <PictureRow />}
        {!review.areNotesOpen && <PostReviewPanel folded postId={post.id} />}
        <ConnectionRow />
      </div>
      <div className="-my-2 grid grid-cols-[repeat(auto-fill,minmax(min(100%,9.25rem),1fr))]">
        <CopyTools>
          <AddToCollectionButton postId={post.id} />
        </CopyTools>
      </div>
      {post.processedImage && <ProductCardOffer />}
      <RejectPost />
    </>
  )
}
