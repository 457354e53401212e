import { useRouterState } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import { followedLink } from '#core/browser/followed-link.ts'
import { FAMILY_SITE_MARKS } from '#core/config/site-marks.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SiteCard } from './SiteCard.tsx'

const ROUTE_OVERLAY_DELAY_MS = 250
const ROUTE_OVERLAY_FADE_MS = 200

/** A link may turn out to be a download, and then the page never goes. */
const LINK_PATIENCE_MS = 8000

const LOADING = { tr: 'Yükleniyor', en: 'Loading' }

/** Whether a plain link is loading another page of this site. */
function useLinkPending(): boolean {
  const [isPending, setPending] = useState(false)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    function end() {
      clearTimeout(timer)
      setPending(false)
    }
    function onClick(click: MouseEvent) {
      const url = followedLink(click)
      const { origin, pathname, search } = window.location
      if (url?.origin !== origin || url.pathname + url.search === pathname + search) return
      clearTimeout(timer)
      timer = setTimeout(end, LINK_PATIENCE_MS)
      setPending(true)
    }

    const mounted = new AbortController()
    // On the window, where a click arrives last: the router's own links have taken theirs by then.
    window.addEventListener('click', onClick, { signal: mounted.signal })
    window.addEventListener('pageshow', end, { signal: mounted.signal })
    return () => {
      mounted.abort()
      clearTimeout(timer)
    }
  }, [])

  return isPending
}

/** Shows only when a move takes long enough to be felt, and never takes a press. */
export function RouteLoadingOverlay() {
  const label = useTexts(LOADING)
  const desk = useDesk()
  const isRouting = useRouterState({ select: (state) => state.status === 'pending' })
  const isBusy = useLinkPending() || isRouting
  const [isMounted, setMounted] = useState(false)

  useEffect(() => {
    const timer = setTimeout(
      () => setMounted(isBusy),
      isBusy ? ROUTE_OVERLAY_DELAY_MS : ROUTE_OVERLAY_FADE_MS,
    )
    return () => clearTimeout(timer)
  }, [isBusy])

  if (!isMounted) return null
  return (
    <div role="status" aria-label={label} data-on={isBusy ? '1' : '0'} className="route-loading">
      <SiteCard mark={FAMILY_SITE_MARKS[desk]} />
    </div>
  )
}
