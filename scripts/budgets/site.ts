import { type PageBudget, PUBLIC_FRAME } from '../build/budgets.ts'

const HOME = 'site/home/home.route.tsx'

// Pelora's landing weighs no more than the questions page, the others at most a twentieth more.
export const pages: PageBudget[] = [
  {
    name: 'home',
    path: '/',
    files: [HOME, 'site/home/product/ProductLanding.tsx'],
    budgetKb: 171.8,
  },
  {
    name: 'shop desk home',
    path: '/',
    site: 'tarvik',
    files: [HOME, 'site/home/shop-desk/ShopDeskLanding.tsx'],
    budgetKb: 180,
  },
  {
    name: 'features',
    path: '/ozellikler',
    files: ['site/features/ozellikler.route.tsx', PUBLIC_FRAME],
    budgetKb: 179.1,
  },
  {
    name: 'about',
    path: '/hakkimizda',
    files: ['site/company/hakkimizda.route.tsx', PUBLIC_FRAME],
    budgetKb: 176,
  },
  {
    name: 'contact',
    path: '/iletisim',
    files: ['site/company/iletisim.route.tsx', PUBLIC_FRAME],
    budgetKb: 182,
  },
  {
    name: 'download',
    path: '/indir',
    files: ['site/download/download.route.tsx', PUBLIC_FRAME],
    budgetKb: 176.9,
  },
]
