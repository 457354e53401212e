/*
 * Loads the support chat's script once the path allows it and the browser has time, then keeps the
 * widget above the bars at the bottom. The first effect fetches the address and appends the
 * script; its success sets the state that starts the second effect. The script element outlives
 * the component, so the document, not React state, tells whether it was added.
 */
import { useEffect, useState } from 'react'
import { usePath } from '#app/shell/use-path.ts'
import { followHeight } from '#core/browser/follow-height.ts'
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
const GAP_ABOVE_BARS = 12
const BOTTOM_BARS = '[data-phone-tab-bar], .ui-bottom-bar, [data-fills-screen] > form'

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
  // Asked again because the fetch took time: the visitor may have moved on, or another call may
  // have added the script meanwhile.
  if (!src || wanted.aborted || hasScript()) return false

  const script = Object.assign(document.createElement('script'), { src, defer: true })
  // The dataset key dovrelSupport becomes the attribute data-dovrel-support, which hasScript looks
  // for.
  Object.assign(script.dataset, { site, dovrelSupport: site })
  document.body.append(script)
  return true
}

/** The widget and the bars come late, in any order. Returns the function that stops following them. */
function placeWidget(isShown: boolean): () => void {
  return followHeight(BOTTOM_BARS, (height) => {
    const style = document.getElementById(SUPPORT_HOST_ID)?.style
    // Bars 56 pixels high give a lift of 68px; at height 0 the empty string removes the property.
    style?.setProperty(SUPPORT_LIFT_PROPERTY, height > 0 ? `${height + GAP_ABOVE_BARS}px` : '')
    style?.setProperty('display', isShown ? '' : 'none')
  })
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
    // The idle callback itself is not cancelled; it finds the signal aborted and ends before
    // fetching.
    return () => wanted.abort()
  }, [site, isAllowed])

  useEffect(() => (isLoaded ? placeWidget(isAllowed) : undefined), [isLoaded, isAllowed])

  return null
}
