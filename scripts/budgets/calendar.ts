/*
 * Sets the script budget of the calendar page, shell included.
 */
import { type PageBudget, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'calendar',
    path: '/calendar',
    as: 'shop',
    files: ['planning/calendar/calendar.route.tsx', SHELL],
    budgetKb: 217.8,
  },
]
