import type { MouseEvent } from 'react'

const savers = new Set<() => Promise<void>>()

/** For what lives only in the page's memory and must be there again after a trip to another site. */
export function saveBeforeLeaving(save: () => Promise<void>): void {
  savers.add(save)
}

/** Goes to an address from which the person will come back. */
export async function leavePage(address: string): Promise<void> {
  if (savers.size > 0) await Promise.allSettled([...savers].map((save) => save()))
  location.assign(address)
}

/** The same for a link's `onClick`. One that is opened in another tab leaves nothing. */
export function leaveByLink(event: MouseEvent<HTMLAnchorElement>): void {
  if (event.metaKey || event.ctrlKey || event.shiftKey) return
  event.preventDefault()
  void leavePage(event.currentTarget.href)
}
