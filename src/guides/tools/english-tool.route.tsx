import { createFileRoute, notFound } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { isToolSlug } from '#guides/catalog/slugs.ts'

export const Route = createFileRoute('/en/tools/$slug')({
  beforeLoad({ params }) {
    if (!isToolSlug(params.slug, 'en')) throw notFound()
  },
  component: NotBuiltYet,
})
