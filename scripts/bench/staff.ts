/*
 * Times two calls of the staff console with 50 and then 5,000 published posts. The console is
 * unlocked first, and the past is filled before each set of nine rounds.
 */
import { fillPast } from '../../tests/kit/long-past.ts'
import { median, timeOf } from '../../tests/kit/measuring.ts'
import { unlockConsole } from '../../tests/kit/staff.ts'
import type { Measure } from '../bench.ts'

const ROUNDS = 9

/** How soon the console's polled calls answer as the published posts grow. */
export const measure: Measure = async ({ app }) => {
  await unlockConsole(app, 'owner')
  const rows = []
  for (const posts of [50, 5000]) {
    await fillPast(app, posts)
    for (const call of ['listPublishQueue', 'getAdminKpis']) {
      const times = []
      for (let round = 0; round < ROUNDS; round++)
        times.push(await timeOf(() => app.call('GET', call, { as: 'owner', data: 60 })))
      // The median keeps a slow first call from setting the result.
      rows.push({ call, posts, 'median ms': Math.round(median(times)) })
    }
  }
  return rows
}
