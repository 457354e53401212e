/*
 * Serves CalendarPage at /calendar and carries in its static data a function that, on the server
 * only, gives the address of listPosts.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { listPosts } from '#posts/operations.ts'
import { CalendarPage } from './CalendarPage.tsx'

export const Route = createFileRoute('/calendar')({
  component: CalendarPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listPosts)) },
})
