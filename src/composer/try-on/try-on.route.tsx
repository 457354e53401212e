/*
 * Serves the try-on page at `/giydirme`; `firstRead` has only a server side, so in the browser it
 * gives nothing.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getTryOnView } from './operations.ts'
import { TryOnPage } from './TryOnPage.tsx'

export const Route = createFileRoute('/giydirme')({
  component: TryOnPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getTryOnView)) },
})
