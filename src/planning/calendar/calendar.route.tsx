import { createFileRoute } from '@tanstack/react-router'
import { CalendarPage } from './CalendarPage.tsx'

export const Route = createFileRoute('/calendar')({ component: CalendarPage })
