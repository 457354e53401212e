/*
 * Sets the script budget of the settings page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'settings',
    path: '/settings',
    as: 'shop',
    files: ['accounts/settings/settings.route.tsx', SHELL],
    budgetKb: 216.5,
  },
]
