import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import type { GridTile } from './grid.ts'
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

export const reorderMutation = () =>
  mutationOptions({
    mutationFn: (ids: string[]) => reorderPlannedPosts({ data: { ids } }),
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })
