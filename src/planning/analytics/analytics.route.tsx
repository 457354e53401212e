import { createFileRoute } from '@tanstack/react-router'
import { AnalyticsPage } from './AnalyticsPage.tsx'

export const Route = createFileRoute('/analiz')({
  head: () => ({ meta: [{ title: 'Analiz · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: AnalyticsPage,
})
