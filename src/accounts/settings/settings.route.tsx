/*
 * Puts the settings page at /settings; its first read is worked out on the server, and in the
 * browser the function gives undefined.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { getProfile } from '#business/operations.ts'
import { addressOf } from '#core/operations/first-read.ts'
import { SettingsPage } from './SettingsPage.tsx'

export const Route = createFileRoute('/settings')({
  component: SettingsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getProfile)) },
})
