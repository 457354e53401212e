interface Pausable {
  pause: () => unknown
  resume: () => unknown
}

/** A hidden page gets no animation frames, so whatever belongs to a recording waits with it. */
export function pauseWhileHidden({ pause, resume }: Pausable, until: AbortSignal): void {
  if (document.hidden) pause()
  document.addEventListener('visibilitychange', () => (document.hidden ? pause() : resume()), {
    signal: until,
  })
}
