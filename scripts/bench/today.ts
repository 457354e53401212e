import { fillPast } from '../../tests/kit/long-past.ts'
import type { Measure } from '../bench.ts'

/** What the two boards answer, and how soon, as the sample bakery's past grows. */
export const measure: Measure = async ({ app }) => {
  const rows = []
  for (const posts of [50, 5000]) {
    await fillPast(app, posts)
    for (const call of ['getTodayBoard', 'getDashboard']) {
      const start = performance.now()
      const answer = await app.call('GET', call, { as: 'shop' })
      const ms = Math.round(performance.now() - start)
      rows.push({ call, posts, bytes: Buffer.byteLength(JSON.stringify(answer)), ms })
    }
  }
  return rows
}
