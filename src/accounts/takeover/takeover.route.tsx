/*
 * Serves the takeover page at the path that TAKEOVER_PATH repeats; the two have to stay equal.
 */
import { createFileRoute } from '@tanstack/react-router'
import { TakeoverPage } from './TakeoverPage.tsx'

export const Route = createFileRoute('/hesap-devri')({
  component: TakeoverPage,
})
