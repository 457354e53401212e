/*
 * Lists, checks and disconnects the accounts of a workspace. Reading needs only a sign-in, while
 * disconnecting and the ticket for a start go through `shopOwner`.
 */
import { z } from 'zod'
import { PLATFORM_IDS } from '#core/config/platforms.ts'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { issueStart } from '#service/connections/app-trip.ts'
import * as connections from '#service/connections/connections.ts'

export const listConnections = signedIn().handler(({ context }) =>
  connections.listConnections(context.actor.workspaceId),
)

export const getPlatformReadiness = signedIn().handler(() => connections.platformReadiness())

/**
 * An id outside `PLATFORM_IDS` is refused before the service is called, which also gets the actor.
 */
export const disconnectAccount = shopOwner({ method: 'POST' })
  .validator(checked(z.enum(PLATFORM_IDS)))
  .handler(({ context, data }) => connections.disconnect(context.actor, data))

/** For a start from the phone app, whose browser does not know who is signed in here. */
export const createConnectTicket = shopOwner({ method: 'POST' }).handler(({ context }) => ({
  ticket: issueStart(context.actor),
}))
