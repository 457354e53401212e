import type { TestProject } from 'vitest/node'
import { PERSON_NAMES } from '#service/accounts/people.ts'
import type { AppFacts } from './app-client.ts'
import { buildApp, startApp } from './app.ts'
import { launchBrowser } from './chromium.ts'

declare module 'vitest' {
  interface ProvidedContext {
    sharedApp: AppFacts
  }
}

/** Also unpacks it, once for all. A machine that has none learns in one sentence what it lacks. */
async function tryBrowser(): Promise<void> {
  const browser = await launchBrowser().catch((error: Error) => {
    console.error(error.message)
    process.exit(1)
  })
  await browser.close()
}

/**
 * Builds once, seeds the data that every app begins with, its sessions too, and starts the app that all journeys
 * share.
 */
export default async function setup(project: TestProject) {
  await Promise.all([tryBrowser(), buildApp()])
  const seeded = await startApp()
  await Promise.all(PERSON_NAMES.map((person) => seeded.signInAs(person)))
  await seeded.halt()
  process.env.SEEDED_DATA_DIR = seeded.facts.dataDir
  process.env.SEEDED_COOKIES = JSON.stringify(seeded.facts.cookies)

  const app = await startApp()
  project.provide('sharedApp', app.facts)
  return async () => {
    await Promise.all([app.stop(), seeded.stop()])
  }
}
