/*
 * Draws a frame around the navigation entry of the current tour step and places the step's card
 * beside it. Measuring the page sets the frame state, and both the frame and the card's position
 * follow from that state at each render. Moving on or ending goes through the tour store, so
 * nothing but the last measurement is kept here.
 */
import { type CSSProperties, useEffect, useState } from 'react'
import { finishProductTour, setTourStep, type TourStep } from './tour-store.ts'
import { TourCard } from './TourCard.tsx'

const LEAST_TARGET = 8
const FRAME_MARGIN = 6
const WINDOW_MARGIN = 8
const GAP = 12
const CARD_HEIGHT = 170
const SETTLE_MS = 250

type Box = Record<'top' | 'left' | 'width' | 'height', number>

/** The frame around the first entry of the navigation that is drawn for this step. */
function measureTourTarget(step: TourStep): Box | undefined {
  // Several elements may carry the same mark. One that is not displayed measures 0 by 0 and is
  // passed over.
  const target = [...document.querySelectorAll(`[data-tour="nav-${step}"]`)]
    .map((element) => element.getBoundingClientRect())
    .find(({ width, height }) => width >= LEAST_TARGET && height >= LEAST_TARGET)
  return (
    target && {
      top: Math.max(WINDOW_MARGIN, target.top - FRAME_MARGIN),
      left: Math.max(WINDOW_MARGIN, target.left - FRAME_MARGIN),
      width: Math.min(innerWidth - 2 * WINDOW_MARGIN, target.width + 2 * FRAME_MARGIN),
      height: target.height + 2 * FRAME_MARGIN,
    }
  )
}

function placeOfCard(frame: Box | undefined): CSSProperties {
  if (!frame) return { bottom: 88 }
  const top = frame.top + frame.height + GAP
  // With innerHeight 800, a frame at top 100 and 52 high gives 164, and 164 + 170 fits. At top 700
  // it gives 764, which does not, so the card goes above with bottom 800 - 700 + 12 = 112.
  return top + CARD_HEIGHT <= innerHeight ? { top } : { bottom: Math.max(GAP, innerHeight - frame.top + GAP) }
}

/** The page stays usable under it. The shell tells the server when the tour has ended. */
export function ProductTour({ step, path }: { step: TourStep; path: string }) {
  const [frame, setFrame] = useState<Box>()

  useEffect(() => {
    const shown = new AbortController()
    const { signal } = shown
    const measure = () => setFrame(measureTourTarget(step))
    const timers = [0, SETTLE_MS].map((delay) => setTimeout(measure, delay))
    window.addEventListener('resize', measure, { signal })
    // Scroll events of an inner scroller do not bubble, so the window hears them only while
    // capturing.
    window.addEventListener('scroll', measure, { signal, capture: true })
    return () => {
      shown.abort()
      timers.forEach(clearTimeout)
    }
  }, [step, path])

  return (
    <div className="pointer-events-none fixed inset-0 z-40">
      {frame && <div style={frame} className="absolute rounded border-3 border-primary" />}
      <TourCard
        step={step}
        onStep={setTourStep}
        onFinish={finishProductTour}
        style={placeOfCard(frame)}
        className="pointer-events-auto absolute inset-x-3 max-md:mx-auto"
      />
    </div>
  )
}
