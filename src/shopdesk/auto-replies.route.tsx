import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/otoyanit')({
  head: () => ({ meta: [{ title: 'Otomatik yanıtlar · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: NotBuiltYet,
})
