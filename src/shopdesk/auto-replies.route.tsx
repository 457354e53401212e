import { createFileRoute } from '@tanstack/react-router'
import { AutoRepliesPage } from './auto-replies/AutoRepliesPage.tsx'

export const Route = createFileRoute('/otoyanit')({
  head: () => ({ meta: [{ title: 'Otomatik yanıtlar · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: AutoRepliesPage,
})
