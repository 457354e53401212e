const ACTIVITY = ['pointerdown', 'pointermove', 'keydown', 'scroll', 'wheel', 'touchstart']

interface FocusManager {
  setFocused: (focused: boolean | undefined) => void
}

/** A page that nobody has touched for a while counts as in the background, so its polls rest. Answers how to stop. */
export function pauseQueriesWhenIdle(focus: FocusManager, { idleMs = 600_000 } = {}): () => void {
  let lastActivity = Date.now()
  let isIdle = false

  function wake() {
    lastActivity = Date.now()
    if (isIdle) focus.setFocused(undefined)
    isIdle = false
  }

  function check() {
    if (isIdle || Date.now() - lastActivity < idleMs) return
    isIdle = true
    focus.setFocused(false)
  }

  const timer = setInterval(check, Math.min(60_000, idleMs))
  for (const name of ACTIVITY) window.addEventListener(name, wake, { passive: true })
  return () => {
    clearInterval(timer)
    for (const name of ACTIVITY) window.removeEventListener(name, wake)
    wake()
  }
}
