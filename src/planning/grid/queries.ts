import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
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
    meta: { shows: ['pins', 'posts', 'connections'] },
    queryFn: () => getGridPreview(),
    staleTime: 60_000,
  })

export const togglePinMutation = () =>
  mutationOptions({
    mutationFn: ({ id, slot }: GridTile) =>
      recoverAnswer(togglePinnedPost({ data: { id } }), async () => {
        const { tiles } = await getGridPreview()
        return !tiles.some((tile) => tile.id === id && tile.slot === slot) && { ok: true }
      }),
    meta: { changes: ['pins'] },
  })

const planOf = (planned: PlannedGridPost[] = []) => planned.map(({ id, when }) => `${id} ${when}`).join()

export const reorderMutation = () =>
  mutationOptions({
    async mutationFn(ids: string[], { client }): Promise<Awaited<ReturnType<typeof reorderPlannedPosts>>> {
      const shown = client.getQueryData(gridPreviewQuery().queryKey)
      const { planned } = await getGridPreview()
      if (planned.map(({ id }) => id).join() === ids.join()) return { ok: true }
      // The new order would give the posts the times of the old one.
      if (planOf(planned) !== planOf(shown?.planned)) return { ok: false }
      return reorderPlannedPosts({ data: { ids } })
    },
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })
