const SOFT_HYPHEN = '\u00AD'

/**
 * Long names are shown with soft hyphens, and a name that is copied by hand must be that name. Fields and a selection
 * without any are the browser's to copy. Returns the function that stops it.
 */
export function copyWholeWords(): () => void {
  function takeOutHyphens(event: ClipboardEvent) {
    const selected = String(getSelection())
    const isInField = event.target instanceof Element && event.target.matches('input, textarea')
    if (isInField || !selected.includes(SOFT_HYPHEN)) return
    event.clipboardData?.setData('text/plain', selected.replaceAll(SOFT_HYPHEN, ''))
    event.preventDefault()
  }
  document.addEventListener('copy', takeOutHyphens)
  return () => document.removeEventListener('copy', takeOutHyphens)
}
