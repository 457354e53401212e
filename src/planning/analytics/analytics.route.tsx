/*
 * Registers the analytics page at `/analiz`; its first read is the address of the account home
 * operation, worked out on the server alone.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { getAccountHome } from '#core/session/operations.ts'
import { AnalyticsPage } from './AnalyticsPage.tsx'

export const Route = createFileRoute('/analiz')({
  component: AnalyticsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getAccountHome)) },
})
