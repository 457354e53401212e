/*
 * Checks what holds an ad back: an account's age, the gate's pace and the interstitial's own
 * limits. Times are counted from one fixed noon and passed in, and only the app's answer needs a
 * fake clock. Storage is emptied before each test, but the gate's last decision lives in its
 * module and outlasts that.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { enterPhoneApp, type PhoneApp } from '#tests/kit/phone-app.ts'
import { adGateAllows, type PacedAccount } from './ad-gate.ts'
import { type AdFields, shouldShowAds } from './ad-rule.ts'
import { isInterstitialDue, offerShareInterstitial, showInterstitial } from './interstitial.ts'

const MINUTE = 60_000
const NOON = Date.parse('2024-03-05T12:00+03:00')

let pages = 0
/**
 * Each call gets a path of its own, because the gate answers a repeated path from its last
 * decision, without looking at the account or the time.
 */
const onNextPage = (account: PacedAccount, now = NOON) => adGateAllows(account, `/posts/${++pages}`, now)

beforeEach(() => localStorage.clear())
afterEach(() => void vi.useRealTimers())

/**
 * Negative minutes put the start after noon, as a device with a slow clock would see it.
 */
const startedAgo = (minutes: number) => new Date(NOON - minutes * MINUTE).toISOString()

test.for<[string, AdFields, boolean]>([
  ['in its first half hour', { accountStartedAt: startedAgo(29) }, false],
  ['after it', { accountStartedAt: startedAgo(30) }, true],
  ['whose start a slow clock has not reached', { accountStartedAt: startedAgo(-1) }, false],
  ['with a start that cannot be true', { accountStartedAt: startedAgo(-2) }, true],
  ['for which the server has decided', { accountStartedAt: startedAgo(1), adsLive: true }, true],
  ['of the service’s owner', { isOwner: true, adsLive: true }, false],
])('ads for an account %s', ([, fields, shows]) => {
  expect(shouldShowAds({ ads: true, ...fields }, NOON, 30 * MINUTE)).toBe(shows)
})

test('by time, an account that has shared gets one ad in each interval', () => {
  const timed: PacedAccount = { adMode: 'timed', sharesTotal: 1 }
  expect(onNextPage({ ...timed, sharesTotal: 0 })).toBe(false)
  // The interval is the default of 5 minutes. The refusal at minute 4 stores nothing, so minute 5
  // is still measured from minute 0.
  expect([0, 4, 5].map((minutes) => onNextPage(timed, NOON + minutes * MINUTE))).toEqual([true, false, true])
})

test('by actions, every third brings an ad, and the count begins anew with Turkey’s month', () => {
  const after = (postsUsed: number, at: string) =>
    onNextPage({ adMode: 'per_actions', postsUsed }, Date.parse(at))
  // The default is every 3 actions: 3 - 0 passes and stores 3, 5 - 3 falls short, 6 - 3 passes and
  // stores 6. In Turkey it is 23:59 on 29 February.
  expect([2, 3, 5, 6].map((count) => after(count, '2024-02-29T20:59Z'))).toEqual([false, true, false, true])
  // One minute later it is March there, so the stored 6 is ignored and 3 - 0 passes; 3 - 6 would
  // not.
  expect(after(3, '2024-02-29T21:00Z')).toBe(true)
})

test('a page gets one decision, and none where somebody writes, signs in or connects', () => {
  const timed: PacedAccount = { adMode: 'timed', sharesTotal: 1 }
  const busy = ['/create', '/posts/7/Edit', '/login', '/onboarding', '/api/x', '/404']
  expect(busy.filter((path) => adGateAllows(timed, path, NOON))).toEqual([])
  // `/creates` is no `/create`, since the pattern wants a slash or the end after the word. A
  // millisecond later the interval would refuse, but the same path keeps its first answer.
  expect([NOON, NOON + 1].map((now) => adGateAllows(timed, '/creates', now))).toEqual([true, true])
})

test('an interstitial is due by pages or by minutes, and 0 switches either off', () => {
  const pace = { pages: 4, at: NOON - 4 * MINUTE }
  const rules = [
    { everyPages: 4 },
    { everyPages: 5 },
    { everyMinutes: 4 },
    { everyPages: 0, everyMinutes: 0 },
  ]
  expect(rules.map((rule) => isInterstitialDue(rule, pace, NOON))).toEqual([true, false, true, false])
})

test('publishing brings at most one interstitial in two hours of Turkey time, on that post’s page', () => {
  vi.useFakeTimers()
  const calls = enterPhoneApp()
  const shownAfter = (minutes: number, seesAds = true) => {
    offerShareInterstitial('simit', seesAds, NOON + minutes * MINUTE)
    return calls.length
  }
  history.pushState(null, '', '/chat')
  // Away from the post's page nothing is stored, so the same minute can still bring an ad below.
  expect(shownAfter(-1)).toBe(0)
  history.pushState(null, '', '/posts/simit')
  // 11:59 belongs to the slot `T10` and 12:00 to `T12`, so both bring one; 13:59 is still `T12`.
  // At 14:00 the account sees no ads, and the slot is left unwritten.
  expect([shownAfter(-1), shownAfter(0), shownAfter(119), shownAfter(120, false)]).toEqual([1, 2, 2, 2])
  expect(localStorage.getItem('pelora-ad-slot')).toBe('2024-03-05T12')
})

test.for<[PhoneApp['showInterstitial'], boolean]>([
  ['refusing', false],
  ['missing', false],
  ['silent', false],
  ['answering twice', true],
])('an app that is %s has shown an ad: %s', async ([manner, shown]) => {
  // The fake clock must be in place before the call, which starts its 20-second timer at once; the
  // silent app is settled by that timer alone.
  vi.useFakeTimers()
  enterPhoneApp({ showInterstitial: manner })
  const answer = showInterstitial()
  vi.advanceTimersByTime(20_000)
  expect(await answer).toBe(shown)
})
