import { createPageStore } from '#core/browser/page-store.ts'

/** The dialogs that are open, the topmost last. */
export const openModals = createPageStore<HTMLDialogElement[]>([])
