/*
 * Checks what people see when the accounts database cannot be written. `fillDisk` makes chosen
 * statements fail, and `call` then runs the handlers directly, without a server. Sign-ups must
 * explain the failure, while reading a session must go on working.
 */
import { DatabaseSync, type StatementSync } from 'node:sqlite'
import { afterEach, expect, test, vi } from 'vitest'
import { refusalOf } from '#accounts/sign-in/auth-errors.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { DAY_MS } from '#locale/dates.ts'
import type { OpenAddress } from '#service/feature.ts'
import { cookieOf, PASSWORD, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { handlers } from './accounts.handlers.ts'

/** As on a full disk: what is to be written fails, and SQLite has ended the transaction by itself. */
function fillDisk() {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The real method, fetched before the spy replaces it; other statements still go through it.
  const prepare: (sql: string) => StatementSync = Reflect.get(DatabaseSync.prototype, 'prepare')
  vi.spyOn(DatabaseSync.prototype, 'prepare').mockImplementation(function (this: DatabaseSync, sql) {
    // Reads and inserts still work, so a sign-up fails at its commit and a session at the update
    // that prolongs it.
    if (!/^(?:commit|update)/.test(sql)) return prepare.call(this, sql)
    if (this.isTransaction) this.exec('ROLLBACK')
    // 13 is SQLite's own code for a full database or disk.
    throw Object.assign(new Error('database or disk is full'), { errcode: 13 })
  })
}

afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

function call(path: string, init: RequestInit, locale: Locale = 'tr') {
  const url = new URL(`${PRODUCT_ORIGIN}/api/auth/${path}`)
  const address = handlers.addresses?.find((one) => one.path === url.pathname) as OpenAddress
  return address.answer({ request: new Request(url, init), url, params: {}, locale })
}

test.each([
  ['tr', 'Sunucuda yer kalmadı'],
  ['en', 'The server has run out of space'],
] as const)('a sign-up that cannot be written says so on its screen (%s)', async (locale, sentence) => {
  const headers = { origin: PRODUCT_ORIGIN, 'content-type': 'application/json' }
  const body = JSON.stringify({ email: 'full@example.com', password: PASSWORD, name: 'Ayla' })
  fillDisk()
  const answer = await call('sign-up/email', { method: 'POST', headers, body }, locale)
  expect(answer.status).toBe(507)
  expect(refusalOf(await answer.json(), locale).problem?.text).toMatch(sentence)
})

test('a session that cannot be prolonged still opens the pages', async () => {
  await signUp('reader@example.com')
  const headers = cookieOf(await signIn('reader@example.com'))
  // After two days the session is due to be prolonged, so reading it tries to write.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * DAY_MS })
  // Comes after the sign-in, which has to write its session first. `readSession` then has to fall
  // back to reading without prolonging.
  fillDisk()
  const answer = await call('get-session', { headers })
  expect(await answer.json()).toMatchObject({ user: { email: 'reader@example.com' } })
})
