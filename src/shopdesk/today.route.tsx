/*
 * Serves the /bugun page and, on the server, picks its first read by desk: the board for pelora,
 * the dashboard for other desks.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getDashboard, getTodayBoard } from './today/operations.ts'
import { TodayPage } from './today/TodayPage.tsx'

export const Route = createFileRoute('/bugun')({
  component: TodayPage,
  staticData: {
    firstRead: createIsomorphicFn().server(({ desk }) =>
      addressOf(desk === 'pelora' ? getTodayBoard : getDashboard),
    ),
  },
})
