import { createFileRoute } from '@tanstack/react-router'
import { currentUrl } from '#core/browser/current-request.ts'
import { GuidesIndexPage } from './GuidesIndexPage.tsx'

const MAX_QUERY_LENGTH = 80

export const Route = createFileRoute('/rehber/')({
  loaderDeps: ({ search }) => search,
  // The address's own text: the router would read "1080" as a number.
  loader: () => (new URL(currentUrl()).searchParams.get('q') ?? '').slice(0, MAX_QUERY_LENGTH),
  component: GuidesIndexScreen,
})

function GuidesIndexScreen() {
  return <GuidesIndexPage query={Route.useLoaderData()} />
}
