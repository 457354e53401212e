import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { createRadarAdDraft, createRadarPostDraft, getRadarCard } from './operations.ts'

export const radarCardQuery = () =>
  queryOptions({
    queryKey: ['radar-card'],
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
