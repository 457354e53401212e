/**
 * Marks the page while the last thing that the person did was a press, and no key. By this mark the styles leave out the
 * frame around what has the focus (`core/ui/styles/base.css`). Returns the function that stops it.
 */
export function markPresses(): () => void {
  const installed = new AbortController()
  const options = { capture: true, passive: true, signal: installed.signal }
  const mark = (isPressed: boolean) => document.documentElement.toggleAttribute('data-pressed', isPressed)
  window.addEventListener('pointerdown', () => mark(true), options)
  // Whoever takes a picture of the screen or copies a text moves nowhere.
  window.addEventListener(
    'keydown',
    (key) => key.ctrlKey || key.metaKey || key.altKey || mark(false),
    options,
  )
  return () => installed.abort()
}
