/*
 * Catches clicks on links to sibling sites, covers the page with a card that bears the target's
 * mark, and then leaves. A click sets `exit`, and an effect on that state runs the timers; with
 * reduced motion the click leaves at once and no card is shown.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { followedLink } from '#core/browser/followed-link.ts'
import { REDUCED_MOTION } from '#core/browser/use-media-query.ts'
import type { FamilySiteMark } from '#core/config/site-marks.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { AboveDialogs } from '#core/ui/overlay/AboveDialogs.tsx'
import { familySiteForHref, noteFamilySiteExit, playFamilySiteEntry } from './family-sites.ts'
import { SiteCard } from './SiteCard.tsx'

const EXIT_MS = 320

/** A visitor can still call the leaving off, by stopping the load or to keep unsaved work. */
const STILL_HERE_MS = 8000

/** A link to another site of the family shows where it leads before the page goes. */
export function FamilySiteTransitions() {
  const desk = useDesk()
  const [exit, setExit] = useState<{ href: string; mark: FamilySiteMark }>()

  // As an effect event it reads the current desk, although the click listener that calls it is
  // installed only once.
  const leaveFor = useEffectEvent((href: string) =>
    leavePage(() => {
      noteFamilySiteExit(desk)
      window.location.assign(href)
    }),
  )

  useEffect(() => playFamilySiteEntry(), [])

  useEffect(() => {
    function onClick(click: MouseEvent) {
      const href = followedLink(click)?.href
      const mark = href && familySiteForHref(href, new URL(window.location.href))
      // Without a mark the click is left alone, and the browser follows the link as usual.
      if (!mark) return
      click.preventDefault()
      if (matchMedia(REDUCED_MOTION).matches) void leaveFor(href)
      else setExit({ href, mark })
    }

    const mounted = new AbortController()
    document.addEventListener('click', onClick, { signal: mounted.signal })
    // A page that returns from the back-forward cache still has its old state, and would stand
    // there under the card it left with.
    window.addEventListener('pageshow', (event) => event.persisted && setExit(undefined), {
      signal: mounted.signal,
    })
    return () => mounted.abort()
  }, [])

  useEffect(() => {
    if (!exit) return
    document.body.classList.add('dw-page-exiting')
    // The leaving starts after 320 ms, and if it resolves to false the card goes at once. If the
    // page is still there at 8000 ms, the second timer takes the card away.
    const timers = [
      setTimeout(() => void leaveFor(exit.href).then((leaves) => leaves || setExit(undefined)), EXIT_MS),
      setTimeout(() => setExit(undefined), STILL_HERE_MS),
    ]
    // A second link followed within the 320 ms replaces `exit`, and clearing the timers here keeps
    // the first one from leaving as well.
    return () => {
      document.body.classList.remove('dw-page-exiting')
      timers.forEach(clearTimeout)
    }
  }, [exit])

  if (!exit) return null
  return (
    <AboveDialogs>
      <div id="dw-transition-overlay" aria-hidden className="dw-active">
        <SiteCard mark={exit.mark}>
          <div className="dw-trans-bar" />
        </SiteCard>
      </div>
    </AboveDialogs>
  )
}
