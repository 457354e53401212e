/*
 * React Query descriptions for reading, saving, removing, checking and searching places. Saving
 * and removing share one list of changed topics, while checking and searching name none, as their
 * answers are kept only by the component that asked.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { Topic } from '#core/data/topics.ts'
import {
  checkBusinessPlace,
  getBusinessPlace,
  removeBusinessPlace,
  saveBusinessPlace,
  searchPlaces,
} from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    place: true
  }
}

/** A post without a place of its own is tagged with the business's. */
const PLACE_CHANGES: Topic[] = ['place', 'posts']

/**
 * `connections` is among the topics because the answer also carries the connected Facebook page.
 */
export const businessPlaceQuery = () =>
  queryOptions({
    queryKey: ['business-place'],
    meta: { shows: ['place', 'connections'] },
    queryFn: () => getBusinessPlace(),
    staleTime: 60_000,
  })

export const savePlaceMutation = () =>
  mutationOptions({
    // The type is taken from the operation, so both forms of the request follow its schema without
    // being written out again.
    mutationFn: (data: Parameters<typeof saveBusinessPlace>[0]['data']) => saveBusinessPlace({ data }),
    meta: { changes: PLACE_CHANGES },
    retry: retryIfLost,
  })

export const removePlaceMutation = () =>
  mutationOptions({
    mutationFn: () => removeBusinessPlace(),
    meta: { changes: PLACE_CHANGES },
    retry: retryIfLost,
  })

export const checkPlaceMutation = () =>
  mutationOptions({ mutationFn: () => checkBusinessPlace(), retry: retryIfLost })

export const searchPlacesMutation = () =>
  mutationOptions({
    mutationFn: (query: string) => searchPlaces({ data: { query } }),
    retry: retryIfLost,
  })
