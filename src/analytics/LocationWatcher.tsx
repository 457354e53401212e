import { useLocation } from '@tanstack/react-router'
import { useEffect, useRef } from 'react'
import { hasMovedSinceLoad } from '#core/browser/moved-since-load.ts'
import { trackLeadClicks } from './lead-clicks.ts'
import { pushToDataLayer } from './track-event.ts'

function trackPageView(href: string): void {
  pushToDataLayer({ event: 'pelora_page_view', page_path: href.split('?')[0] })
}

/** The tag manager counts the page that was loaded; this counts every move, also one made before it came. */
export function LocationWatcher() {
  const href = useLocation({ select: (location) => location.href })
  const counted = useRef<string>(undefined)

  useEffect(() => trackLeadClicks(document), [])
  useEffect(() => {
    if (counted.current === undefined ? hasMovedSinceLoad() : counted.current !== href) trackPageView(href)
    counted.current = href
  }, [href])

  return null
}
