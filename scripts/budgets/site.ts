/*
 * Sets the budgets of the public site's pages, all opened without an account. Two entries share
 * the path "/" and are told apart by their site; the other pages count the public frame with their
 * route.
 */
import { type PageBudget, PUBLIC_FRAME } from '../build/budgets.ts'

/**
 * Both landings come from this one route, and each entry adds its own landing component.
 */
const HOME = 'site/home/home.route.tsx'

// Pelora's landing weighs no more than the questions page, the others at most a twentieth more.
export const pages: PageBudget[] = [
  {
    name: 'home',
    path: '/',
    files: [HOME, 'site/home/product/ProductLanding.tsx'],
    budgetKb: 173.3,
  },
  {
    name: 'shop desk home',
    path: '/',
    site: 'tarvik',
    files: [HOME, 'site/home/shop-desk/ShopDeskLanding.tsx'],
    budgetKb: 181.6,
  },
  {
    name: 'features',
    path: '/ozellikler',
    files: ['site/features/ozellikler.route.tsx', PUBLIC_FRAME],
    budgetKb: 180.6,
  },
  {
    name: 'about',
    path: '/hakkimizda',
    files: ['site/company/hakkimizda.route.tsx', PUBLIC_FRAME],
    budgetKb: 177.5,
  },
  {
    name: 'contact',
    path: '/iletisim',
    files: ['site/company/iletisim.route.tsx', PUBLIC_FRAME],
    budgetKb: 183.9,
  },
  {
    name: 'download',
    path: '/indir',
    files: ['site/download/download.route.tsx', PUBLIC_FRAME],
    budgetKb: 178.4,
  },
]
