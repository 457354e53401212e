import { withoutSoftHyphens } from '#locale/invisible.ts'

/**
 * Long names are shown with soft hyphens, and a name that is copied by hand must be that name. Fields and a selection
 * without any are the browser's to copy. Returns the function that stops it.
 */
export function copyWholeWords(): () => void {
  function takeOutHyphens(event: ClipboardEvent) {
    const selected = String(getSelection())
    const isInField = event.target instanceof Element && event.target.matches('input, textarea')
    const whole = withoutSoftHyphens(selected)
    if (isInField || whole === selected) return
    event.clipboardData?.setData('text/plain', whole)
    event.preventDefault()
  }
  document.addEventListener('copy', takeOutHyphens)
  return () => document.removeEventListener('copy', takeOutHyphens)
}
