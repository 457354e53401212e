import { usePrefetchQuery } from '@tanstack/react-query'
import { useParams } from '@tanstack/react-router'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { LoadError } from '#core/ui/status/LoadError.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PostMissing } from './PostMissing.tsx'
import { PostSkeleton } from './PostSkeleton.tsx'
import { PostWorkspace } from './PostWorkspace.tsx'
import { usePost } from './use-post.ts'

const LOAD_FAILED = defineTexts({ tr: 'Paylaşım yüklenemedi.', en: 'The post could not be loaded.' })

export function PostDetailPage() {
  const { id } = useParams({ from: '/posts/$id' })
  const { post, isGone, error, refetch } = usePost(id)
  usePrefetchQuery(connectionsQuery())
  const loadFailed = useTexts(LOAD_FAILED)

  function content() {
    // Once there, the workspace stays through failed readings: it holds what was typed.
    if (post) return <PostWorkspace key={id} post={post} isGone={isGone} readError={error} />
    if (isGone) return <PostMissing />
    if (!error) return <PostSkeleton />
    return (
      <div className="grid max-w-xl gap-3">
        <LoadError message={loadFailed} onRetry={refetch} />
        <FailureLine error={error} />
      </div>
    )
  }

  return <div className="page pt-3 pb-12">{content()}</div>
}
