import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/kurulum')({
  head: () => ({ meta: [{ title: 'Kurulum rehberi · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: NotBuiltYet,
})
