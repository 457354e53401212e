/*
 * Checks the second sign-in step from setup to turning off: which app codes count and when, how
 * backup codes are spent, how wrong guesses bar app codes, and what reaches the disk. Most tests
 * start from `protectedAccount`, and the clock is moved by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DATA_DIR } from '#service/store/data-dir.ts'
import { appCode } from '#tests/kit/authenticator.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { storedIn } from '#tests/kit/stored.ts'
import {
  MAX_WRONG_CODES,
  spendCode,
  startSetup,
  turnOff,
  turnOn,
  twoStepStatus,
  WRONG_CODE_MINUTES,
} from './factors.ts'
import { codeOfStep, stepAt, toBase32 } from './totp.ts'

// Only `Date` is faked, and it stands still until a test moves it, so a code cannot go stale
// between being made and being spent.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

/**
 * Turning it on spends a code, so the one of the step before is used; those of the current and the
 * next step stay free for the tests. `spending` returns a function, as `toThrow` needs one to
 * call.
 */
function protectedAccount() {
  const actor = makeActor()
  const { key } = startSetup(actor)
  const backupCodes = turnOn(actor.userId, appCode(key, -1), new Date())
  const [backupCode = ''] = backupCodes
  const spending = (code: string) => () => spendCode(actor.userId, code, new Date())
  return { actor, key, backupCodes, backupCode, spending }
}

// Steps last 30 seconds, so second 59 falls in step 1. The RFC prints eight digits, of which these
// are the last six.
test.each([
  [59, '287082'],
  [1_111_111_109, '081804'],
  [20_000_000_000, '353130'],
])('the code at second %i is the one that RFC 6238 lists', (seconds, code) => {
  const secret = Buffer.from('12345678901234567890')
  expect(codeOfStep(secret, stepAt(new Date(seconds * 1000)))).toBe(code)
  expect(toBase32(secret)).toBe('GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ')
})

test('a setup begun again keeps its key for a while; only a code of it turns it on, and nothing replaces it while it is on', () => {
  const actor = makeActor()
  const turningOn = (code: string) => () => turnOn(actor.userId, code, new Date())
  expect(turningOn('123456')).toThrow('Kurulumu yeniden başlat.')

  // The older setup began 16 minutes ago, too long to be continued, so the second call makes a new
  // key. The call after it gets that same key back.
  const [older, { key }] = [startSetup(actor, Date.now() - 16 * 60_000), startSetup(actor)]
  expect(startSetup(actor).key).toBe(key)
  // Refused are a code of the replaced key, an empty one, and six digits that are not ASCII.
  for (const wrong of [appCode(older.key), '', '١٢٣٤٥٦']) expect(turningOn(wrong)).toThrow('Kod hatalı.')
  expect(twoStepStatus(actor.userId).enabled).toBe(false)

  turningOn(appCode(key))()
  expect(twoStepStatus(actor.userId)).toEqual({ enabled: true, backupLeft: 10 })
  expect(() => startSetup(actor)).toThrow('zaten açık')
  expect(turningOn(appCode(key, 1))).toThrow('zaten açık')
})

test('an app code counts once, and only near its time', () => {
  const { key, spending } = protectedAccount()
  expect(spending(appCode(key, -1)), 'the code that turned it on').toThrow('Bu kod kullanıldı')
  expect(spending(appCode(key, 2))).toThrow('Kod hatalı.')

  // The space after the third digit stands for the way apps print a code, as in "123 456".
  spending(appCode(key, 1).replace(/.../, '$& '))()
  expect(spending(appCode(key, 1))).toThrow('Bu kod kullanıldı')
  // This code was never entered, but its step lies before the last one spent, and that is enough
  // to refuse it.
  expect(spending(appCode(key)), 'an older one').toThrow('Bu kod kullanıldı')
})

test('a backup code counts once, however it is typed, and for its own account only', () => {
  const { actor, backupCode, spending } = protectedAccount()
  expect(protectedAccount().spending(backupCode)).toThrow('Kod hatalı.')

  // Capitals, a missing hyphen and space around the code make no difference.
  spending(` ${backupCode.toUpperCase().replace('-', '')}\n`)()
  expect(spending(backupCode)).toThrow('Kod hatalı.')
  // Ten less the one spent: the refused second try takes nothing off.
  expect(twoStepStatus(actor.userId).backupLeft).toBe(9)
})

test('guessing bars app codes for a while, but never the backup codes', () => {
  const { actor, key, backupCode, spending } = protectedAccount()
  for (let guess = 0; guess < MAX_WRONG_CODES; guess++)
    expect(spending(appCode(key, 9))).toThrow('Kod hatalı.')

  // Spent while app codes are barred; the next line shows that this does not lift the bar.
  spending(backupCode)()
  expect(spending(appCode(key))).toThrow('Çok fazla')
  expect(() => turnOff(actor.userId, appCode(key), new Date())).toThrow('Çok fazla')

  vi.advanceTimersByTime(WRONG_CODE_MINUTES * 60_000)
  turnOff(actor.userId, appCode(key), new Date())
  expect(twoStepStatus(actor.userId)).toEqual({ enabled: false, backupLeft: 0 })
})

test('the codes that a wrong clock has refused bar nobody once it is right', () => {
  const { key, spending } = protectedAccount()
  const [rightTime, code] = [Date.now(), appCode(key)]
  // Three hours ahead is 360 steps, so a code that is right by the real time is refused, and each
  // refusal counts as a wrong guess.
  vi.setSystemTime(rightTime + 3 * 60 * 60_000)
  for (let trial = 0; trial < MAX_WRONG_CODES; trial++) expect(spending(code)).toThrow('Kod hatalı.')
  expect(spending(code)).toThrow('Çok fazla')

  // The bar was set at a time that now lies in the future, and must not hold until then.
  vi.setSystemTime(rightTime)
  spending(code)()
})

test('the data files hold neither the key nor a backup code', () => {
  const { actor, key, backupCodes } = protectedAccount()
  const stored = storedIn(DATA_DIR)
  // Shows that the dump does contain this account; otherwise finding no secret in it would prove
  // nothing.
  expect(stored).toContain(actor.userId)

  const secrets = [key, ...backupCodes, ...backupCodes.map((code) => code.replace('-', ''))]
  expect(secrets.filter((secret) => stored.includes(secret))).toEqual([])
  // The key could also lie there as raw bytes in base64, so each long run is decoded and written
  // in base32 before comparing.
  const decoded = stored.match(/[\w+/]{26,}/g)?.map((text) => toBase32(Buffer.from(text, 'base64')))
  expect(decoded).not.toContain(key)
})
