import { once } from 'node:events'
import { join } from 'node:path'
import { isMainThread, parentPort, Worker } from 'node:worker_threads'
import { FEW, MANY } from '../../tests/kit/measuring.ts'
import type { Measure } from '../bench.ts'

const NOW = Date.UTC(2026, 2, 15)

/** What the figures answer for a shop with so many posts, spread over the last two months. */
async function bytesWith(count: number) {
  const { monthlyReportOf } = await import('#service/figures/monthly-report.ts')
  const { profileInsightsOf } = await import('#service/planning/insights.ts')
  const { makeActor } = await import('../../tests/kit/make-actor.ts')
  const { makePublished } = await import('../../tests/kit/make-published.ts')
  const shop = makeActor()
  for (let made = 0; made < count; made++) {
    const at = new Date(NOW - (made / count) * 60 * 86_400_000).toISOString()
    makePublished(shop, { instagram: { reach: 1000 + made, likes: 50 } }, at)
  }
  const bytes = (answer: unknown) => Buffer.byteLength(JSON.stringify(answer))
  return {
    getProfileInsights: bytes(profileInsightsOf(shop.workspaceId, NOW)),
    getMonthlyReport: bytes(monthlyReportOf(shop.workspaceId, false, NOW)),
  }
}

/** The bytes of the figures' answers with 5,000 posts against 50. */
export const measure: Measure = async ({ app }) => {
  // A thread of its own, because the store opens the folder that is set when it is first imported.
  const trial = new Worker(import.meta.filename, { env: { DATA_DIR: join(app.facts.dataDir, 'figures') } })
  const [{ few, many }] = (await once(trial, 'message')) as [Record<'few' | 'many', Record<string, number>>]
  await trial.terminate()
  return Object.entries(few).map(([what, bytes]) => ({
    what,
    measured: `${many[what]} bytes with ${MANY}, ${bytes} with ${FEW}`,
    limit: `${Math.round(bytes * 1.5)} bytes`,
  }))
}

if (!isMainThread) parentPort?.postMessage({ few: await bytesWith(FEW), many: await bytesWith(MANY) })
