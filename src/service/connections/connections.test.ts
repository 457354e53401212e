/*
 * Tests connecting by calling the service's functions directly, with made actors and the sandbox's
 * permission screens. A trip takes three steps: startTrip gives the screen's address, decide gives
 * the platform's answer, and finishTrip takes that answer and returns the address to go to. The
 * clock is moved to pass time limits and put back after each test. Direct connections, the choice
 * among Facebook Pages and the reading of server names are covered too.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { type DirectConnectInput, EMPTY_CONNECT_FIELDS } from '#connections/accounts/direct-connect.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { openShop } from '#service/accounts/profile.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { decide, type Decision, findPermissionRequest } from '#service/sandbox/permission.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { disconnect, listConnections } from './connections.ts'
import { connectDirect } from './direct-connect.ts'
import { listPagePicks, pickPage } from './page-pick.ts'
import { finishTrip, startTrip } from './permission-trip.ts'
import { readServerName } from './server-name.ts'

/**
 * Two origins, so that a test can tell the site where a trip began from the service's own, which
 * is the fallback for an unknown state.
 */
const PRODUCT = 'https://pelora.example'
const SHOP_DESK = 'https://ardena.example'

afterEach(() => void vi.useRealTimers())

/**
 * Without fake timers only the date is mocked and real timers go on. Steps add up, since each
 * starts from the mocked time: 20 days twice make 40.
 */
const passMinutes = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000)
const passDays = (days: number) => passMinutes(days * 24 * 60)
const handlesOf = (actor: Actor) => listConnections(actor.workspaceId).map(({ handle }) => handle)
const start = (actor: Actor, platform: string) =>
  startTrip(actor, { platform, instance: '', site: SHOP_DESK, serviceOrigin: PRODUCT })
const comeBack = (actor: Actor, answer: URLSearchParams) => finishTrip(actor, answer, PRODUCT)

