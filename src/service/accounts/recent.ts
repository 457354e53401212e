/** For limits on what is tried. A try that a clock noted while it ran ahead would count until it stands there again. */
export function isRecent(at: number | string, withinMs: number, now = Date.now()): boolean {
  const age = now - new Date(at).getTime()
  return age >= 0 && age < withinMs
}
