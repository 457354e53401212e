/*
 * Sets the budgets of two public tool pages, each opened without an account.
 */
import { type PageBudget, PUBLIC_FRAME } from '../build/budgets.ts'

/**
 * Both tools share this route and frame; each entry adds its own component.
 */
const TOOL_PAGE = ['guides/tools/tool.route.tsx', PUBLIC_FRAME]

// Before a photo is picked.
export const pages: PageBudget[] = [
  {
    name: 'photo resizer',
    path: '/araclar/instagram-boyut-donusturucu',
    files: [...TOOL_PAGE, 'guides/tools/resizer/ResizerTool.tsx'],
    budgetKb: 189,
  },
  {
    name: 'hashtag generator',
    path: '/araclar/hashtag-uretici',
    files: [...TOOL_PAGE, 'guides/tools/hashtags/HashtagTool.tsx'],
    budgetKb: 192.8,
  },
]
