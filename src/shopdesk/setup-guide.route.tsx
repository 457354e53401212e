/*
 * Registers the setup guide at /kurulum. Its static data holds a function that returns the address
 * of getTodayBoard on the server and, as it has no client version, undefined in the browser.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { SetupGuidePage } from './setup/SetupGuidePage.tsx'
import { getTodayBoard } from './today/operations.ts'

export const Route = createFileRoute('/kurulum')({
  component: SetupGuidePage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getTodayBoard)) },
})
