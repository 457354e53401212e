import { normalizePath } from '#site/meta/paths.ts'

/** Takes values out of the address once they have done their work. The page stays where it is scrolled to. */
export function dropSearchParams(...names: string[]): void {
  const address = new URL(location.href)
  if (!names.some((name) => address.searchParams.has(name))) return
  for (const name of names) address.searchParams.delete(name)
  // Past the router's own `replaceState`, which would take this for a navigation and scroll the reader to the top.
  History.prototype.replaceState.call(history, history.state, '', address.href)
}

/**
 * Asks, after a wait, whether the person is still on the page of the press. The address is ahead of the screen while the
 * next one loads.
 */
export function onThisPage(): () => boolean {
  const pathNow = () => normalizePath(location.pathname)
  const path = pathNow()
  return () => pathNow() === path
}
