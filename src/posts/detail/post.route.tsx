/*
 * Ties the page to the post's id in the path; the address of its first read is worked out on the
 * server alone.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getPost } from '#posts/operations.ts'
import { PostDetailPage } from './PostDetailPage.tsx'

export const Route = createFileRoute('/posts/$id')({
  component: PostDetailPage,
  staticData: { firstRead: createIsomorphicFn().server(({ params }) => addressOf(getPost, params.id)) },
})
