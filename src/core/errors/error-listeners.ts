import { recoverLostCode, resetChunkReload } from './chunk-reload.ts'
import { isChunkLoadError, isIgnorableError } from './error-kinds.ts'
import { installLastClickTracker } from './last-click.ts'
import { reportClientError, stackOf } from './report-client-error.ts'

const HEALTHY_START_MS = 4000

const STACK_FRAME = /https?:\/\/\S+:\d+:\d+/g

const isForeign = (script: string) => script.startsWith('http') && !script.startsWith(`${location.origin}/`)

function rejectionMessage(reason: unknown): string {
  if (reason == null) return 'Yakalanmamış işlem hatası'
  if (reason instanceof Error) return reason.message
  try {
    return typeof reason === 'string' ? reason : JSON.stringify(reason)
  } catch {
    return typeof reason
  }
}

/** Turns what nobody caught into a reload or a report. Returns the function that stops it. */
export function installErrorListeners(): () => void {
  const listeners = new AbortController()
  const { signal } = listeners
  const healthyStart = setTimeout(resetChunkReload, HEALTHY_START_MS, location.pathname)

  function handle(error: unknown, message: string) {
    if (isChunkLoadError(error)) {
      clearTimeout(healthyStart)
      void recoverLostCode()
    } else if (!isIgnorableError(error)) {
      reportClientError({ message, stack: stackOf(error) })
    }
  }

  function onError(event: ErrorEvent) {
    // A picture or script that did not load is no fault of the code.
    if (event.target instanceof Node) return
    // Nor is what another firm's script throws.
    if (event.filename && isForeign(event.filename)) return
    handle(event.error ?? event.message, event.message || 'İstemci hatası')
  }

  function onRejection(event: PromiseRejectionEvent) {
    // A rejection names no file, so only its stack tells that it is another firm's.
    if (stackOf(event.reason).match(STACK_FRAME)?.every(isForeign)) return
    // A download that nobody waits for is not worth what was typed on the page.
    if (isChunkLoadError(event.reason)) event.preventDefault()
    else handle(event.reason, rejectionMessage(event.reason))
  }

  window.addEventListener('error', onError, { signal })
  window.addEventListener('unhandledrejection', onRejection, { signal })
  installLastClickTracker(signal)

  return () => {
    listeners.abort()
    clearTimeout(healthyStart)
  }
}
