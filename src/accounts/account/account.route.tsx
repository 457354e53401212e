/*
 * Binds `/account` to its page and names, on the server only, the address of the account read as
 * the route's `firstRead`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getAccountHome } from '#core/session/operations.ts'
import { AccountPage } from './AccountPage.tsx'

export const Route = createFileRoute('/account')({
  component: AccountPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getAccountHome)) },
})
