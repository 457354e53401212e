/*
 * Shows one post by the id in the route: a skeleton while it loads, then the workspace. A post
 * that is gone gives way to PostMissing only if no data was ever read; otherwise the workspace
 * stays and is told through isGone and readError.
 */
import { usePrefetchQuery } from '@tanstack/react-query'
import { useParams } from '@tanstack/react-router'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePost } from '#posts/use-post.ts'
import { PostSkeleton } from './PostSkeleton.tsx'
import { PostWorkspace } from './PostWorkspace.tsx'
import './post-detail.css'

const PostMissing = lazyPart(async () => (await import('./PostMissing.tsx')).PostMissing)

const TEXTS = defineTexts({
  tr: { title: 'Gönderi', failed: 'Gönderi yüklenemedi.' },
  en: { title: 'Post', failed: 'The post could not be loaded.' },
})

export function PostDetailPage() {
  const { id } = useParams({ from: '/posts/$id' })
  const { query, isGone } = usePost(id)
  // Starts reading the connections alongside the post. The page neither waits for them nor renders
  // again when they arrive.
  usePrefetchQuery(connectionsQuery())
  const texts = useTexts(TEXTS)

  // The key makes a new workspace for each id, so that local state does not carry over from one
  // post to the next.
  return (
    <div className="page pt-3 pb-12">
      {isGone && !query.data ? (
        <PostMissing fallback={null} />
      ) : (
        <Loaded query={query} title={texts.title} failed={texts.failed} waiting={<PostSkeleton />}>
          {(post) => <PostWorkspace key={id} post={post} isGone={isGone} readError={query.error} />}
        </Loaded>
      )}
    </div>
  )
}
