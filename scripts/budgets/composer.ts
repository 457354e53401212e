/*
 * Sets the budgets of both composers; the one at /create may weigh 46.2 KB more.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'composer',
    path: '/create',
    as: 'shop',
    files: ['composer/create.route.tsx', SHELL],
    budgetKb: 244.1,
  },
  { name: 'X composer', path: '/x', as: 'shop', files: ['composer/x/x.route.tsx', SHELL], budgetKb: 197.9 },
]
