/** About the time that a phone's keyboard needs to come up. */
const KEYBOARD_DELAY_MS = 300

const FIELDS =
  'textarea, select, input:not([type="file"], [type="checkbox"], [type="radio"], [type="button"])'

/** Whole on screen: not behind the keyboard, past an edge, or under a bar that stays in place. */
function isInSight(field: Element): boolean {
  const { top, bottom, left, right } = field.getBoundingClientRect()
  const { offsetTop = 0, height = innerHeight } = window.visualViewport ?? {}
  if (top < offsetTop || bottom > offsetTop + height) return false
  return [top + 2, bottom - 2].every((y) => document.elementFromPoint((left + right) / 2, y) === field)
}

/** Keeps the field that is being typed into clear of the keyboard. Returns the function that stops it. */
export function installFocusedFieldScroll(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined

  function onFocus({ target }: FocusEvent) {
    clearTimeout(timer)
    if (!(target instanceof Element) || !target.matches(FIELDS)) return
    timer = setTimeout(() => {
      // A field that can be seen stays: the finger may be on its way to the button under it.
      if (!isInSight(target)) target.scrollIntoView({ block: 'center', inline: 'nearest' })
    }, KEYBOARD_DELAY_MS)
  }

  document.addEventListener('focusin', onFocus)
  return () => {
    document.removeEventListener('focusin', onFocus)
    clearTimeout(timer)
  }
}
