const FIRST_INPUTS = ['pointerdown', 'keydown', 'scroll', 'touchstart']
const PATIENCE_MS = 6000

/** Runs `start` once: when the visitor first does something, or when the patience is over. `signal` calls it off. */
export function afterFirstInput(start: () => void, signal: AbortSignal, patienceMs = PATIENCE_MS): void {
  function stop() {
    clearTimeout(timer)
    for (const input of FIRST_INPUTS) window.removeEventListener(input, begin)
  }
  function begin() {
    stop()
    start()
  }

  const timer = patienceMs === Infinity ? undefined : setTimeout(begin, patienceMs)
  for (const input of FIRST_INPUTS) window.addEventListener(input, begin, { passive: true })
  signal.addEventListener('abort', stop)
}
