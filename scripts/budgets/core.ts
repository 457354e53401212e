/*
 * Sets budgets for three pages opened without an account and for the shop's today page. The
 * unknown path has no route of its own, so it lists the frame alone.
 */
import { type PageBudget, PUBLIC_FRAME, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  {
    name: 'questions',
    path: '/sss',
    files: ['site/faq/sss.route.tsx', PUBLIC_FRAME],
    budgetKb: 178.4,
  },
  { name: 'not found', path: '/boyle-bir-sayfa-yok', files: [PUBLIC_FRAME], budgetKb: 174.6 },
  {
    name: 'sign-in',
    path: '/login',
    files: ['accounts/sign-in/login.route.tsx'],
    budgetKb: 186.7,
  },
  { name: 'today', path: '/bugun', as: 'shop', files: ['shopdesk/today.route.tsx', SHELL], budgetKb: 221.2 },
]