/** What the platform sends this person back with. */
function answerFor(
  actor: Actor,
  platform: string,
  decision: Decision = 'agree',
  name?: string,
): URLSearchParams {
  // Each call starts a trip of its own, so each answer has its own state. It works only for a
  // platform whose trip does begin; an error address leads to no request.
  const asked = findPermissionRequest(new URL(start(actor, platform)).pathname.replace(/.*\//, ''))!
  return decide(asked, decision, name).searchParams
}

describe('the way to a permission screen and back', () => {
  it('ends on the site where it began, and counts once', () => {
    const actor = makeActor({ email: 'ayse@example.com' })
    const answer = answerFor(actor, 'instagram')
    expect(comeBack(actor, answer)).toBe(`${SHOP_DESK}/connect?connected=instagram`)
    expect(listConnections(actor.workspaceId)).toMatchObject([{ handle: 'ayse', professional: true }])
    // The first return used the state up. With it went the knowledge of the site, so the error is
    // told on the service's own origin.
    expect(comeBack(actor, answer)).toBe(`${PRODUCT}/connect?error=state`)
  })

  it('is of no use to anybody else, who cannot spoil it either', () => {
    const [actor, stranger] = [makeActor(), makeActor()]
    const answer = answerFor(actor, 'x')
    // The stranger's try must not use the state up: the same answer still connects for its owner
    // at the end of this test.
    expect(comeBack(stranger, answer)).toContain('error=other_person')

    // Here the state is the stranger's own and passes, so it is the exchange that has to refuse a
    // code given to somebody else.
    const ownStateWithStolenCode = answerFor(stranger, 'x')
    ownStateWithStolenCode.set('code', answer.get('code')!)
    expect(comeBack(stranger, ownStateWithStolenCode)).toContain('error=exchange')

    expect(handlesOf(stranger)).toEqual([])
    expect(comeBack(actor, answer)).toContain('connected=x')
  })

  it('runs out', () => {
    const actor = makeActor()
    const answer = answerFor(actor, 'x')
    passMinutes(21)
    expect(comeBack(actor, answer)).toContain('error=state')
  })

  // The codes are not formed alike: Instagram's is a bare `denied`, while the other two carry the
  // platform's name.
  it.each([
    ['instagram', 'denied'],
    ['x', 'x_denied'],
    ['linkedin', 'linkedin_denied'],
  ])('connects nothing when %s is refused', (platform, code) => {
    const actor = makeActor()
    expect(comeBack(actor, answerFor(actor, platform, 'refuse'))).toBe(`${SHOP_DESK}/connect?error=${code}`)
    expect(handlesOf(actor)).toEqual([])
  })

  // `constructor` is a name that plain objects inherit, so a lookup by name must not take it for a
  // platform. Mastodon fails for another reason: `start` passes no server.
  it.each([
    ['whatsapp', 'missing'],
    ['constructor', 'missing'],
    ['mastodon', 'instance'],
  ])('does not begin for a bare %s', (platform, code) => {
    expect(start(makeActor(), platform)).toBe(`${SHOP_DESK}/connect?error=${code}`)
  })
})

it('lets a team member connect nothing, whichever way they try, nor disconnect anything', () => {
  const before = makeActor()
  // The answer is fetched while this person still has a shop of their own, and only then do they
  // become a member of another. A trip that was allowed when it began is thus refused at its end.
  const answer = answerFor(before, 'x')
  const member = makeMember(makeActor(), 'approver', before)

  expect(start(member, 'x')).toContain('error=only_owner_can_connect')
  expect(comeBack(member, answer)).toContain('error=only_owner_can_connect')
  // Any id will do, because the role is checked before the Page is looked up.
  expect(() => pickPage(member, 'any')).toThrow('yalnızca işletme sahibi')
  expect(() => disconnect(member, 'x')).toThrow('yalnızca işletme sahibi')
  expect(() =>
    connectDirect(member, { ...EMPTY_CONNECT_FIELDS, platform: 'telegram', chat: '@firin' }),
  ).toThrow('yalnızca işletme sahibi')
  expect(handlesOf(member)).toEqual([])
})

describe('an Instagram account that another shop has', () => {
  /** With the same user name, as one person's two shops have. */
  async function twoShops() {
    const { shop: first, post } = await makeShopWithPost()
    const second = makeActor({ email: 'ikinci@example.com' })
    // A piece of the user id makes the handle differ from test to test.
    const handle = `firin${first.userId.slice(0, 8)}`
    link(first, 'instagram', { handle })
    // The second person's Instagram account goes by this nickname, so both shops claim the same
    // handle.
    updateAccount(second.userId, { nickname: handle })
    openShop(first)
    return { first, second, handle, post }
  }
  const told = (actor: Actor) => listNotifications(actor).items.map(({ title }) => title)

  it('is refused while that shop is used', async () => {
    const { first, second, handle } = await twoShops()
    // Thirty days exactly still count as used; the last test of this group passes 31.
    passDays(30)
    expect(comeBack(second, answerFor(second, 'instagram'))).toContain('error=taken')
    expect(comeBack(first, answerFor(first, 'instagram')), 'its own').toContain('connected=instagram')
    expect([handlesOf(first), handlesOf(second), told(first)]).toEqual([[handle], [], []])
  })

  it('is refused while something still goes out from there', async () => {
    const { first, second, post } = await twoShops()
    passDays(20)
    // Publishing on day 20 starts the count again. On day 40 the shop has been idle for 20 days,
    // not 40, and keeps its account.
    await publishPostNow(first, { id: post.id })
    passDays(20)
    expect(comeBack(second, answerFor(second, 'instagram'))).toContain('error=taken')
  })

  it('moves over once that shop was idle for thirty days, and its owner is told', async () => {
    const { first, second, handle } = await twoShops()
    passDays(31)
    expect(comeBack(second, answerFor(second, 'instagram'))).toContain('connected=instagram')
    expect([handlesOf(first), handlesOf(second)]).toEqual([[], [handle]])
    expect(told(first)).toEqual([`@${handle} başka bir işletmeye bağlandı`])
    // The rule now works the other way round: the second shop has the account and is in use. The
    // handle is passed so that the first person answers with that same account.
    expect(comeBack(first, answerFor(first, 'instagram', 'agree', handle))).toContain('error=taken')
  })
})

describe('several Facebook Pages', () => {
  function withChoice() {
    const actor = makeActor({ email: 'ayse@example.com' })
    // The first trip connects a single Page, which the open choice of the second must leave alone.
    comeBack(actor, answerFor(actor, 'facebook'))
    expect(comeBack(actor, answerFor(actor, 'facebook', 'agree-several'))).toContain('fbpick=facebook')
    return { actor, second: listPagePicks(actor).pages[1]! }
  }

  it('leave the earlier Page connected until one of them is picked', () => {
    const { actor, second } = withChoice()
    // `withChoice()` makes another actor here, so the id is that of a real Page which this actor
    // was not offered.
    expect(pickPage(actor, withChoice().second.id)).toEqual({ ok: false })
    expect(handlesOf(actor)).toEqual(['ayse'])

    expect(pickPage(actor, second.id)).toEqual({ ok: true, handle: second.name })
    expect(handlesOf(actor)).toEqual([second.name])
    expect(listPagePicks(actor).pages).toEqual([])
  })

  it('can be picked from for a while only', () => {
    const { actor, second } = withChoice()
    // A choice that ran out gets the code `expired`, unlike the Page above that was never offered,
    // which gets none.
    passMinutes(16)
    expect(pickPage(actor, second.id)).toEqual({ ok: false, code: 'expired' })
  })
})

describe('a direct connection', () => {
  // The blanks, the `@` and the capital letter have to go: the saved handle is
  // `firin.bsky.social`.
  const bluesky = {
    platform: 'bluesky',
    identifier: ' @Firin.bsky.social ',
    appPassword: 'ab12-cd34-ef56-gh78',
  } as const
  const telegram = { platform: 'telegram', chat: '@firin' } as const
  type Case = [Partial<DirectConnectInput> & Pick<DirectConnectInput, 'platform'>, string]

  // A public channel is saved without its `@`, while a numeric chat, given with its own bot's
  // token, keeps the number as its handle.
  it.each<Case>([
    [bluesky, 'firin.bsky.social'],
    [telegram, 'firin'],
    [{ ...telegram, chat: '-1001234567890', botToken: `123456:${'a'.repeat(35)}` }, '-1001234567890'],
  ])('is made from %j', (typed, handle) => {
    const actor = makeActor()
    expect(connectDirect(actor, { ...EMPTY_CONNECT_FIELDS, ...typed })).toEqual({ ok: true, handle })
    expect(handlesOf(actor)).toEqual([handle])
  })

  // Each case spoils one field of an input that otherwise works, so the message can have one cause
  // only. The actor is English because the reasons are matched in English.
  it.each<Case>([
    [{ ...bluesky, identifier: 'firin' }, 'full handle'],
    [{ ...bluesky, appPassword: 'my own password' }, 'not an app password'],
    [{ ...bluesky, service: 'http://127.0.0.1:3000' }, 'server address'],
    [{ ...telegram, chat: 'Taş Fırın' }, 'Channel not found'],
    [{ ...telegram, botToken: 'half-a-token' }, 'bot token'],
  ])('is refused for %j', (typed, reason) => {
    const actor = makeActor({ locale: 'en' })
    const answer = connectDirect(actor, { ...EMPTY_CONNECT_FIELDS, ...typed })
    expect(answer).toEqual({ ok: false, message: expect.stringContaining(reason) })
    expect(handlesOf(actor)).toEqual([])
  })
})

describe('a server’s name', () => {
  // Blanks and capitals, a pasted profile address and a name with a Turkish letter all come down
  // to a bare ASCII host name, the last one in Punycode.
  it.each([
    [' Mastodon.Social ', 'mastodon.social'],
    ['https://mastodon.com.tr/@firin', 'mastodon.com.tr'],
    ['fırın.social', 'xn--frn-juab.social'],
  ])('is read from %j', (typed, name) => {
    expect(readServerName(typed)).toBe(name)
  })

  it.each([
    '',
    'localhost',
    'admin.dovrel.localhost',
    'metadata.google.internal',
    '169.254.169.254',
    '0x7f.1',
    '[::1]',
    'mastodon.social:6379',
    'mastodon.social@evil.example',
    'http://mastodon.social',
    'javascript:alert(1)',
    'mastodon.social\r\nlocation: evil.example',
  ])('is not %j', (typed) => {
    expect(readServerName(typed)).toBeUndefined()
  })
})
