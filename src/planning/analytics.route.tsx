/*
 * Registers the /analiz address with a placeholder screen, kept out of search indexes.
 */
import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/analiz')({
  head: () => ({ meta: [{ title: 'Analiz · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: NotBuiltYet,
})
