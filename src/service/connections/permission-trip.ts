import { signInPath } from '#accounts/sign-in/next-url.ts'
import { type ConnectErrorCode, OWNER_ONLY } from '#connections/connect-errors.ts'
import { type ConnectablePlatform, isConnectablePlatform } from '#connections/connect.ts'
import { HOSTS, isDevHost } from '#core/config/hosts.ts'
import { plainLetters } from '#locale/letters.ts'
import { readAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { askPermission, redeemCode } from '#service/sandbox/permission.ts'
import { digestOf } from '#service/secrets.ts'
import { ownerOf, type UserId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { tickets } from '#service/store/tickets.ts'
import { may } from '#service/team/rights.ts'
import { logConnection } from './connect-log.ts'
import { findConnection, linkAccount } from './connections.ts'
import { freeAccountFor } from './one-shop.ts'
import { dropPagePick, offerPages } from './page-pick.ts'
import { readServerName } from './server-name.ts'

/** Somebody is on the way to a platform's permission screen. Its token is the `state` that comes back. */
interface Trip {
  userId: UserId
  platform: ConnectablePlatform
  /** The origin of the site that they set out from. */
  site: string
  /** What the platform has said, while the person signs in to the browser to which it came. */
  waiting?: { answer: string; browser: string }
}

export type Outcome =
  | { connected: ConnectablePlatform }
  | { fbpick: 'facebook' }
  | { error: ConnectErrorCode }

export const CALLBACK_PATH = '/api/connect/callback'

const trips = tickets<Trip>('connect-trip', 20 * 60_000)

const REFUSAL_CODES: Partial<Record<ConnectablePlatform, ConnectErrorCode>> = {
  x: 'x_denied',
  linkedin: 'linkedin_denied',
}
const refusalOf = (platform: ConnectablePlatform) => ({ error: REFUSAL_CODES[platform] ?? 'denied' })

export function accountsAddress(site: string, outcome: Outcome): string {
  return `${site}/connect?${new URLSearchParams(outcome)}`
}

export function logged<O extends Outcome>(platform: string, outcome: O): O {
  if ('error' in outcome) logConnection(platform, 'refused', outcome.error)
  return outcome
}

/** The account that the sandbox plays: the one that was connected before, else one named after the shop. */
function sandboxHandle(
  { workspaceId, email }: Actor,
  platform: ConnectablePlatform,
  server?: string,
): string {
  const { nickname, businessName } = readAccount(ownerOf(workspaceId))
  // No platform takes "Nazan Çiçekçilik" as a user name, and of a name in Arabic letters nothing is left.
  const asUserName = (name: string) => plainLetters(name).replace(/[^\w.-]/g, '')
  const userName = asUserName(nickname) || asUserName(email.replace(/@.*/, ''))
  if (server) return `${userName}@${server}`
  if (platform === 'facebook') return businessName || userName
  return findConnection(workspaceId, platform)?.handle || userName
}

interface Wish {
  platform: string
  /** The Mastodon server, as it was typed. */
  instance: string
  /** Where the service was asked, which on the shop desk may be the other site's origin. */
  serviceOrigin: string
}

/** The address of the permission screen, or the reason why nobody gets there. */
export function leadToPlatform(
  actor: Actor,
  { platform, instance, serviceOrigin }: Wish,
  issueState: (platform: ConnectablePlatform) => string,
): { address: string } | { error: ConnectErrorCode } {
  if (!may(actor, 'manage')) return { error: OWNER_ONLY }
  // The sandbox exists on development hosts only.
  if (!isConnectablePlatform(platform) || !isDevHost(HOSTS.sandbox)) return { error: 'missing' }
  const server = platform === 'mastodon' ? readServerName(instance) : undefined
  if (platform === 'mastodon' && !server) return logged(platform, { error: 'instance' })

  const permissionPage = askPermission({
    userId: actor.userId,
    platform,
    server,
    handle: sandboxHandle(actor, platform, server),
    callback: serviceOrigin + CALLBACK_PATH,
    state: issueState(platform),
  })
  return { address: `${permissionPage}?lang=${actor.locale}` }
}

/** Where the browser goes next: to the permission screen, or back with the reason why not. */
export function startTrip(actor: Actor, { site, ...wish }: Wish & { site: string }): string {
  const { userId } = actor
  const start = leadToPlatform(actor, wish, (platform) => trips.issue(userId, { userId, platform, site }))
  return 'error' in start ? accountsAddress(site, start) : start.address
}

/**
 * Another app's view may hand the permission screen on to the phone's browser, in which nobody is signed in. The answer
 * waits here, as it may be too long for the address that the sign-in leads on to. It waits for that browser alone: else
 * whoever sends somebody the permission screen would get their account. Gives where the browser goes.
 */
export function keepAnswer(answer: URLSearchParams, serviceOrigin: string, key: string): string {
  const state = answer.get('state') ?? ''
  const trip = trips.read(state)
  if (!trip) return accountsAddress(serviceOrigin, { error: 'state' })
  if (answer.has('error')) return accountsAddress(trip.site, logged(trip.platform, refusalOf(trip.platform)))
  trips.change(state, { ...trip, waiting: { answer: answer.toString(), browser: digestOf(key) } })
  return trip.site + signInPath(`${serviceOrigin}${CALLBACK_PATH}?${new URLSearchParams({ state })}`)
}

/**
 * Takes the platform's answer and says where the browser goes. A state counts once, and only for the person who
 * set out with it: a link that somebody else sends cannot put their account into this shop.
 */
export function finishTrip(actor: Actor, given: URLSearchParams, serviceOrigin: string, key = ''): string {
  const state = given.get('state') ?? ''
  const trip = trips.read(state)
  if (trip?.userId !== actor.userId) {
    const error = trip ? 'other_person' : 'state'
    return accountsAddress(serviceOrigin, logged(trip?.platform ?? 'oauth', { error }))
  }
  return transaction(() => {
    trips.spend(state)
    const { waiting } = trip
    const isBackFromSignIn = given.size === 1 && waiting?.browser === digestOf(key)
    const answer = isBackFromSignIn ? new URLSearchParams(waiting.answer) : given
    return accountsAddress(trip.site, takeAnswer(actor, trip.platform, answer))
  })
}

export const takeAnswer = (actor: Actor, platform: ConnectablePlatform, answer: URLSearchParams) =>
  logged(platform, outcomeOf(actor, platform, answer))

function outcomeOf(actor: Actor, platform: ConnectablePlatform, answer: URLSearchParams): Outcome {
  // They may have joined a team on the way.
  if (!may(actor, 'manage')) return { error: OWNER_ONLY }
  if (answer.has('error')) return refusalOf(platform)

  const [handle, ...others] = redeemCode(answer.get('code') ?? '', answer.get('state') ?? '') ?? []
  if (!handle) return { error: 'exchange' }
  if (others.length) {
    offerPages(actor, [handle, ...others])
    return { fbpick: 'facebook' }
  }
  if (!freeAccountFor(actor.workspaceId, platform, handle)) return { error: 'taken' }
  if (platform === 'facebook') dropPagePick(actor)
  linkAccount(actor.workspaceId, platform, handle)
  return { connected: platform }
}
