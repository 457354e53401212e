/*
 * Serves the community page at /topluluk; its first read passes on the desk of the request,
 * because each desk has a community of its own to ask for.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { CommunityPage } from './community/CommunityPage.tsx'
import { getCommunity } from './community/operations.ts'

export const Route = createFileRoute('/topluluk')({
  component: CommunityPage,
  staticData: { firstRead: createIsomorphicFn().server(({ desk }) => addressOf(getCommunity, { desk })) },
})
