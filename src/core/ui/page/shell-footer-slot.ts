import { createContext, use } from 'react'

export const ShellFooterSlotContext = createContext<HTMLElement | null>(null)

/** Where a page puts a bar that stays at the bottom edge; null outside the shell. */
export function useShellFooterSlot(): HTMLElement | null {
  return use(ShellFooterSlotContext)
}
