/*
 * Server functions for deleting a post and for reading and hiding Discover items. Each goes
 * through `signedIn`, then has its input checked by a schema, and only then reaches the service.
 * The workspace comes from the signed-in actor in the context, not from the input.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as discover from '#service/discover/discover.ts'
import * as deleting from '#service/posts/delete-post.ts'
import * as input from '#service/posts/inputs.ts'
import { DISCOVER_GROUPS } from './discover/discover.ts'

export const deletePost = signedIn({ method: 'POST' })
  .validator(checked(input.id))
  .handler(({ context, data }) => deleting.deletePost(context.actor, data))

/** The local service shows the same photos on both sites. */
export const listDiscoverPosts = signedIn()
  .validator(
    checked(
      z.object({
        cursor: z.string().max(100).optional(),
        desk: z.enum(['pelora', 'tarvik']),
        group: z.enum(DISCOVER_GROUPS),
      }),
    ),
  )
  .handler(({ context, data }) => discover.listDiscoverPosts(context.actor.workspaceId, data))

/**
 * The input is the bare id, not an object around it, so a caller passes `{ data: itemId }`.
 */
export const hideFromDiscover = signedIn({ method: 'POST' })
  .validator(checked(input.id))
  .handler(({ context, data }) => discover.hideFromDiscover(context.actor.workspaceId, data))
