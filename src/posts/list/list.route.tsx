/*
 * Registers the `/posts/` route, which draws `PostsListPage` and carries in its static data a
 * function that, on the server, answers with the address of `listPosts`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { listPosts } from '#posts/operations.ts'
import { PostsListPage } from './PostsListPage.tsx'

export const Route = createFileRoute('/posts/')({
  component: PostsListPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listPosts)) },
})
