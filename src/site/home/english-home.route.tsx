/*
 * Serves the landing in English at /en/, for the desk that the host stands for.
 */
import { createFileRoute } from '@tanstack/react-router'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { LANDINGS, preloadLanding } from './landing-modules.ts'

export const Route = createFileRoute('/en/')({
  async loader() {
    const desk = getDeskFromHost()
    // Awaited because the landing is a lazy part with a null fallback: drawn before its code came,
    // it would leave the page blank.
    await preloadLanding(desk)
    return { desk }
  },
  component: EnglishLandingPage,
})

function EnglishLandingPage() {
  const Landing = LANDINGS[Route.useLoaderData().desk]
  return <Landing forcedLang="en" fallback={null} />
}
