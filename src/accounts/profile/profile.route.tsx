/*
 * Serves ProfilePage at /profil and names getProfile as its first read. The address is worked out
 * on the server only; in the browser firstRead returns undefined.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { getProfile } from '#business/operations.ts'
import { addressOf } from '#core/operations/first-read.ts'
import { ProfilePage } from './ProfilePage.tsx'

export const Route = createFileRoute('/profil')({
  component: ProfilePage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getProfile)) },
})
