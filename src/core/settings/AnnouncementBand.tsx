/*
 * Shows the announcements a person has not yet dismissed, one at a time, in a band that turns by
 * itself. The texts come from the server's list or, after a failed load, from the settings; those
 * already closed on this device are filtered out. The band handles rotation only, while closing
 * goes back up to the component that holds the dismissed list.
 */
import { useQuery } from '@tanstack/react-query'
import { ChevronRight, Megaphone, X } from 'lucide-react'
import { useEffect, useState } from 'react'
import { REDUCED_MOTION, useMediaQuery } from '#core/browser/use-media-query.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { type Announcement, normalizeAnnouncements } from './announcements.ts'
import { useAppSettings } from './app-settings-store.ts'
import { readDismissed, storeDismissed } from './dismissed.ts'
import { announcementsQuery } from './remote-config.ts'
import { useIsUnderMaintenance } from './use-maintenance.ts'

const ROTATION_MS = 6000

/** When the list cannot be had, the product still has the one announcement of its settings. */
function useAnnouncements(): Announcement[] {
  const desk = useDesk()
  const { announcement, announcementEnabled } = useAppSettings()
  const isOff = useIsUnderMaintenance()
  // No request is made during maintenance, and the list is then empty whatever was loaded before.
  const { data, errorUpdateCount } = useQuery({ ...announcementsQuery(desk), enabled: !isOff })
  if (isOff) return []
  // The error count does not fall back to zero during a retry, so the replacement stays up
  // meanwhile. Data still wins over it, even an empty list: the server may well have nothing to
  // announce.
  const fallsBack = errorUpdateCount > 0 && desk === 'pelora' && announcementEnabled
  return (
    data ??
    normalizeAnnouncements(fallsBack ? [{ id: 'pelora-own', text: announcement, source: 'site' }] : [])
  )
}

export function AnnouncementBand() {
  const [dismissed, setDismissed] = useState(readDismissed)
  const texts = useAnnouncements()
    .map(({ text }) => text)
    .filter((text) => !dismissed.includes(text))
  if (!texts.length) return null
  // Closing dismisses every text in the band, not just the visible one. The stored list is added
  // to, so earlier dismissals stay until the storage limit pushes them out.
  return <Band texts={texts} onClose={() => setDismissed(storeDismissed([...dismissed, ...texts]))} />
}

function Band({ texts, onClose }: { texts: string[]; onClose: () => void }) {
  // Only ever grows; the remainder below turns it into a place. With three texts, turn 4 shows
  // place 1 and reads "2/3", and a list that gets shorter cannot leave it out of range.
  const [turn, setTurn] = useState(0)
  const [isPointedAt, setPointedAt] = useState(false)
  const [hasFocus, setFocus] = useState(false)
  const wantsCalm = useMediaQuery(REDUCED_MOTION)
  // Pointing at the band or focusing something in it holds the text still, so that it can be read
  // or closed before it changes.
  const rotates = texts.length > 1 && !isPointedAt && !hasFocus && !wantsCalm
  const shown = turn % texts.length
  const position = `${shown + 1}/${texts.length}`

  useEffect(() => {
    if (!rotates) return
    // The effect does not run again when the turn changes, so the new turn must be computed from
    // the previous one; `turn` itself would be stale here. A click on the counter does not restart
    // the interval either.
    const timer = setInterval(() => setTurn((before) => before + 1), ROTATION_MS)
    return () => clearInterval(timer)
  }, [rotates])

  // While the band rotates, its live region is off, or a screen reader would be interrupted at
  // each change. Once it stands still, a change made by hand is announced politely.
  return (
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions -- they only hold the rotation
    <div
      role="status"
      lang="tr"
      aria-label="Duyuru"
      aria-live={rotates ? 'off' : 'polite'}
      className="flex items-center gap-x-3 bg-idle-ground pr-[calc(var(--page-edge)-12px)] pl-edge text-small"
      onPointerEnter={() => setPointedAt(true)}
      onPointerLeave={() => setPointedAt(false)}
      onFocus={() => setFocus(true)}
      onBlur={() => setFocus(false)}
    >
      <Megaphone className="size-4.5 max-md:hidden" />
      {/* All texts lie in one place, so that the band is as high as the longest and the page never jumps. */}
      <div className="grid min-w-0 flex-1 grid-cols-1 items-center py-2 font-medium">
        {texts.map((text, place) => (
          <p key={place} className={cx('col-start-1 row-start-1', place !== shown && 'invisible')}>
            {text}
          </p>
        ))}
      </div>
      {texts.length > 1 && (
        <Button
          variant="ghost"
          className="-mr-3 shrink-0 gap-0.5 px-1 text-small tabular-nums no-underline -outline-offset-3"
          onClick={() => setTurn(turn + 1)}
        >
          {position}
          <span className="sr-only">Sonraki duyuru</span>
          <ChevronRight />
        </Button>
      )}
      <Button variant="ghost" size="icon" className="-outline-offset-3" aria-label="Kapat" onClick={onClose}>
        <X />
      </Button>
    </div>
  )
}
