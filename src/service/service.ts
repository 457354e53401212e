/*
 * Brings the service up, takes it down, and gathers what the features report. A start claims the
 * data folder, loads the features, sows the samples, tidies the files and starts the jobs last, so
 * that these find everything in place. A stop goes the other way: jobs first, then the accounts,
 * and the store at the end.
 */
import { basename } from 'node:path'
import { PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { closeAuth } from './accounts/auth.ts'
import { PERSON_NAMES } from './accounts/people.ts'
import { rewriteFiles } from './accounts/removal/remains.ts'
import { eraseIfRemoved } from './accounts/removal/remove-account.ts'
import { seedPeople } from './accounts/seeded-people.ts'
import { logFailure } from './failure.ts'
import type { SeedContext, Seed } from './feature.ts'
import { features, loadFeatures } from './features.ts'
import { startJobs, stopJobs } from './jobs/runner.ts'
import { claimDataDir } from './store/data-dir.ts'
import { SERVICE, type ServiceId, shopOwnedBy } from './store/owner.ts'
import { closeStore, collection, transactionAtStart } from './store/store.ts'
import { requireUniqueNames } from './unique-names.ts'

const seeds = import.meta.glob<Seed>('./**/*.seed.ts', { import: 'seed' })
const sown = collection<string, ServiceId>('seed')

const nameOfSeed = (file: string) => basename(file, '.seed.ts')

/** Each seed runs once: what a person deleted does not come back with the next start. */
async function sowSeeds(): Promise<void> {
  // The mark is kept under the bare file name, without its folder. Two seeds of one name would
  // share a mark, and the second would never be sown.
  requireUniqueNames('seed', Object.keys(seeds).map(nameOfSeed))
  const people = await seedPeople()
  const shops = Object.fromEntries(
    PERSON_NAMES.map((name) => [name, shopOwnedBy(people[name])]),
  ) as SeedContext['shops']
  for (const [file, load] of Object.entries(seeds)) {
    const name = nameOfSeed(file)
    // Moving a seed to another folder keeps its mark; renaming its file makes it run again.
    if (sown.get(SERVICE, name)) continue
    const seed = await load()
    const now = new Date()
    // With its mark, or a start that was killed in between would sow it twice.
    await transactionAtStart(async () => {
      await seed({ people, shops, now })
      sown.put(SERVICE, name, now.toISOString())
    })
  }
  // The seed of a later release also sows for a person who has deleted their account since.
  for (const userId of Object.values(people)) await eraseIfRemoved(userId)
}

export async function startService(): Promise<void> {
  claimDataDir()
  await loadFeatures()
  await sowSeeds()
  // A failure here is logged and the start goes on, while one in the steps above ends it before
  // any job runs.
  await rewriteFiles().catch(logFailure)
  startJobs(features.flatMap((feature) => feature.jobs ?? []))
}

export async function serviceReport(): Promise<string[]> {
  const reports = await Promise.all(features.map(async (feature) => feature.report?.() ?? []))
  const sections = [[`Pelora  ${PRODUCT_ORIGIN}`, `Ardena  ${SHOP_DESK_ORIGIN}`], ...reports]
  // Empty reports drop out, and a blank line goes before each section: [a], [], [b, c] becomes '',
  // a, '', b, c.
  return sections.filter((lines) => lines.length).flatMap((lines) => ['', ...lines])
}

export async function stopService(): Promise<void> {
  // A job that fails to stop must not keep the store from being closed.
  await stopJobs().catch(logFailure)
  closeAuth()
  closeStore()
}
