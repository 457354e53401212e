/*
 * Serves the home page, with the desk taken from the host.
 */
import { createFileRoute } from '@tanstack/react-router'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { loadHome } from './home-loader.ts'
import { HomeView } from './HomeView.tsx'

export const Route = createFileRoute('/')({
  // What loadHome returns becomes HomeView's props unchanged. When it throws its redirect,
  // HomePage is not drawn.
  loader: () => loadHome(getDeskFromHost()),
  component: HomePage,
})

function HomePage() {
  return <HomeView {...Route.useLoaderData()} />
}
