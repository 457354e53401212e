import { createFileRoute } from '@tanstack/react-router'
import { TeamPage } from './TeamPage.tsx'

export const Route = createFileRoute('/ekip/')({
  head: () => ({ meta: [{ title: 'Ekip ve onay · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: TeamPage,
})
