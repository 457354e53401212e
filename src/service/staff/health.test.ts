/*
 * Runs the health checks against a small local web server and a store with real faults, and
 * compares the reports and the availability worked out from them. The first test is one timeline:
 * each step moves the clock and builds on the runs stored before it, so its steps cannot be
 * reordered. The second watches the check for failed posts as shops fail and one recovers.
 */
import { once } from 'node:events'
import { rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { defineJob } from '#service/jobs/jobs.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { checkHealth, readHealthDesk, uptimePercent } from './health.ts'

test('the checks say what is broken, and quarters without an answering site lower the availability', async () => {
  // No host begins with this, so both sites answer until the name is changed.
  let downHost = 'none'
  const sites = createServer(({ headers }, page) =>
    page.writeHead(headers.host?.startsWith(downHost) ? 500 : 200).end(),
  )
  await once(sites.listen(0, '127.0.0.1'), 'listening')
  vi.stubEnv('LOCAL_ADDRESS', `http://127.0.0.1:${(sites.address() as AddressInfo).port}`)
  vi.spyOn(console, 'error').mockReturnValue()
  // Only the date is faked; the timers that the HTTP requests need go on for real.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-03-01T09:05:00Z') })
  onTestFinished(() => {
    sites.close()
    vi.useRealTimers()
  })
  const uptimeAt = (time: string) => uptimePercent(Date.parse(time))

  expect(uptimeAt('2027-03-01T09:05:00Z')).toBeNull()
  // Two desks opened at once must share one run, which shows as a single report below.
  await Promise.all([readHealthDesk(), readHealthDesk()])
  expect((await readHealthDesk()).reports).toMatchObject([{ ok: true, passed: 7, total: 7, lines: [] }])
  // The quarter from 09:15 has no run yet and is left out, so one good quarter of one gives 100.
  expect(uptimeAt('2027-03-01T09:15:01Z')).toBe(100)

  // Nothing runs jobs here, so this one is ten minutes overdue at 09:15, past the limit of five.
  defineJob('forgotten', () => {}).start(makeActor().workspaceId, null)
  writeFileSync(SETTINGS_FILE, '{')
  vi.setSystemTime('2027-03-01T09:15:00Z')
  await checkHealth()
  // Both sites still answer, so siteOk stays true while ok is false, and the last success remains
  // the run of 09:05.
  expect(await readHealthDesk()).toMatchObject({
    ok: false,
    siteOk: true,
    lastSuccess: '2027-03-01T09:05:00.000Z',
    lines: [expect.stringContaining('settings.json okunamıyor'), expect.stringContaining('bekleyen iş')],
  })

  // The service was stopped at half past, and comes back with one site down.
  rmSync(SETTINGS_FILE)
  downHost = 'ardena'
  vi.setSystemTime('2027-03-01T09:50:00Z')
  // Of seven checks, one site and the forgotten job fail; the settings are sound again.
  expect(await checkHealth()).toMatchObject({ siteOk: false, passed: 5 })
  // Four quarters count, from 09:00 to 09:45. The sites answered in the first two, none ran at
  // 09:30, and one site was down in the last: 2 of 4.
  expect(uptimeAt('2027-03-01T09:51:00Z')).toBe(50)
  // No run falls in the last 30 days, which gives 0 and not null, since measuring had begun.
  expect(uptimeAt('2027-05-01T09:00:00Z')).toBe(0)
})

test('a day on which several shops’ posts fail and none goes out is no sound one', async () => {
  const linesNow = async () => (await checkHealth()).lines.join()
  const failNow = () => makeShopWithPost({ status: 'failed', scheduledAt: new Date().toISOString() })
  await failNow()
  expect(await linesNow(), 'one shop').not.toContain('çıkan da yok')
  const { shop, post } = await failNow()
  expect(await linesNow()).toContain('çıkan da yok')

  // One publication is later than both planned times, so the other shop's failure no longer counts
  // either.
  expect(await publishPostNow(shop, { id: post.id })).toMatchObject({ ok: true })
  expect(await linesNow()).not.toContain('çıkan da yok')
})
