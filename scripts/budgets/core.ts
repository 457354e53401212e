import { type PageBudget, PUBLIC_FRAME, SHELL } from '../build/budgets.ts'

export const pages: PageBudget[] = [
  { name: 'home', path: '/', files: ['site/home/home.route.tsx'], budgetKb: 170 },
  { name: 'questions', path: '/sss', files: ['site/faq/sss.route.tsx', PUBLIC_FRAME], budgetKb: 172 },
  { name: 'not found', path: '/boyle-bir-sayfa-yok', files: [PUBLIC_FRAME], budgetKb: 168 },
  { name: 'sign-in', path: '/login', files: ['accounts/sign-in/login.route.tsx'], budgetKb: 184 },
  { name: 'today', path: '/bugun', as: 'shop', files: ['shopdesk/today.route.tsx', SHELL], budgetKb: 181 },
]
