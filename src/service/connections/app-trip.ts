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

interface Start {
  userId: UserId
  /** The hash of the key that marks the browser in which the person has gone on. No other may follow. */
  browser?: string
}

interface Trip extends Required<Start> {
  /** Good until the trip has ended: a button is pressed twice, and "back" leads to it again. */
  ticket: string
  platform: ConnectablePlatform
  /** The app's. The browser may have another. */
  locale: Locale
  /** Kept, since the page that tells it may be loaded again. */
  outcome?: Outcome
}

const starts = tickets<Start>('connect-start', 10 * 60_000, { needsSession: false })
const trips = tickets<Trip>('connect-app-trip', 20 * 60_000, { needsSession: false })

/** Good for one trip that begins within ten minutes. It signs nobody in. */
export const issueStart = ({ userId }: Actor): string => starts.issue(userId, { userId })

interface Holder {
  ticket: string
  /** The browser's. */
  key: string
}

/** Whoever holds the ticket sees for whom it is, until somebody has gone on with it. */
export async function readStart({ ticket, key }: Holder, locale: Locale): Promise<Actor | undefined> {
  const start = starts.read(ticket)
  if (!start || (start.browser && start.browser !== digestOf(key))) return undefined
  return actorById(start.userId, locale)
}

interface AppStart extends Holder {
  platform: string
  instance: string
  serviceOrigin: string
}

/** The person has seen the shop's name and goes on. */
export function startAppTrip(actor: Actor, { ticket, key, ...wish }: AppStart) {
  const { userId, locale } = actor
  const begun = { userId, browser: digestOf(key) }
  starts.change(ticket, begun)
  return leadToPlatform(actor, wish, (platform) =>
    trips.issue(userId, { ...begun, ticket, platform, locale }),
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
    starts.spend(trip.ticket)
    return { actor, outcome }
  })
}
