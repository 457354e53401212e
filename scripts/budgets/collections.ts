/*
 * Sets the script budget of the collections page within the shell.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'collections',
    path: '/koleksiyonlar',
    as: 'shop',
    files: ['collections/collections.route.tsx', SHELL],
    budgetKb: 194.5,
  },
]
