import { CONTROLS } from './keep-focus.ts'
import { originalText } from './original-text.ts'

/** What has just come is pressed on purpose only by somebody who has seen it. */
export const SETTLING_MS = 500

/** The second half of a double click lands no further away. */
const REACH_PX = 24

/** Their second press closes what the first one has opened. */
const OPENERS = 'summary, [aria-expanded]'

/** They need the press itself, to place the cursor or open their list. */
const FIELDS = 'input, select, textarea'

/** A control with its words: one that stays, but says something else, does something else. */
interface Thing {
  element: Element | null
  words: string
}

/** The last press, and what has stood in its place since when. */
interface Press {
  x: number
  y: number
  at: number
  met: Thing
  there: Thing
  since: number
}

/** What brings or moves something without changing an element. */
const SHIFTS = ['scroll', 'resize', 'load', 'transitionend', 'animationend']

let last: Press | undefined
let changedAt = 0
let nextLook = 0

function thingOf(element: Element | null): Thing {
  const control = element?.closest(CONTROLS)
  if (!control) return { element, words: '' }
  // A count goes on while the control does the same.
  const words = `${control.getAttribute('aria-label') ?? ''} ${originalText(control)}`.replace(/\d+/g, '')
  return { element: control, words }
}

const isSame = (one: Thing, other: Thing) => one.element === other.element && one.words === other.words

const thingAt = ({ x, y }: Pick<Press, 'x' | 'y'>) => thingOf(document.elementFromPoint(x, y))

/** What has come came with the last change. */
function look(press: Press): void {
  const there = thingAt(press)
  if (!isSame(there, press.there)) Object.assign(press, { there, since: changedAt })
}

/**
 * Looks with the next frame, which lays the page out anyway. It is also the first to show the change, which on a slow
 * phone takes its time. A page that rests costs nothing.
 */
function noteChange(): void {
  if (!last) return
  nextLook ||= requestAnimationFrame(() => {
    nextLook = 0
    changedAt = performance.now()
    if (last) look(last)
  })
}

/** For whoever has moved on since: what comes then is what they wanted. */
function forgetPress(): void {
  last = undefined
}

/**
 * The browser presses again and again while Enter is held, also what has the focus by then, such as the field of a search
 * that it has opened. In a text it makes lines.
 */
function stopHeldKey(event: KeyboardEvent): void {
  const isHeld = event.repeat && event.key === 'Enter'
  if (!isHeld || !(event.target as Element).matches('a, button, input, summary')) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** A sheet that closes leaves the history by a step of its own, which is none of the person's. */
function forgetAtBack({ navigationType, userInitiated }: NavigateEvent): void {
  if (navigationType === 'traverse' && userInitiated) forgetPress()
}

function remember({ clientX: x, clientY: y }: MouseEvent, met: Thing): void {
  last = { x, y, at: performance.now(), met, there: thingAt({ x, y }), since: -Infinity }
}

/**
 * Many people double-click everything, and press again when a phone is slow. The second press would land on whatever
 * the first one has brought, and publish or delete it. So what has just come under the finger takes no press until it
 * has stood there for half a second. What was pressed takes more presses at once, unless they would close again what it
 * has opened. An element that stays and says the same counts as the same thing: what takes another's place, as the next
 * entry of a list does, needs a `key` of its own. And a key that is held is one press. Returns the function that stops
 * all this.
 */
export function stopStrayPresses(): () => void {
  const installed = new AbortController()
  const options = { capture: true, passive: true, signal: installed.signal }
  let downAt = 0

  function forgetElsewhere({ clientX, clientY, timeStamp }: PointerEvent): void {
    downAt = timeStamp
    if (last && Math.hypot(clientX - last.x, clientY - last.y) > REACH_PX) forgetPress()
  }

  function isStray(press: Press, met: Thing): boolean {
    // Nobody has seen yet what waits for its frame.
    if (nextLook) changedAt = performance.now()
    look(press)
    if (!isSame(met, press.met)) return downAt - press.since < SETTLING_MS
    return downAt - press.at < SETTLING_MS && met.element?.matches(OPENERS) === true
  }

  function judge(event: MouseEvent): void {
    // A key or a screen reader presses what it names.
    if (event.detail === 0) return
    const met = thingOf(event.target as Element)
    // It does nothing while it works, and says the same again afterwards.
    if (met.element?.matches('[aria-busy=true]')) return
    if (!last || !isStray(last, met)) return remember(event, met)
    // Where the phone is busy, the press comes here long after the finger.
    last.at = Math.max(last.at, event.timeStamp)
    last.since = Math.max(last.since, event.timeStamp)
    event.preventDefault()
    event.stopImmediatePropagation()
  }

  /** The second half of a double click on a button would mark a word of whatever lies there by then. */
  function markNothing(event: MouseEvent): void {
    const wasOnControl = last?.met.element?.matches(CONTROLS)
    if (event.detail > 1 && wasOnControl && !(event.target as Element).matches(FIELDS)) event.preventDefault()
  }

  window.addEventListener('pointerdown', forgetElsewhere, options)
  window.addEventListener('mousedown', markNothing, { capture: true, signal: installed.signal })
  window.addEventListener('click', judge, { capture: true, signal: installed.signal })
  window.addEventListener('keydown', stopHeldKey, { capture: true, signal: installed.signal })
  // A finger that scrolls ends in `pointercancel`.
  for (const move of ['wheel', 'pointercancel', 'keydown'])
    window.addEventListener(move, forgetPress, options)
  window.navigation?.addEventListener('navigate', forgetAtBack, options)
  for (const shift of SHIFTS) window.addEventListener(shift, noteChange, options)
  const changes = new MutationObserver(noteChange)
  changes.observe(document, { childList: true, attributes: true, characterData: true, subtree: true })
  return () => {
    installed.abort()
    changes.disconnect()
    cancelAnimationFrame(nextLook)
    nextLook = 0
    forgetPress()
  }
}
