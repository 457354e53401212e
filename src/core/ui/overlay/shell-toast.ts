import { createPageStore } from '#core/browser/page-store.ts'

const SHOWN_MS = 3200
const SHOWN_WITH_UNDO_MS = 6000

export interface ShellToast {
  /** When it was shown, in milliseconds. */
  id: number
  text: string
  undo?: () => void
}

/** The shell draws it; where there is no shell, a toast ends unseen. */
export const shellToastStore = createPageStore<ShellToast | null>(null)

let hideTimer: ReturnType<typeof setTimeout> | undefined

export function hideShellToast(): void {
  clearTimeout(hideTimer)
  shellToastStore.set(null)
}

const shellToast = {
  toast: (text: string, undo?: () => void): void => {
    clearTimeout(hideTimer)
    shellToastStore.set({ id: Date.now(), text, undo })
    hideTimer = setTimeout(hideShellToast, undo ? SHOWN_WITH_UNDO_MS : SHOWN_MS)
  },
}

/** The shell's one toast: a new one takes the place of the old, and it outlives the screen that raised it. */
export function useShellToast(): typeof shellToast {
  return shellToast
}
