/*
 * Keeps the label of the control clicked last, so that an error report can name it. The tracker
 * writes `lastLabel`, and `lastClick` reads it when a report is built.
 */
import { originalText } from '#core/browser/original-text.ts'
import { maskEmailAddresses } from './error-report.ts'

const CONTROLS = 'button, a, [role="button"], [role="switch"], input[type="checkbox"], select'

let lastLabel = ''

function lastClickedControlLabel(target: EventTarget | null): string {
  const control = target instanceof Element ? target.closest(CONTROLS) : null
  if (!control) return ''
  const label =
    control.getAttribute('data-testid') ||
    control.getAttribute('aria-label') ||
    originalText(control).trim() ||
    control.getAttribute('name') ||
    control.localName
  // Masked before it is cut, since half an address would no longer match the pattern.
  return maskEmailAddresses(label.replace(/\s+/g, ' ')).slice(0, 60)
}

function rememberClick(event: Event) {
  // A click beside all controls keeps the earlier label.
  lastLabel = lastClickedControlLabel(event.target) || lastLabel
}

/** Listens while the click travels down, so that an error in a handler already names its control. */
export function installLastClickTracker(signal: AbortSignal): void {
  document.addEventListener('click', rememberClick, { capture: true, passive: true, signal })
}

export function lastClick(): string {
  return lastLabel
}
