/*
 * Serves the home view at /index, with the desk fixed instead of read from the host.
 */
import { createFileRoute } from '@tanstack/react-router'
import { loadHome } from './home-loader.ts'
import { HomeView } from './HomeView.tsx'

export const Route = createFileRoute('/index')({
  // The session check in loadHome applies here too, so a visitor known to be signed in goes to
  // /bugun.
  loader: () => loadHome('pelora'),
  component: IndexLandingPage,
})

/** The product's landing, on either site. */
function IndexLandingPage() {
  return <HomeView {...Route.useLoaderData()} />
}
