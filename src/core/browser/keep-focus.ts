/** What lies over the page for a while, and then gives the focus back. */
const LAYERS = 'dialog, [data-sonner-toaster]'

/** Where the focus stood, on the page or in a layer. The spot stays when the element goes. */
interface Place {
  layer: Element | null
  element: HTMLElement
  spot: Range
}

/** Whoever presses the key twice would press them. */
export const CONTROLS = 'a, button, input, select, textarea, summary, label'

const HEADINGS = 'h1, h2, h3'

/** A screen that comes in the place of another may put the focus somewhere itself. */
const SETTLING_MS = 50

const hasFocus = () => document.activeElement !== null && document.activeElement !== document.body

/**
 * It can be read from here and left with Tab, but is no stop on the way. A block that holds controls is no such
 * place: a screen reader would say all of it in one breath.
 */
function landOn(element: Element | null | undefined): boolean {
  if (!(element instanceof HTMLElement) || element.matches(CONTROLS) || element.closest('[aria-hidden=true]'))
    return false
  if (!element.matches(`main, ${HEADINGS}`) && element.querySelector(CONTROLS)) return false
  // It stays, so that a dialog can give the focus back.
  if (!element.hasAttribute('tabindex')) element.tabIndex = -1
  element.focus({ preventScroll: true })
  return document.activeElement === element
}

const landIn = (element: Element | null) => landOn(element?.querySelector(HEADINGS)) || landOn(element)

/** The nearest heading above the spot. What has none, as a bar at the window's edge, leads to the page's title. */
function landOnHeadingAbove(spot: Range): void {
  const around = spot.startContainer instanceof Element ? spot.startContainer.closest('dialog, main') : null
  const headings = [...(around?.querySelectorAll(HEADINGS) ?? [])]
  const above = headings.filter((heading) => spot.comparePoint(heading, 0) < 0)
  if (!above.reverse().some(landOn)) landIn(document.querySelector('main'))
}

/** After a reply, which leaves its field empty, the next one is typed. */
function returnToField(sender: HTMLElement, parent: Element): boolean {
  const [field, ...others] = parent.closest('form')?.querySelectorAll('textarea') ?? []
  if (!field || field.value || others.length > 0 || !sender.matches('[type=submit]')) return false
  field.focus({ preventScroll: true })
  return hasFocus()
}

function elementFrom(node: Node | null | undefined, side: 'nextSibling' | 'previousSibling'): Element | null {
  let found = node ?? null
  while (found && !(found instanceof Element)) found = found[side]
  return found
}

/** On what took the place, else on what stands before it, else on the heading above. */
function landAt({ element, spot }: Place): void {
  const { startContainer: parent, startOffset } = spot
  if (!(parent instanceof Element) || returnToField(element, parent)) return
  // What lay over the page, as the cookie banner does, leaves it to be read from its title.
  if (parent === document.body) return void landIn(document.querySelector('main'))
  if (landIn(elementFrom(parent.childNodes[startOffset], 'nextSibling'))) return
  if (landIn(elementFrom(parent.childNodes[startOffset - 1], 'previousSibling'))) return
  landOnHeadingAbove(spot)
}

/** Tells a screen reader that another screen is there, unless that has placed the focus itself. */
export function focusNewScreen(): void {
  const main = document.querySelector('main')
  const landOnTitle = () => landOn(main?.querySelector('h1'))
  // One that stands on the whole of it was left there by the screen before.
  const isPlaced = document.activeElement !== main && document.activeElement?.closest('main, dialog')
  if (!main || isPlaced || landOnTitle() || !landOn(main)) return

  // The title may come with the screen's data.
  const arrival = new MutationObserver(() => {
    if (document.activeElement !== main || landOnTitle()) arrival.disconnect()
  })
  arrival.observe(main, { childList: true, subtree: true })
}

/** In a row that scrolls sideways the browser takes a control for seen as soon as its edge is. */
function showWhole(control: HTMLElement): void {
  const { left, right } = control.getBoundingClientRect()
  if (control.matches(`:is(${CONTROLS}):focus-visible`) && (left < 0 || right > innerWidth))
    control.scrollIntoView({ block: 'nearest', inline: 'nearest' })
}

const isGone = ({ element }: Place) => !element.isConnected || element.matches(':disabled')

/**
 * A press often takes its own button away: the post is approved, the row deleted, the message sent. The browser
 * then sends a screen reader back to the top of the page. This keeps the focus where it was, unless the
 * page itself has moved it on. Returns the function that stops it.
 */
export function keepFocusInPlace(): () => void {
  let places: Place[] = []
  let timer: ReturnType<typeof setTimeout> | undefined
  /** A control that is disabled while it works, and what has its focus meanwhile. */
  let lent: { from: HTMLElement; to: Element | null } | undefined

  function remember({ target }: FocusEvent) {
    if (!(target instanceof HTMLElement)) return
    const layer = target.closest(LAYERS)
    const spot = document.createRange()
    spot.setStartBefore(target)
    places = places.filter((place) => place.layer !== layer && place.layer?.isConnected !== false)
    places.push({ layer, element: target, spot })
    showWhole(target)
  }

  function restore() {
    if (hasFocus()) return
    places = places.filter(({ layer }) => layer?.isConnected !== false)
    const last = places[places.length - 1]
    if (!last || !isGone(last)) return last?.element.focus({ preventScroll: true })
    landAt(last)
    const to = document.activeElement
    lent = last.element.isConnected && !to?.matches(CONTROLS) ? { from: last.element, to } : undefined
  }

  function giveBack() {
    if (!lent || lent.from.matches(':disabled')) return
    if (document.activeElement === lent.to) lent.from.focus({ preventScroll: true })
    lent = undefined
  }

  const changes = new MutationObserver(() => {
    giveBack()
    const last = places[places.length - 1]
    if (!last || !isGone(last)) return
    clearTimeout(timer)
    timer = setTimeout(restore, SETTLING_MS)
  })
  changes.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] })
  document.addEventListener('focusin', remember, { capture: true })
  return () => {
    clearTimeout(timer)
    changes.disconnect()
    document.removeEventListener('focusin', remember, { capture: true })
  }
}
