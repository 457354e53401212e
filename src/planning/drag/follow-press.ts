// Pointer events and not the browser's own dragging, which is unreliable under a finger.
import type { Point } from '#media/geometry.ts'

interface Drag {
  onLift: () => void
  /** Once a frame. `target` is the `data-drop` of what lies under the pointer. */
  onMove: (point: Point, target: string | undefined) => void
  /** Without a target when it was called off, or let go over nothing. */
  onEnd: (target?: string) => void
}

const HOLD_MS = 350
/** A mouse that moves this far drags; a finger that does so before its time scrolls. */
const SLACK_PX = 8
/** From the window's edge, the header and the tab bar included. */
const EDGE_PX = 96
const FASTEST_SCROLL_PX = 12

const targetAt = ({ x, y }: Point) =>
  document.elementFromPoint(x, y)?.closest<HTMLElement>('[data-drop]')?.dataset.drop

const prevent = (event: Event) => event.preventDefault()

/** Only towards the edge that the pointer has moved to: what is lifted near one stays where it is. */
function scrollAtEdges({ y }: Point, start: Point): void {
  const up = y < start.y - SLACK_PX ? Math.max(0, EDGE_PX - y) : 0
  const down = y > start.y + SLACK_PX ? Math.max(0, y - (innerHeight - EDGE_PX)) : 0
  if (up || down) scrollBy(0, Math.max(-1, Math.min(1, (down - up) / EDGE_PX)) * FASTEST_SCROLL_PX)
}

/**
 * Follows a press until it is let go. A mouse and a finger on a `data-grip` lift by moving, a finger elsewhere by
 * resting; a tap and a swipe are left to the browser. Answers a function that calls it off.
 */
export function followPress(press: PointerEvent, { onLift, onMove, onEnd }: Drag): () => void {
  const pressed = press.target as Element
  const isFinger = press.pointerType !== 'mouse'
  const liftsByMoving = !isFinger || pressed.closest('[data-grip]') !== null
  const start = { x: press.clientX, y: press.clientY }
  const following = new AbortController()
  const { signal } = following
  const hold = isFinger ? setTimeout(lift, HOLD_MS) : undefined
  let point = start
  let frame: number | undefined

  function follow() {
    scrollAtEdges(point, start)
    onMove(point, targetAt(point))
    frame = requestAnimationFrame(follow)
  }

  function lift() {
    clearTimeout(hold)
    swallowClick()
    onLift()
    follow()
  }

  function end(target?: string) {
    if (signal.aborted) return
    following.abort()
    clearTimeout(hold)
    if (frame === undefined) return
    cancelAnimationFrame(frame)
    onEnd(target)
  }

  function move({ pointerId, clientX: x, clientY: y }: PointerEvent) {
    if (pointerId !== press.pointerId) return
    point = { x, y }
    if (frame !== undefined || Math.hypot(x - start.x, y - start.y) < SLACK_PX) return
    if (liftsByMoving) lift()
    else end()
  }

  addEventListener('pointermove', move, { signal })
  addEventListener('pointerup', ({ pointerId }) => pointerId === press.pointerId && end(targetAt(point)), {
    signal,
  })
  addEventListener('pointercancel', () => end(), { signal })
  addEventListener('keydown', ({ key }) => key === 'Escape' && end(), { signal })
  addEventListener('blur', () => end(), { signal })
  if (isFinger) addEventListener('contextmenu', prevent, { signal })
  // On the element itself, where a finger's events keep arriving even after it has left the page.
  pressed.addEventListener('touchmove', (event) => frame !== undefined && prevent(event), {
    signal,
    passive: false,
  })
  return () => end()
}

/** Letting go of a link that was lifted must not open it. Not every drag ends in a click, so the next input ends this. */
function swallowClick(): void {
  const waiting = new AbortController()
  const options = { capture: true, signal: waiting.signal }
  addEventListener(
    'click',
    (event) => {
      waiting.abort()
      // A click without a count comes from a key or a screen reader.
      if (event.detail > 0) prevent(event)
    },
    options,
  )
  addEventListener('pointerdown', () => waiting.abort(), options)
}
