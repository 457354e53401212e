/*
 * Serves the Turkish tool pages. A slug that is no Turkish tool ends as not found before anything
 * loads; otherwise the loader waits for the tool's code and the screen draws it.
 */
import { createFileRoute, notFound } from '@tanstack/react-router'
import { isToolSlug } from '#guides/catalog/slugs.ts'
import { findToolBySlug } from '#guides/catalog/tools.ts'
import { preloadTool } from './tool-modules.ts'
import { ToolPage } from './ToolPage.tsx'

export const Route = createFileRoute('/araclar/$slug')({
  beforeLoad({ params }) {
    if (!isToolSlug(params.slug, 'tr')) throw notFound()
  },
  loader: ({ params }) => preloadTool(params.slug),
  component: ToolScreen,
})

function ToolScreen() {
  const tool = findToolBySlug(Route.useParams().slug, 'tr')
  return tool && <ToolPage tool={tool} lang="tr" />
}
