/** Whether another screen stands here than the one that was loaded, for code that comes later than a first press. */
export function hasMovedSinceLoad(): boolean {
  const [load] = performance.getEntriesByType('navigation')
  return load !== undefined && new URL(load.name).pathname !== location.pathname
}
