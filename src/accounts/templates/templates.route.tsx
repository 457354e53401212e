/*
 * Serves the templates page at /sablonlar and, on the server only, names the address of the
 * profile read as its first read.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { getProfile } from '#business/operations.ts'
import { addressOf } from '#core/operations/first-read.ts'
import { TemplatesPage } from './TemplatesPage.tsx'

export const Route = createFileRoute('/sablonlar')({
  component: TemplatesPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getProfile)) },
})
