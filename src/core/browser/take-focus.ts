export const TYPED_INTO =
  'textarea, input:not([type=checkbox], [type=radio], [type=range], [type=file]), [contenteditable]'

/** The field to which somebody has turned since they last pressed a button. */
let written: EventTarget | null = null

/** Whoever waits for an answer may have gone on writing, and their next letters must not go elsewhere. */
export const isWriting = () => written !== null && written === document.activeElement

/** The `ref` of what appears at a press, and often in the place of the button that had the focus. */
export function takeFocus(element: HTMLElement | null): void {
  if (!isWriting()) element?.focus()
}

/** Returns the function that stops it. */
export function noteWriting(): () => void {
  const noted = new AbortController()
  const options = { capture: true, passive: true, signal: noted.signal }
  function note({ type, target }: Event): void {
    const isField = type !== 'submit' && target instanceof Element && target.matches(TYPED_INTO)
    written = isField ? target : null
  }
  for (const event of ['click', 'input', 'submit']) window.addEventListener(event, note, options)
  return () => noted.abort()
}
