/*
 * Serves the inbox at /mesajlar and names getInbox, without any input, as the first read, whose
 * address is worked out on the server only.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { InboxPage } from './inbox/InboxPage.tsx'
import { getInbox } from './inbox/operations.ts'

export const Route = createFileRoute('/mesajlar')({
  component: InboxPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getInbox)) },
})
