/*
 * Sets the budgets of the products and automation pages, both in the shell; automation may weigh
 * 11.7 KB more.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'products',
    path: '/urunler',
    as: 'shop',
    files: ['shopdesk/products.route.tsx', SHELL],
    budgetKb: 196.5,
  },
  {
    name: 'automation',
    path: '/otomasyon',
    as: 'shop',
    files: ['shopdesk/automation.route.tsx', SHELL],
    budgetKb: 208.2,
  },
]
