/*
 * Follows faults from a report or a thrown error into the log, and checks what staff then read:
 * masked text, one entry for each fault, a bounded size. The tests share one store and run in
 * order, so each picks its seconds later than those before it. That keeps the entries under test
 * the newest, and older ones are pushed out first.
 */
import { expect, test, vi } from 'vitest'
import type { ClientErrorReport } from '#core/errors/error-report.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { duringWork } from '#service/current-work.ts'
import { asRefusal } from '#service/failure.ts'
import { SERVICE, type WorkspaceId } from '#service/store/owner.ts'
import {
  countOpenErrors,
  errorLog,
  MAX_ERROR_LOG_ENTRIES,
  readErrorLog,
  recordErrorReport,
  resolveError,
} from './error-log.ts'

function report(second: number, fields: Partial<ClientErrorReport>) {
  const sent = { message: '', stack: '', platform: 'web', release: 'web', context: '', ...fields } as const
  recordErrorReport(sent, new Date(second * 1000))
}

test('one fault is one entry, without the addresses and tokens of those who met it', () => {
  for (const [second, name] of ['ayse', 'mehmet'].entries()) {
    report(second, {
      message: `${name}@example.com yok`,
      stack: `at https://pelora.example/ekip/katil?t=${name}&a=${name} Bearer ${name} ${'x'.repeat(2000)}`,
      context: `sayfa=/davet/${name} · işlem=Katıl`,
    })
  }
  // Needs to run first, while the log is still empty.
  const [entry, ...others] = errorLog.list(SERVICE)
  expect(others).toEqual([])
  // Both reports become equal once masked, so they get the same id and the count rises to 2.
  expect(entry).toMatchObject({ message: '[e-posta] yok', context: 'sayfa=/davet/… · işlem=Katıl', count: 2 })
  expect(entry?.stack).toBe('at https://pelora.example/ekip/katil?t=…&a=… Bearer … '.padEnd(1500, 'x'))
})

test.each([
  ['Anahtar AIzaSyA1234567890abcdefghijklmnop geçersiz', 'Anahtar … geçersiz'],
  ['GET /reset-password/Zx8Qw1Er5Ty7Ui9Op2As4Df6 failed', 'GET /reset-password/… failed'],
  ['refused token=abc, {"apiKey":"abc"}', 'refused token=… {"apiKey":"…"}'],
  ['No /assets/InstagramCommentsCard-B3x9k2Qa.js', 'No /assets/InstagramCommentsCard-B3x9k2Qa.js'],
  ['getBoundingClientRect is not a function', 'getBoundingClientRect is not a function'],
])('the staff read “%s” as “%s”', (message, shown) => {
  report(50, { message })
  expect(readErrorLog().rows.map((row) => row.message)).toContain(shown)
})

test('a flood pushes out the oldest entries and no more is kept', () => {
  // With 505 new faults for 500 places, faults 1 to 5 go, along with the older entries of the
  // tests above.
  for (let n = 1; n <= MAX_ERROR_LOG_ENTRIES + 5; n++) report(100 + n, { message: `fault ${n}` })
  const entries = errorLog.list(SERVICE)
  expect(entries).toHaveLength(MAX_ERROR_LOG_ENTRIES)
  expect(entries.at(-1)?.message).toBe('fault 6')
})

test("the service's own failure is masked, outlives a flood, and is open again when it returns", () => {
  vi.spyOn(console, 'error').mockReturnValue()
  // The place is set after the id is made, so a failure in `listPosts` lands on the entry that
  // `getPost` opened.
  const fail = (name = 'getPost') =>
    duringWork({ name, shop: 'a1' as WorkspaceId }, () =>
      asRefusal(new Error('ayse@example.com için kayıt yok')),
    )
  fail()
  // A refusal is an answer and not a fault, so it must leave no entry.
  asRefusal(new Refusal('Böyle bir gönderi yok.'))
  // A minute ahead, so that the flood is newer than the failure and would push it out of a shared
  // log.
  const afterwards = Date.now() / 1000 + 60
  for (let n = 0; n <= MAX_ERROR_LOG_ENTRIES; n++) report(afterwards, { message: `flood ${n}` })

  const [own, ...others] = readErrorLog().rows.filter(({ platform }) => platform === 'server')
  expect([own?.message, own && 'stack' in own, others]).toEqual(['[e-posta] için kayıt yok', false, []])
  resolveError(own?.id ?? '')
  // The 500 flood entries remain open, and the resolved failure no longer counts.
  expect(readErrorLog().open).toBe(MAX_ERROR_LOG_ENTRIES)
  fail('listPosts')
  expect(readErrorLog().rows.find(({ id }) => id === own?.id)).toMatchObject({
    count: 2,
    resolved: false,
    context: 'listPosts, shop a1',
  })
  expect(countOpenErrors(new Date((afterwards + 1) * 1000))).toBe(0)
})
