import { createFileRoute, notFound } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { isGuideSlug } from '#guides/catalog/slugs.ts'

export const Route = createFileRoute('/rehber/$slug')({
  beforeLoad({ params }) {
    if (!isGuideSlug(params.slug, 'tr')) throw notFound()
  },
  component: NotBuiltYet,
})
