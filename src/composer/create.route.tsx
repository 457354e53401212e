/*
 * Serves `PostComposer` at `/create`, and on the server gives the address of the connections list
 * as the route's `firstRead`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { listConnections } from '#connections/operations.ts'
import { addressOf } from '#core/operations/first-read.ts'
import { PostComposer } from './screen/PostComposer.tsx'

export const Route = createFileRoute('/create')({
  component: PostComposer,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listConnections)) },
})
