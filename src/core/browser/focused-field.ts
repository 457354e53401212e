/** About the time that a phone's keyboard needs to come up. */
const KEYBOARD_DELAY_MS = 300

const FIELDS =
  'textarea, select, input:not([type="file"], [type="checkbox"], [type="radio"], [type="button"])'

/** Keeps the field that is being typed into clear of the keyboard. Returns the function that stops it. */
export function installFocusedFieldScroll(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined

  function onFocus({ target }: FocusEvent) {
    clearTimeout(timer)
    if (!(target instanceof Element) || !target.matches(FIELDS)) return
    timer = setTimeout(() => target.scrollIntoView({ block: 'center', inline: 'nearest' }), KEYBOARD_DELAY_MS)
  }

  document.addEventListener('focusin', onFocus)
  return () => {
    document.removeEventListener('focusin', onFocus)
    clearTimeout(timer)
  }
}
