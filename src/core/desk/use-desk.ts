import { useRouterState } from '@tanstack/react-router'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { type Desk, deskForUrl } from '#core/config/desk.ts'

export function currentDesk(): Desk {
  return deskForUrl(window.location.href)
}

/** The site of the page. Where the root route has not said it, the host does, once the page has mounted. */
export function useDesk(fallback: Desk = 'pelora'): Desk {
  const fromRoot = useRouterState({ select: (state): Desk | undefined => state.matches[0]?.context?.desk })
  const hydrated = useHydrated()
  return fromRoot ?? (hydrated ? currentDesk() : fallback)
}
