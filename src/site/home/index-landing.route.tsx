import { createFileRoute } from '@tanstack/react-router'
import { signedOutOrToday } from './home-loader.ts'
import { HomeView } from './HomeView.tsx'

export const Route = createFileRoute('/index')({
  loader: async () => ({ signedOut: await signedOutOrToday() }),
  component: IndexLandingPage,
})

/** The product's landing, on either site. */
function IndexLandingPage() {
  return <HomeView signedOut={Route.useLoaderData().signedOut} />
}
