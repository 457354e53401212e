/*
 * Server operations for the place that a business's posts are tagged with. Reading, checking and
 * searching are open to whoever is signed in, while saving and removing go through the `shopOwner`
 * guard.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import * as place from '#service/business/place.ts'
import { MAX_PLACE_LINK, MAX_PLACE_QUERY, MIN_PLACE_QUERY } from './business-place.ts'

/**
 * The union tries its members in order and zod drops unknown keys, so a request with both fields
 * counts as a wish for the connected page and loses its `input`.
 */
const placeWish = z.union([
  z.object({ useConnectedPage: z.literal(true) }),
  z.object({ input: z.string().max(MAX_PLACE_LINK) }),
])

export const getBusinessPlace = signedIn().handler(({ context }) =>
  place.readBusinessPlace(context.actor.workspaceId),
)

export const saveBusinessPlace = shopOwner({ method: 'POST' })
  .validator(checked(placeWish))
  .handler(({ context, data }) => place.saveBusinessPlace(context.actor, data))

export const checkBusinessPlace = signedIn({ method: 'POST' }).handler(({ context }) =>
  place.checkBusinessPlace(context.actor),
)

export const removeBusinessPlace = shopOwner({ method: 'POST' }).handler(({ context }) =>
  place.removeBusinessPlace(context.actor),
)

/**
 * The length is measured on the text as received; the search form trims before sending, so both
 * count alike.
 */
export const searchPlaces = signedIn({ method: 'POST' })
  .validator(checked(z.object({ query: z.string().min(MIN_PLACE_QUERY).max(MAX_PLACE_QUERY) })))
  .handler(({ context, data }) => place.searchPlaces(context.actor, data.query))
