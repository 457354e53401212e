/**
 * Marks the page while the last thing that the person did was a press, and no key. By this mark the styles leave out the
 * frame that Safari draws around what has the focus (`core/ui/styles/base.css`). Returns the function that stops it.
 */
export function markPresses(): () => void {
  const installed = new AbortController()
  const options = { capture: true, passive: true, signal: installed.signal }
  const mark = ({ type }: Event) =>
    document.documentElement.toggleAttribute('data-pressed', type === 'pointerdown')
  for (const type of ['pointerdown', 'keydown']) window.addEventListener(type, mark, options)
  return () => installed.abort()
}
