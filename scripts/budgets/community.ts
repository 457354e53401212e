/*
 * Sets the script budget of the community page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'community',
    path: '/topluluk',
    as: 'shop',
    files: ['shopdesk/community.route.tsx', SHELL],
    budgetKb: 203.6,
  },
]
