/*
 * Sets the budgets of the assistant and growth pages; the assistant may weigh 17.7 KB more.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'assistant',
    path: '/chat',
    as: 'shop',
    files: ['planning/chat/chat.route.tsx', SHELL],
    budgetKb: 215.5,
  },
  {
    name: 'growth',
    path: '/buyume',
    as: 'shop',
    files: ['planning/growth/growth.route.tsx', SHELL],
    budgetKb: 197.8,
  },
]
