/*
 * Serves the campaign page at /kampanyalar and names the list of connections as its first read,
 * which has a server branch only and so gives undefined in the browser.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { listConnections } from '#connections/operations.ts'
import { addressOf } from '#core/operations/first-read.ts'
import { CampaignsPage } from './CampaignsPage.tsx'

export const Route = createFileRoute('/kampanyalar')({
  component: CampaignsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listConnections)) },
})
