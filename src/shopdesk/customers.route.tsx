import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/musteriler')({
  head: () => ({ meta: [{ title: 'Müşteriler · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: NotBuiltYet,
})
