/*
 * Serves the automation page at `/otomasyon`. Only on the server does `firstRead` give the address
 * of the dashboard operation; in the browser it gives undefined.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { AutomationPage } from './automation/AutomationPage.tsx'
import { getAutomationDashboard } from './automation/operations.ts'

export const Route = createFileRoute('/otomasyon')({
  component: AutomationPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getAutomationDashboard)) },
})
