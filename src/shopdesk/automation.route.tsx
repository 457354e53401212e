import { createFileRoute } from '@tanstack/react-router'
import { AutomationPage } from './automation/AutomationPage.tsx'

export const Route = createFileRoute('/otomasyon')({ component: AutomationPage })
