import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/ekip')({
  head: () => ({ meta: [{ title: 'Ekip ve onay · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: NotBuiltYet,
})
