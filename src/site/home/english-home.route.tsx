import { createFileRoute } from '@tanstack/react-router'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { Landing } from './Landing.tsx'

export const Route = createFileRoute('/en/')({
  loader: () => ({ desk: getDeskFromHost() }),
  component: EnglishLandingPage,
})

function EnglishLandingPage() {
  return <Landing desk={Route.useLoaderData().desk} forcedLang="en" />
}
