import { createFileRoute } from '@tanstack/react-router'
import { AnalyticsPage } from './AnalyticsPage.tsx'

export const Route = createFileRoute('/analiz')({
  component: AnalyticsPage,
})
