/**
 * Connecting from the phone app. It opens the phone's own browser, in which nobody is signed in, or somebody else. So
 * the person is known by a ticket from the app, and the way back by a key that marks the browser.
 */
import type { ConnectablePlatform } from '#connections/connect.ts'
import type { Locale } from '#core/config/locale.ts'
import { type Actor, actorById } from '#service/accounts/actor.ts'
import { digestOf } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { tickets } from '#service/store/tickets.ts'
import { leadToPlatform, type Outcome, takeAnswer } from './permission-trip.ts'

interface Trip {
  userId: UserId
  platform: ConnectablePlatform
  /** The app's. The browser may have another. */
  locale: Locale
  /** The hash of the key that marks the browser which set out. */
  browser: string
  /** Kept, since the page that tells it may be loaded again. */
  outcome?: Outcome
}

const starts = tickets<UserId>('connect-start', 10 * 60_000, { needsSession: false })
const trips = tickets<Trip>('connect-app-trip', 20 * 60_000, { needsSession: false })

/** Good for one start within ten minutes. It signs nobody in. */
export const issueStart = ({ userId }: Actor): string => starts.issue(userId, userId)

/** Whoever holds the ticket sees for whom it is; nothing is used up yet. */
export async function readStart(ticket: string, locale: Locale): Promise<Actor | undefined> {
  const userId = starts.read(ticket)
  return userId && actorById(userId, locale)
}

interface AppStart {
  ticket: string
  /** The browser's. */
  key: string
  platform: string
  instance: string
  serviceOrigin: string
}

/** The person has seen the shop's name and goes on. */
export function startAppTrip(actor: Actor, { ticket, key, ...wish }: AppStart) {
  const { userId, locale } = actor
  starts.spend(ticket)
  return leadToPlatform(actor, wish, (platform) =>
    trips.issue(userId, { userId, platform, locale, browser: digestOf(key) }),
  )
}

export const isAppTrip = (state: string) => trips.read(state) !== undefined

/** Undefined for another browser than the one that set out: a link cannot put somebody's account into this shop. */
export async function finishAppTrip(answer: URLSearchParams, key: string) {
  const state = answer.get('state') ?? ''
  const begun = trips.read(state)
  const actor = begun && (await actorById(begun.userId, begun.locale))
  // Read after the wait, or two loads of the page would both take the answer.
  const trip = trips.read(state)
  if (!actor || trip?.browser !== digestOf(key)) return undefined
  return transaction(() => {
    const outcome = trip.outcome ?? takeAnswer(actor, trip.platform, answer)
    trips.change(state, { ...trip, outcome })
    return { actor, outcome }
  })
}
