/** A person who has moved on by then is left alone. */
const SETTLING_MS = 50

/**
 * When a form is sent and finds a fault, the field that is marked with it gets the focus, and a screen reader says
 * both. That holds for a second press with the same fault, and for what only the server finds. Returns the function
 * that stops it.
 */
export function focusFaultyFields(): () => void {
  const stopped = new AbortController()
  let marks: MutationObserver | undefined

  function showFault(form: HTMLFormElement, sender: Element | null) {
    const field = form.querySelector<HTMLElement>('[aria-invalid=true]')
    if (!field) return
    marks?.disconnect()
    if (document.activeElement !== sender && document.activeElement !== document.body) return
    // Enter in the field itself: said again only if the focus comes anew.
    if (field === sender) field.blur()
    field.focus()
  }

  function onSubmit({ target: form }: SubmitEvent) {
    if (!(form instanceof HTMLFormElement)) return
    const sender = document.activeElement
    marks?.disconnect()
    marks = new MutationObserver(() => showFault(form, sender))
    marks.observe(form, { subtree: true, attributeFilter: ['aria-invalid'] })
    setTimeout(showFault, SETTLING_MS, form, sender)
  }

  window.addEventListener('submit', onSubmit, { capture: true, signal: stopped.signal })
  return () => {
    stopped.abort()
    marks?.disconnect()
  }
}
