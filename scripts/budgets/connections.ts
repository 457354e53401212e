/*
 * Sets the script budget of the accounts page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'accounts',
    path: '/connect',
    as: 'shop',
    files: ['connections/connect.route.tsx', SHELL],
    budgetKb: 206.1,
  },
]
