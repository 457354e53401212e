/*
 * Exercises the queue that password hashing goes through, first with plain functions in place of
 * hashes and then with real sign-ups, sign-ins and resets. The tests of waiting count how many
 * calls have been answered by the time something else gets its own answer. They then wait for the
 * rest, so that no hash runs on into the next test.
 */
import { expect, test } from 'vitest'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { openDatabase } from '#service/store/data-dir.ts'
import { cookieOf, PASSWORD, resetToken, reset, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { findActor } from './actor.ts'
import { networkLimit } from './guessing.ts'
import { inTurn } from './hashing.ts'

test('two are hashed at once, never two of one address, and those of others go between', async () => {
  const begun: string[] = []
  const underWay: string[] = []
  const pairs: string[] = []
  const ask = (from: string, place: number) =>
    inTurn(from, async () => {
      begun.push(from + place)
      underWay.push(from)
      pairs.push(underWay.join(''))
      // Keeps the slot until a later turn of the event loop, so that others could begin meanwhile
      // if the limits let them.
      await new Promise(setImmediate)
      underWay.splice(underWay.indexOf(from), 1)
      if (place === 1) throw new Error('A failure lets the next one in.')
    })

  // The first work of each address throws, so Promise.all would reject before the rest were
  // through.
  await Promise.allSettled([
    ...['a', 'b', 'c'].flatMap((from) => [1, 2, 3].map((n) => ask(from, n))),
    ask('d', 1),
  ])
  // a2 joins the queue only once a1 has ended, and by then c1 and d1 stand in it.
  expect(begun.slice(0, 4)).toEqual(['a1', 'b1', 'c1', 'd1'])
  expect(begun).toHaveLength(10)
  // “ab” passes, “aa” breaks the rule for one address and “abc” the limit of two.
  expect(pairs.filter((pair) => pair.length > 2 || /(.)\1/.test(pair))).toEqual([])
})

test('sessions are read while sign-ups and sign-ins wait', async () => {
  await signUp('reader@example.com')
  const session = new Headers(cookieOf(await signIn('reader@example.com')))
  let answered = 0
  const calls = [1, 2, 3].flatMap((place) => [
    signUp(`new-${place}@example.com`),
    signIn('reader@example.com', 'yanlış'),
  ])
  const counted = calls.map((call) => call.then(() => answered++))
  for (let check = 0; check < 5; check++) expect(await findActor(session)).toBeDefined()
  expect(answered).toBeLessThan(3)
  await Promise.all(counted)
})

test('a known device does not wait for those who try passwords on its network', async () => {
  const email = 'behind@example.com'
  await signUp(email)
  const known = cookieOf(await signIn(email))
  let answered = 0
  // Without a device cookie these share one turn, while the sign-in below has its own.
  const guesses = [1, 2, 3, 4, 5].map((place) => signIn(`guess-${place}@example.com`).then(() => answered++))
  expect((await signIn(email, PASSWORD, known)).status).toBe(200)
  expect(answered).toBeLessThan(4)
  await Promise.all(guesses)

  const limit = (headers = {}) => {
    const body = JSON.stringify({ email })
    return networkLimit(5)(new Request(PRODUCT_ORIGIN, { method: 'POST', headers, body }))
  }
  expect([await limit(known), await limit()]).toEqual([false, { window: 60, max: 5 }])
})

test('a sign-up that a stop has cut in half is healed by a new password', async () => {
  const email = 'half@example.com'
  await signUp(email)
  // The password’s hash is in this row, so without it even the right password gets 401.
  openDatabase('accounts.sqlite')
    .prepare('DELETE FROM account WHERE userId = (SELECT id FROM user WHERE email = ?)')
    .run(email)
  expect((await signIn(email)).status).toBe(401)
  expect(await reset(await resetToken(email))).toBe(200)
  expect((await signIn(email, 'yeni şifrem')).status).toBe(200)
})
