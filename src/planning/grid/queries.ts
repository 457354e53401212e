/*
 * Defines how the grid preview is cached and how pins and order are changed. Both mutations read
 * the server's current state before writing, which makes a repeat after a lost answer end well
 * instead of applying the change twice.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { GridTile, PlannedGridPost } from './grid.ts'
import { getGridPreview, reorderPlannedPosts, togglePinnedPost } from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    pins: true
  }
}

export const gridPreviewQuery = () =>
  queryOptions({
    queryKey: ['grid-preview'],
    meta: { shows: ['pins', 'posts', 'products', 'connections'] },
    queryFn: () => getGridPreview(),
    staleTime: 60_000,
  })

/** The hosted server turns whatever it finds, so it is asked only where that is not yet as wanted. */
export const togglePinMutation = () =>
  mutationOptions({
    async mutationFn({ id, slot: shown }: GridTile): ReturnType<typeof togglePinnedPost> {
      const { tiles } = await getGridPreview()
      // The slot on the tile is the one shown at the click. If the server already has it in the
      // other slot, the wish is fulfilled; a second toggle would undo it.
      const isDone = tiles.some((tile) => tile.id === id && tile.slot !== shown)
      return isDone ? { ok: true } : togglePinnedPost({ data: { id, pinned: shown === 'live' } })
    },
    meta: { changes: ['pins'] },
    retry: retryIfLost,
  })

/**
 * Joins ids with their times, so a post moved to another time counts as a different plan even when
 * the order is the same. Without cached data the result is an empty string, which no plan with
 * posts matches.
 */
const planOf = (planned: PlannedGridPost[] = []) => planned.map(({ id, when }) => `${id} ${when}`).join()

export const reorderMutation = () =>
  mutationOptions({
    async mutationFn(ids: string[], { client }): Promise<Awaited<ReturnType<typeof reorderPlannedPosts>>> {
      const shown = client.getQueryData(gridPreviewQuery().queryKey)
      const { planned } = await getGridPreview()
      // This check has to come before the comparison of plans: after a first attempt that did get
      // through, the times have already been swapped and the comparison would report a failure.
      if (planned.map(({ id }) => id).join() === ids.join()) return { ok: true }
      // The new order would give the posts the times of the old one.
      if (planOf(planned) !== planOf(shown?.planned)) return { ok: false }
      return reorderPlannedPosts({ data: { ids } })
    },
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })
