/** A person who has moved on by then is left alone. */
const SETTLING_MS = 50

interface SentForm {
  form: HTMLFormElement
  /** What had the focus, a button or the field in which Enter was pressed. */
  sender: Element | null
}

/**
 * When a form is sent and finds a fault, the field that is marked with it gets the focus, and a screen reader says
 * both. That holds for a second press with the same fault, and for what only the server finds, unless the person
 * types on or goes elsewhere meanwhile. Returns the function that stops it.
 */
export function focusFaultyFields(): () => void {
  const stopped = new AbortController()
  const marks = new MutationObserver(showFault)
  /** The last one, until its fault is shown. */
  let sent: SentForm | undefined

  function leaveAlone() {
    sent = undefined
    marks.disconnect()
  }

  function showFault() {
    const field = sent?.form.querySelector<HTMLElement>('[aria-invalid=true]')
    if (!sent || !field) return
    const { sender } = sent
    leaveAlone()
    if (document.activeElement !== sender && document.activeElement !== document.body) return
    // Enter in the field itself: said again only if the focus comes anew.
    if (field === sender) field.blur()
    field.focus()
  }

  function onSubmit({ target: form }: SubmitEvent) {
    if (!(form instanceof HTMLFormElement)) return
    leaveAlone()
    sent = { form, sender: document.activeElement }
    marks.observe(form, { subtree: true, attributeFilter: ['aria-invalid'] })
    setTimeout(showFault, SETTLING_MS)
  }

  const options = { capture: true, signal: stopped.signal }
  window.addEventListener('submit', onSubmit, options)
  window.addEventListener('input', leaveAlone, options)
  return () => {
    stopped.abort()
    leaveAlone()
  }
}
