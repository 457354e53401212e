import { createPageStore } from '#core/browser/page-store.ts'

/** The id of the plan that a link has asked for, until the dialog has taken it. */
export const linkedPlan = createPageStore<string | null>(null)
