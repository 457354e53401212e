import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { createRadarAdDraft, createRadarPostDraft, getRadarCard } from './operations.ts'

/** Of this day: on a screen that stays open, the next day's take their place. */
export const radarCardQuery = (today: string) =>
  queryOptions({
    queryKey: ['radar-card', today],
    meta: { shows: ['posts', 'products', 'business'] },
    queryFn: () => getRadarCard(),
    staleTime: 60_000,
  })

export const radarPostDraftMutation = () =>
  mutationOptions({
    mutationFn: () => createRadarPostDraft(),
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })

export const radarAdDraftMutation = () =>
  mutationOptions({ mutationFn: () => createRadarAdDraft(), retry: retryIfLost })
