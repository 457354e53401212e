let resolveUsable: (firstData?: Promise<void>) => void

/** What no first view needs waits for this, so that it takes neither line nor processor from the screen. */
export const pageUsable = new Promise<void>((resolve) => {
  resolveUsable = resolve
})

/** The attribute is read by the benchmark and by the journeys. `pageUsable` also waits for `firstData`. */
export function markPageUsable(firstData?: Promise<void>): void {
  document.documentElement.setAttribute('data-hydrated', String(performance.now()))
  resolveUsable(firstData)
}
