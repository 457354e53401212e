/*
 * Drives the connect addresses through the front door as browsers would, with the sandbox's
 * permission screen in place of a platform. The helpers open a shop, carry cookies from request to
 * request and turn a permission screen into the address that leads back. The tests follow trips
 * with a ticket, a trip without one, and answers that return to a browser where nobody is signed
 * in.
 */
import { beforeAll, expect, test } from 'vitest'
import { safeNextUrl } from '#accounts/sign-in/next-url.ts'
import { originOf } from '#core/config/hosts.ts'
import { updateAccount } from '#service/accounts/account.ts'
import { type Actor, requireActor } from '#service/accounts/actor.ts'
import { loadFeatures } from '#service/features.ts'
import { plainText } from '#service/http/answers.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { decide, type Decision, findPermissionRequest } from '#service/sandbox/permission.ts'
import { cookieOf, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { issueStart } from './app-trip.ts'
import { listConnections } from './connections.ts'
import { listPagePicks } from './page-pick.ts'

beforeAll(loadFeatures)

const SITE = originOf('pelora')

/**
 * The name makes the e-mail address as well, so each test takes names of its own, such as
 * `bakery2`.
 */
async function openShop(businessName: string) {
  const email = `${businessName}@example.com`
  await signUp(email)
  const session = cookieOf(await signIn(email)).cookie
  const actor = await requireActor(new Headers({ cookie: session }))
  updateAccount(actor.userId, { businessName })
  return { actor, session }
}

/** The phone's own browser. It keeps what it is given, and follows nothing by itself. */
function openBrowser(session = '', cookies = [session]) {
  return async (address: string | URL, method = 'GET') => {
    const headers = { cookie: cookies.join('; '), origin: SITE }
    const request = new Request(new URL(address, SITE), { method, headers })
    const answer = await answerRequest(request, () => plainText('', 404))
    // Only `name=value` is kept, so Path and Max-Age have no effect here. The caller's own array
    // grows, which lets a test hand the same cookies to a later browser.
    cookies.push(...answer.headers.getSetCookie().map((cookie) => cookie.split(';')[0]!))
    return { status: answer.status, to: answer.headers.get('location') ?? '', page: await answer.text() }
  }
}

const startOf = (actor: Actor, platform: string) =>
  `/api/connect/${platform}/start?surface=app&lang=en&ticket=${issueStart(actor)}`

/** Where the platform sends a browser that has come to its permission screen. */
function wayBack(permissionPage: string, decision: Decision = 'agree'): URL {
  // The greedy pattern strips everything up to the last slash and leaves the request's id.
  return decide(findPermissionRequest(new URL(permissionPage).pathname.replace(/.*\//, ''))!, decision)
}

const platformsOf = ({ workspaceId }: Actor) => listConnections(workspaceId).map(({ platform }) => platform)

test('the account goes to the shop that the page named, whoever is signed in to the browser', async () => {
  const [bakery, florist] = [await openShop('bakery'), await openShop('florist')]
  const browse = openBrowser(florist.session)
  const start = startOf(bakery.actor, 'pinterest')
  // Opening the page does not use the ticket up, so the second look works like the first.
  for (const _look of ['by whoever was sent the link', 'again']) {
    expect((await browse(start)).page).toContain('“bakery” (bakery@example.com')
  }

  // The first press binds the ticket to this browser's key. The same browser may press again and
  // gets another trip, which is the one followed below.
  await browse(start, 'POST')
  const { to } = await browse(start, 'POST')
  expect((await openBrowser()(start, 'POST')).status, 'after somebody has gone on').toBe(410)
  const back = wayBack(to)
  // Being signed in as the right person does not replace the key. The answer is turned down before
  // it is taken, so the first browser can still finish.
  expect((await openBrowser(bakery.session)(back)).status, 'in another browser').toBe(410)
  // The second load shows the outcome kept in the trip and does not take the answer again.
  for (const _load of ['first', 'again']) {
    expect((await browse(back)).page).toMatch(/Pinterest is connected[^]*bakery/)
  }
  expect([platformsOf(bakery.actor), platformsOf(florist.actor)]).toEqual([['pinterest'], []])
  expect((await browse(start, 'POST')).status, 'a press after the end').toBe(410)
})

test('without a ticket it is the shop of whoever is signed in to the browser, and the page says so', async () => {
  const { session } = await openShop('grocer')
  const start = '/api/connect/x/start?surface=app&lang=en'
  const signedOut = await openBrowser()(start)
  expect(new URL(signedOut.to).searchParams.get('next')).toBe(SITE + start)

  // The first answer only redirects to the same address with a ticket. This browser follows
  // nothing by itself, so the test makes the second request.
  const browse = openBrowser(session)
  expect((await browse((await browse(start)).to)).page).toContain('“grocer” (grocer@example.com')
})

test('an answer that comes back to a browser where nobody is signed in waits there for the same person', async () => {
  const [bakery, florist] = [await openShop('bakery2'), await openShop('florist2')]
  // Sets out in the bakery's signed-in browser and returns in a fresh one. The fresh one's cookies
  // are handed back, as the key among them is needed to claim the waiting answer.
  const comeBack = async (decision?: Decision) => {
    const cookies: string[] = []
    const { to } = await openBrowser(bakery.session)('/api/connect/x/start?surface=web')
    const back = wayBack(to, decision)
    // Makes the answer 800 characters longer; the way through sign-in has to work all the same.
    back.searchParams.set('scope', 'long'.repeat(200))
    return { cookies, to: new URL((await openBrowser('', cookies)(back)).to) }
  }
  // Plays the end of signing in: the browser has a session and opens `next`. Without `cookies` it
  // is a browser that never received the answer.
  const goOn = async ({ to }: { to: URL }, session: string, cookies: string[] = []) =>
    (await openBrowser('', [...cookies, session])(safeNextUrl(to.searchParams.get('next'))!)).to

  const sentOn = await comeBack()
  expect(sentOn.to.pathname).toBe('/login')
  expect(await goOn(sentOn, bakery.session), 'who sent somebody the screen').toContain('error=exchange')
  const own = await comeBack()
  // This refusal leaves the answer waiting, since the same one connects for its owner below.
  expect(await goOn(own, florist.session, own.cookies), 'somebody else').toContain('error=other_person')
  expect([platformsOf(bakery.actor), platformsOf(florist.actor)]).toEqual([[], []])
  expect(await goOn(own, bakery.session, own.cookies)).toBe(`${SITE}/connect?connected=x`)
  expect((await comeBack('refuse')).to.search, 'nothing waits').toBe('?error=x_denied')
})

test.for([
  ['x', 'refuse', 'X authorization was cancelled or denied.'],
  ['facebook', 'agree-several', 'Choose in the app which one to connect.'],
] as const)('from %s, “%s” ends on a page that says what to do', async ([platform, decision, sentence]) => {
  const { actor } = await openShop(`shop-${platform}`)
  const browse = openBrowser()
  const { to } = await browse(startOf(actor, platform), 'POST')
  expect((await browse(wayBack(to, decision))).page).toContain(sentence)
  // Neither case connects anything yet: a refusal brings no account, and the three Pages wait to
  // be picked.
  expect(platformsOf(actor)).toEqual([])
  expect(listPagePicks(actor).pages).toHaveLength(platform === 'facebook' ? 3 : 0)
})
