/*
 * Serves the growth tools page at the address /buyume.
 */
import { createFileRoute } from '@tanstack/react-router'
import { GrowthToolsPage } from './GrowthToolsPage.tsx'

export const Route = createFileRoute('/buyume')({ component: GrowthToolsPage })
