/*
 * Serves the team page at `/ekip/`.
 */
import { createFileRoute } from '@tanstack/react-router'
import { TeamPage } from './TeamPage.tsx'

export const Route = createFileRoute('/ekip/')({
  component: TeamPage,
})
