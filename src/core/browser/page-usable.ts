let resolveUsable: () => void

/** What no first view needs waits for this, so that it takes neither line nor processor from the screen. */
export const pageUsable = new Promise<void>((resolve) => {
  resolveUsable = resolve
})

/** The attribute is read by the benchmark and by the journeys. */
export function markPageUsable(): void {
  document.documentElement.setAttribute('data-hydrated', String(performance.now()))
  resolveUsable()
}
