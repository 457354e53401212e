/*
 * Sets the budgets of the post list and of a single post, which may weigh 27.8 KB more.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  { name: 'posts', path: '/posts', as: 'shop', files: ['posts/list/list.route.tsx', SHELL], budgetKb: 210.6 },
  {
    name: 'post',
    path: '/posts/lemon-cake-review',
    as: 'shop',
    files: ['posts/detail/post.route.tsx', SHELL],
    budgetKb: 238.4,
  },
]
