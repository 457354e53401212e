import { type PageBudget, PUBLIC_FRAME } from '../build/budgets.ts'

// At most a twentieth more than the questions page. An article's text comes with its HTML, not as script.
export const pages: PageBudget[] = [
  {
    name: 'guide',
    path: '/rehber/telefonla-urun-fotografi-cekme',
    files: ['guides/articles/article.route.tsx', PUBLIC_FRAME],
    budgetKb: 179.6,
  },
  {
    name: 'guides index',
    path: '/rehber',
    files: ['guides/library/index.route.tsx', PUBLIC_FRAME],
    budgetKb: 184.8,
  },
]
