import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { createRadarAdDraft, createRadarPostDraft, getRadarCard } from './operations.ts'

export const radarCardQuery = () =>
  queryOptions({
    queryKey: ['radar-card'],
    meta: { shows: ['posts', 'products', 'business'] },
    queryFn: () => getRadarCard(),
    staleTime: 60_000,
  })

export const radarPostDraftMutation = () =>
  mutationOptions({ mutationFn: () => createRadarPostDraft(), meta: { changes: ['posts'] } })

export const radarAdDraftMutation = () => mutationOptions({ mutationFn: () => createRadarAdDraft() })
