import { createFileRoute } from '@tanstack/react-router'
import { SettingsPage } from './SettingsPage.tsx'

export const Route = createFileRoute('/settings')({ component: SettingsPage })
