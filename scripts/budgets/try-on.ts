import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  // The composer's screen would not fit in.
  {
    name: 'try-on',
    path: '/giydirme',
    as: 'shop',
    files: ['composer/try-on/try-on.route.tsx', SHELL],
    budgetKb: 201.3,
  },
]
