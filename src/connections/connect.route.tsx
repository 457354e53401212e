/*
 * Serves the accounts page at /connect and, on the server alone, names the connections list as its
 * first read; in the browser `firstRead` gives undefined.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { ConnectAccountsPage } from './accounts/ConnectAccountsPage.tsx'
import { listConnections } from './operations.ts'

export const Route = createFileRoute('/connect')({
  component: ConnectAccountsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listConnections)) },
})
