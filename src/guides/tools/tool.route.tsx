import { createFileRoute, notFound } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { isToolSlug } from '#guides/catalog/slugs.ts'

export const Route = createFileRoute('/araclar/$slug')({
  beforeLoad({ params }) {
    if (!isToolSlug(params.slug, 'tr')) throw notFound()
  },
  component: NotBuiltYet,
})
