/*
 * Serves a Turkish guide: the slug is checked first, then the text is loaded and shown.
 */
import { createFileRoute, notFound } from '@tanstack/react-router'
import { isGuideSlug } from '#guides/catalog/slugs.ts'
import { GuideArticlePage } from './GuideArticlePage.tsx'

export const Route = createFileRoute('/rehber/$slug')({
  beforeLoad({ params }) {
    if (!isGuideSlug(params.slug, 'tr')) throw notFound()
  },
  // Imported on demand, which keeps the loading code out of this module's own imports.
  loader: async ({ params }) => (await import('./load-guide.ts')).loadTurkishGuide(params.slug),
  component: GuideScreen,
})

function GuideScreen() {
  return <GuideArticlePage guide={Route.useLoaderData()} />
}
