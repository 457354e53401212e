import { basename } from 'node:path'
import { PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { closeAuth } from './accounts/auth.ts'
import { seedPeople } from './accounts/seeded-people.ts'
import type { Seed } from './feature.ts'
import { features, loadFeatures } from './features.ts'
import { startJobs, stopJobs } from './jobs/jobs.ts'
import { claimDataDir } from './store/data-dir.ts'
import { closeStore, collection, SERVICE } from './store/store.ts'

const seeds = import.meta.glob<Seed>('./**/*.seed.ts', { import: 'seed' })
const sown = collection<string>('seed')

/** Each seed runs once: what a person deleted does not come back with the next start. */
async function sowSeeds(): Promise<void> {
  const people = await seedPeople()
  for (const [file, load] of Object.entries(seeds)) {
    const name = basename(file, '.seed.ts')
    if (sown.get(SERVICE, name)) continue
    const seed = await load()
    const now = new Date()
    await seed(people, now)
    sown.put(SERVICE, name, now.toISOString())
  }
}

export async function startService(): Promise<void> {
  claimDataDir()
  await loadFeatures()
  await sowSeeds()
  startJobs(features.flatMap((feature) => feature.jobs ?? []))
}

export async function serviceReport(): Promise<string[]> {
  const reports = await Promise.all(features.map(async (feature) => feature.report?.() ?? []))
  const sections = [[`Pelora  ${PRODUCT_ORIGIN}`, `Ardena  ${SHOP_DESK_ORIGIN}`], ...reports]
  return sections.filter((lines) => lines.length).flatMap((lines) => ['', ...lines])
}

export async function stopService(): Promise<void> {
  await stopJobs()
  closeAuth()
  closeStore()
}
