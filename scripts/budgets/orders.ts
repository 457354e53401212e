import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  // At most a twentieth more than the questions page.
  { name: 'bio page', path: '/@tasfirin', files: ['site/bio/public-bio.route.tsx'], budgetKb: 172.5 },
  {
    name: 'orders',
    path: '/siparisler',
    as: 'shop',
    files: ['shopdesk/orders/orders.route.tsx', SHELL],
    budgetKb: 198.7,
  },
]
