import { createFileRoute } from '@tanstack/react-router'
import { SetupGuidePage } from './setup/SetupGuidePage.tsx'

export const Route = createFileRoute('/kurulum')({
  head: () => ({ meta: [{ title: 'Kurulum rehberi · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: SetupGuidePage,
})
