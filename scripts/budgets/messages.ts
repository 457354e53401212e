/*
 * Sets the script budget of the inbox page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'inbox',
    path: '/mesajlar',
    as: 'shop',
    files: ['shopdesk/inbox.route.tsx', SHELL],
    budgetKb: 217.5,
  },
]
