/*
 * Serves the X page at its address. On the server, its static data names the entitlement as the
 * first read.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getEntitlement } from '#core/session/operations.ts'
import { XComposerPage } from './XComposerPage.tsx'

export const Route = createFileRoute('/x')({
  component: XComposerPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getEntitlement)) },
})
