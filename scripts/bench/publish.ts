import { once } from 'node:events'
import { join } from 'node:path'
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads'
import { runnerImport } from 'vite'
import type { runPublishTrial } from '../../tests/kit/publish-trial.ts'
import type { Measure } from '../bench.ts'

const POSTS = 1000

/** Copies on each platform after 1,000 posts were published over a bad line. `SEED` repeats the dice of a run. */
export const measure: Measure = async ({ app }) => {
  const seed = Number(process.env.SEED) || Math.ceil(Math.random() * 1e9)
  // A thread of its own, because the store opens the folder that is set when it is first imported.
  const trial = new Worker(import.meta.filename, {
    env: { DATA_DIR: join(app.facts.dataDir, 'trial') },
    workerData: seed,
  })
  const [{ faults, tallies }] = (await once(trial, 'message')) as [
    Awaited<ReturnType<typeof runPublishTrial>>,
  ]
  await trial.terminate()

  const { calls, lost, late, repeated } = faults
  console.log(
    `Seed ${seed}. Of ${calls} calls ${lost} were lost, ${late} came too late, ${repeated} came twice.`,
  )
  if (tallies.some(({ more, untrue }) => more + untrue > 0)) process.exitCode = 1
  return tallies.map(({ platform, posts, refused, none, one, more, untrue }) => ({
    platform,
    posts,
    refused,
    'no copy': none,
    'one copy': one,
    'two or more': more,
    'told wrongly': untrue,
  }))
}

if (!isMainThread) {
  // The service finds its features by folder, which is more than Node alone can do.
  const { module } = await runnerImport<typeof import('../../tests/kit/publish-trial.ts')>(
    '/tests/kit/publish-trial.ts',
    { configFile: false },
  )
  parentPort?.postMessage(await module.runPublishTrial(POSTS, workerData))
}
