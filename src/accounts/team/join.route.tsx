/*
 * Serves the join page at `/ekip/katil`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { TeamInviteJoinPage } from './TeamInviteJoinPage.tsx'

export const Route = createFileRoute('/ekip/katil')({
  // `t` stays `unknown` here; the page checks that it is text.
  validateSearch: (search: { t?: unknown }) => search,
  component: TeamInviteJoinPage,
})
