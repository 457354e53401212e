/*
 * Binds the `/chat` address to the assistant page and gives the route a `firstRead` whose server
 * side answers the address of the entitlement read.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getEntitlement } from '#core/session/operations.ts'
import { AssistantChatPage } from './AssistantChatPage.tsx'

export const Route = createFileRoute('/chat')({
  component: AssistantChatPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getEntitlement)) },
})
