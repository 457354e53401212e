/*
 * The server functions for collections. Each one requires a signed-in user, checks its input if it
 * takes any, and hands over to the service. The workspace is taken from the signed-in context and
 * not from the request, so a caller cannot name another one; ids that do come from the request are
 * passed on together with it.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as service from '#service/collections/collections.ts'
import { COLLECTION_NAME_MAX } from './collection.ts'

const id = z.string().max(100)
/**
 * Also the limit for an item's `ref`, which is an address for a stock photo and a short id for a
 * post.
 */
const address = z.string().max(2000)

const newItem = z.object({
  collectionId: id,
  kind: z.enum(['post', 'stock']),
  ref: address,
  thumb: address.optional(),
  credit: z.string().max(300).optional(),
})

export const listCollections = signedIn().handler(({ context }) => ({
  collections: service.listCollections(context.actor.workspaceId),
}))

/**
 * The name is trimmed before its length is checked: three spaces become an empty text and are
 * refused, and spaces around a name of 40 characters do no harm.
 */
export const createCollection = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({ name: z.string().trim().min(1).max(COLLECTION_NAME_MAX), locale: z.enum(['tr', 'en']) }),
    ),
  )
  .handler(({ context, data }) => service.createCollection(context.actor.workspaceId, data))

export const deleteCollection = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => service.deleteCollection(context.actor.workspaceId, data.id))

export const getCollection = signedIn()
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => ({ items: service.listItems(context.actor.workspaceId, data.id) }))

export const addToCollection = signedIn({ method: 'POST' })
  .validator(checked(newItem))
  .handler(({ context, data }) => service.addToCollection(context.actor.workspaceId, data))

export const removeCollectionItem = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => service.removeItem(context.actor.workspaceId, data.id))

/**
 * A read, but sent as a POST: up to 2000 ids of up to 100 characters would be far too long for the
 * address of a GET.
 */
export const getCollectionThumbs = signedIn({ method: 'POST' })
  .validator(checked(z.object({ ids: z.array(id).max(2000) })))
  .handler(({ context, data }) => ({ thumbs: service.thumbsOf(context.actor.workspaceId, data.ids) }))
