import type { Address, Handlers } from './feature.ts'
import { StartError } from './start-error.ts'

const loaders = import.meta.glob<Handlers>('./**/*.handlers.ts', { import: 'handlers' })

/** Filled when the service starts, so that a feature may both add to this list and read it. */
export const features: Handlers[] = []

function requireGuard({ guard, method, path }: Partial<Address>): void {
  if (!guard) throw new StartError(`The address ${method} ${path} names no guard.`)
}

export async function loadFeatures(): Promise<void> {
  const loaded = await Promise.all(Object.values(loaders).map((load) => load()))
  for (const address of loaded.flatMap(({ addresses = [] }) => addresses)) requireGuard(address)
  features.splice(0, features.length, ...loaded)
}
