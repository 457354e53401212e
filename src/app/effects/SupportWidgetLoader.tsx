import { useEffect, useState } from 'react'
import { usePath } from '#app/shell/use-path.ts'
import type { Desk } from '#core/config/desk.ts'
import {
  allowedSupportWidgetUrl,
  SUPPORT_CONFIG_URL,
  SUPPORT_HOST_ID,
  SUPPORT_LIFT_PROPERTY,
  supportWidgetAllowedOnPath,
} from '#core/config/support-widget.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'

const CONFIG_PATIENCE_MS = 8000
const GAP_ABOVE_TAB_BAR = 12

const hasScript = () => document.querySelector('script[data-dovrel-support]') !== null

function whenIdle(start: () => void): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(start, { timeout: 4000 })
  else setTimeout(start, 1500)
}

/** True when it has added the script. */
async function loadWidget(site: Desk, wanted: AbortSignal): Promise<boolean> {
  if (wanted.aborted || hasScript()) return false
  const signal = AbortSignal.timeout(CONFIG_PATIENCE_MS)
  const response = await fetchJson(`${SUPPORT_CONFIG_URL}?product=${site}`, { signal })
  const src = response.ok && allowedSupportWidgetUrl(await response.json())
  if (!src || wanted.aborted || hasScript()) return false

  const script = Object.assign(document.createElement('script'), { src, defer: true })
  Object.assign(script.dataset, { site, dovrelSupport: site })
  document.body.append(script)
  return true
}

/** The widget and the tab bar both come late, in either order. Returns the function that stops following them. */
function placeWidget(isShown: boolean): () => void {
  let tabBar: Element | null = null
  const size = new ResizeObserver(place)

  function place() {
    const found = document.querySelector('[data-phone-tab-bar]')
    if (found !== tabBar) {
      size.disconnect()
      if (found) size.observe(found)
      tabBar = found
    }
    const style = document.getElementById(SUPPORT_HOST_ID)?.style
    // On a wide screen the tab bar is not drawn, and has no height.
    const height = Math.ceil(tabBar?.getBoundingClientRect().height ?? 0)
    style?.setProperty(SUPPORT_LIFT_PROPERTY, height > 0 ? `${height + GAP_ABOVE_TAB_BAR}px` : '')
    style?.setProperty('display', isShown ? '' : 'none')
  }

  const changes = new MutationObserver(place)
  changes.observe(document.body, { childList: true, subtree: true })
  place()
  return () => {
    changes.disconnect()
    size.disconnect()
  }
}

/** The support chat is the staff site's own script. When anything fails, the page simply has none. */
export function SupportWidgetLoader() {
  const site = useDesk()
  const isAllowed = supportWidgetAllowedOnPath(usePath())
  const [isLoaded, setLoaded] = useState(hasScript)

  useEffect(() => {
    if (!isAllowed) return
    const wanted = new AbortController()
    whenIdle(() => {
      loadWidget(site, wanted.signal).then(
        (isAdded) => isAdded && setLoaded(true),
        () => {},
      )
    })
    return () => wanted.abort()
  }, [site, isAllowed])

  useEffect(() => (isLoaded ? placeWidget(isAllowed) : undefined), [isLoaded, isAllowed])

  return null
}
