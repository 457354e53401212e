/*
 * Answers an unknown English slug with not-found; a known one gets `NotBuiltYet`.
 */
import { createFileRoute, notFound } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { isGuideSlug } from '#guides/catalog/slugs.ts'

export const Route = createFileRoute('/en/guides/$slug')({
  beforeLoad({ params }) {
    if (!isGuideSlug(params.slug, 'en')) throw notFound()
  },
  component: NotBuiltYet,
})
