/*
 * Sets the script budget of the analytics page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'analytics',
    path: '/analiz',
    as: 'shop',
    files: ['planning/analytics/analytics.route.tsx', SHELL],
    budgetKb: 209.6,
  },
]
