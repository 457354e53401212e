/*
 * Puts the place line above the story switch, which needs Instagram among the targets and a post
 * that is neither video nor story. When both render nothing, empty:hidden removes the wrapper.
 */
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { PostAlsoStoryToggle } from './PostAlsoStoryToggle.tsx'
import { PostPlaceLine } from './PostPlaceLine.tsx'

export function PostOptions() {
  const { post, published, targets } = usePostDetail()
  const isFeedPhoto = post.mediaKind !== 'video' && post.igFormat !== 'story'
  return (
    <div className="empty:hidden">
      <PostPlaceLine />
      {isFeedPhoto && targets.includes('instagram') && (
        <PostAlsoStoryToggle postId={post.id} disabled={published} />
      )}
    </div>
  )
}
