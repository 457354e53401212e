/*
 * Checks the community lists through the eyes of single shops: who sees whom on each of the two
 * sites, who may join or leave, what hiding does, and which follow clicks count. Shops are made
 * with a different handle for each site, so a mixed-up site shows in the result. The lists span
 * all workspaces, which is why the tests clean up after themselves.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Desk } from '#core/config/desk.ts'
import { DAY_MS } from '#locale/dates.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { disconnect } from '#service/connections/connections.ts'
import { removeRecordsOf } from '#service/store/store.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { link } from '#tests/kit/make-shop.ts'
import { joinedShops, readCommunity, setOptIn } from './community.ts'
import { recordFollowClick } from './follow-clicks.ts'
import { readModeration, setHidden } from './moderation.ts'

const BOTH: Desk[] = ['pelora', 'tarvik']

/**
 * The names and the Instagram link come before setOptIn, because a shop without a handle on a site
 * is refused there. A shop called "okur" appears as "okur_ig" on pelora and "okur_dukkan" on
 * tarvik.
 */
function makeShop(name: string, joined = BOTH): Actor {
  const shop = makeActor()
  updateAccount(shop.userId, { businessName: name, nickname: `${name}_dukkan` })
  link(shop, 'instagram', { handle: `${name}_ig` })
  for (const desk of joined) setOptIn(shop, { desk, optedIn: true })
  return shop
}

/**
 * Two lists of handles in the order of BOTH: pelora first, then tarvik.
 */
const seenBy = (shop: Actor) =>
  BOTH.map((desk) => readCommunity(shop, desk).members.map(({ handle }) => handle))

// Shops left over from one test would appear in the lists of the next.
afterEach(() => {
  vi.useRealTimers()
  for (const shop of joinedShops()) removeRecordsOf(shop)
})

test('each site has its own list, by name, with present handles, and only for those in it', () => {
  const [reader, tailor] = [makeShop('okur'), makeShop('terzi')]
  makeShop('cicek', ['pelora'])
  // Changed after joining, and still shown as "yeni" below, since the handle is read from the
  // account each time.
  updateAccount(tailor.userId, { nickname: 'yeni' })
  expect(seenBy(reader)).toEqual([['cicek_ig', 'terzi_ig'], ['yeni']])
  expect(seenBy(makeMember(reader))).toEqual(seenBy(reader))
  expect(seenBy(makeShop('yabanci', []))).toEqual([[], []])

  setOptIn(tailor, { desk: 'pelora', optedIn: false })
  expect(seenBy(reader)).toEqual([['cicek_ig'], ['yeni']])
  removeRecordsOf(tailor.userId)
  expect(seenBy(reader)).toEqual([['cicek_ig'], []])
})

test('without a handle a shop can leave but not join, and a member of its team can do neither', () => {
  const shop = makeShop('firin')
  expect(() => setOptIn(makeMember(shop, 'approver'), { desk: 'pelora', optedIn: false })).toThrow(
    'işletme sahibi',
  )
  disconnect(shop, 'instagram')
  // Leaving does not look at the handle. Without this a shop that disconnected Instagram would be
  // stuck in the list.
  expect(setOptIn(shop, { desk: 'pelora', optedIn: false })).toEqual({ optedIn: false })
  expect(() => setOptIn(shop, { desk: 'pelora', optedIn: true })).toThrow('Instagram')
})

test('a hidden shop is gone from both sites, also after leaving and joining again', () => {
  const [reader, rude] = [makeShop('okur'), makeShop('kaba')]
  const userId = rude.workspaceId
  setHidden({ userId, hidden: true })
  // The order matters: the shop first leaves both sites, then joins both again, so it ends up as a
  // member and only the separate hidden mark keeps it out of the lists.
  for (const optedIn of [false, true]) for (const desk of BOTH) setOptIn(rude, { desk, optedIn })
  expect(seenBy(reader)).toEqual([[], []])
  // Moderation still counts the hidden shop, unlike the lists that the shops see.
  expect(readModeration()).toMatchObject({ members: 2, rows: [{ hidden: true }, { hidden: false }] })
  setHidden({ userId, hidden: false })
  expect(seenBy(reader)).toEqual([['kaba_ig'], ['kaba_dukkan']])
})

test('a click counts between two listed shops, once a Turkish day, for thirty days', () => {
  // 20:59 UTC is 23:59 in Turkey, so the minute added later begins a new Turkish day although the
  // UTC date stays the same.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-03-01T20:59:00Z') })
  const [visitor, florist, stranger] = [makeShop('okur'), makeShop('cicek'), makeShop('yabanci', ['tarvik'])]
  const clicks = () => readModeration().rows.map(({ clicks30d }) => clicks30d)
  // Of these five clicks one counts. The visitor's second click and that of its team member belong
  // to the same shop and day, the florist clicks on itself, and the stranger has joined tarvik
  // only.
  for (const from of [visitor, visitor, makeMember(visitor), florist, stranger])
    recordFollowClick(from, florist.workspaceId)
  recordFollowClick(visitor, stranger.workspaceId)
  expect(clicks()).toEqual([1, 0, 0])

  vi.advanceTimersByTime(60_000)
  recordFollowClick(visitor, florist.workspaceId)
  expect(readModeration().clicks30d).toBe(2)
  // It is now 31 March in Turkey. Thirty days reach back to 2 March, so the click of that day
  // still counts and the one of 1 March has dropped out.
  vi.advanceTimersByTime(29 * DAY_MS)
  expect(clicks()).toEqual([1, 0, 0])
})
