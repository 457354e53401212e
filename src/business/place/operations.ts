import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import * as place from '#service/business/place.ts'
import { MAX_PLACE_LINK, MAX_PLACE_QUERY, MIN_PLACE_QUERY } from './business-place.ts'

const placeWish = z.union([
  z.object({ useConnectedPage: z.literal(true) }),
  z.object({ input: z.string().max(MAX_PLACE_LINK) }),
])

export const getBusinessPlace = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => place.readBusinessPlace(context.actor.workspaceId))

export const saveBusinessPlace = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(placeWish))
  .handler(({ context, data }) => place.saveBusinessPlace(context.actor, data))

export const checkBusinessPlace = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => place.checkBusinessPlace(context.actor))

export const removeBusinessPlace = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .handler(({ context }) => place.removeBusinessPlace(context.actor))

export const searchPlaces = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ query: z.string().min(MIN_PLACE_QUERY).max(MAX_PLACE_QUERY) })))
  .handler(({ context, data }) => place.searchPlaces(context.actor, data.query))
