import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'post',
    path: '/posts/lemon-cake-review',
    as: 'shop',
    files: ['posts/detail/post.route.tsx', SHELL],
    budgetKb: 245,
  },
]
