import { useEffect, useRef, useState } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { getAdConfig } from './ad-config.ts'
import { fillUnit } from './ad-library.ts'
import './ads.css'

export interface AdSlotProps {
  placement?: 'inline' | 'guide' | 'explore'
  /** The slot's rank on its page, from 1: an account's rule says how many it gets. */
  order?: number
  /** Follows the site's settings instead of an account's. */
  publicPage?: boolean
  rail?: boolean
  /** Asks for its ad only once the visitor does something. */
  deferLoad?: boolean
  /** For the filled unit only, so that an empty one leaves no margin. */
  className?: string
}

type Fill = 'waiting' | 'filled' | 'unfilled'

const DEFERRED_LOAD_MS = 5000
const FILL_PATIENCE_MS = 10_000
const LEAST_HEIGHT = 90

/** Follows what the network writes on the unit. Returns the function that stops it. */
function watchFill(unit: HTMLElement, onFill: (fill: Fill) => void): () => void {
  const status = new MutationObserver(() => {
    const { adStatus } = unit.dataset
    if (adStatus === 'filled' || adStatus === 'unfilled') onFill(adStatus)
  })
  status.observe(unit, { attributeFilter: ['data-ad-status'] })
  const patience = setTimeout(() => unit.dataset.adStatus || onFill('unfilled'), FILL_PATIENCE_MS)

  // An ad that is swapped for a lower one must not pull the text up.
  const size = new ResizeObserver(() => {
    const height = Math.ceil(unit.getBoundingClientRect().height)
    if (height > LEAST_HEIGHT) unit.style.minHeight = `${height}px`
  })
  size.observe(unit)

  return () => {
    status.disconnect()
    size.disconnect()
    clearTimeout(patience)
  }
}

/** An ad in the text may grow only while it is still below the view, or it would push away what is being read. */
function onceBelowView(slot: Element, signal: AbortSignal, onBelow: () => void): void {
  const place = new IntersectionObserver(() => {
    const isBeside = getComputedStyle(slot).position === 'absolute'
    if (!isBeside && slot.getBoundingClientRect().top < innerHeight) return
    place.disconnect()
    onBelow()
  })
  place.observe(slot)
  signal.addEventListener('abort', () => place.disconnect())
}

/** Takes no room until the network has filled it, and goes for good when that has nothing. */
export function AdUnit({ placement = 'inline', order = 1, rail, deferLoad, className }: AdSlotProps) {
  const { t } = useLocale()
  const { adsenseClient, adsenseSlot } = getAdConfig()
  const element = useRef<HTMLModElement>(null)
  const [fill, setFill] = useState<Fill>('waiting')
  const isGone = fill === 'unfilled'

  useEffect(() => {
    const unit = element.current
    const slot = unit?.parentElement
    if (isGone || !slot) return
    const shown = new AbortController()
    const onFill = (news: Fill) => {
      if (news === 'filled') onceBelowView(slot, shown.signal, () => setFill(news))
      else setFill(news)
    }
    shown.signal.addEventListener('abort', watchFill(unit, onFill))
    const start = () => fillUnit(unit, shown.signal)
    if (deferLoad) afterFirstInput(start, shown.signal, DEFERRED_LOAD_MS)
    else start()
    return () => shown.abort()
  }, [isGone, deferLoad])

  if (isGone) return null
  const isFilled = fill === 'filled'
  return (
    <aside
      aria-label={t('ads.label')}
      inert={!isFilled}
      className={cx('ad-slot', isFilled && className)}
      data-placement={placement}
      data-rail={rail ? order : undefined}
      data-filled={isFilled}
    >
      {isFilled && <p className="pb-1 text-smallest text-soft">{t('ads.label')}</p>}
      {/* A unit exists only after a yes, so it is never marked as not personalised. */}
      <ins
        ref={element}
        className="adsbygoogle"
        data-ad-client={adsenseClient}
        data-ad-slot={adsenseSlot}
        data-ad-format="auto"
        data-full-width-responsive="true"
        data-npa="0"
      />
    </aside>
  )
}
