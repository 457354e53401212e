/*
 * Serves one English tool page per slug, checking the slug before any tool code is loaded.
 */
import { createFileRoute, notFound } from '@tanstack/react-router'
import { isToolSlug } from '#guides/catalog/slugs.ts'
import { findToolBySlug } from '#guides/catalog/tools.ts'
import { preloadTool } from './tool-modules.ts'
import { ToolPage } from './ToolPage.tsx'

export const Route = createFileRoute('/en/tools/$slug')({
  beforeLoad({ params }) {
    // Thrown here, it keeps the loader from running for an unknown slug.
    if (!isToolSlug(params.slug, 'en')) throw notFound()
  },
  loader: ({ params }) => preloadTool(params.slug),
  component: EnglishToolPage,
})

function EnglishToolPage() {
  const tool = findToolBySlug(Route.useParams().slug, 'en')
  // Renders nothing should the lookup find no tool.
  return tool && <ToolPage tool={tool} lang="en" />
}
