import type { Handlers } from './feature.ts'

const loaders = import.meta.glob<Handlers>('./**/*.handlers.ts', { import: 'handlers' })

/** Filled when the service starts, so that a feature may both add to this list and read it. */
export const features: Handlers[] = []

export async function loadFeatures(): Promise<void> {
  const loaded = await Promise.all(Object.values(loaders).map((load) => load()))
  features.splice(0, features.length, ...loaded)
}
