/*
 * Describes for React Query how hashtag sets and their figures are read and changed. Queries name
 * the topics they are built from under `shows`, and mutations name the topics they touch under
 * `changes`. The two sides are tied by these names and not by query keys, so a new query or
 * mutation has to use the same words.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { HashtagSet } from './hashtag-set.ts'
import {
  deleteHashtagSet,
  getHashtagSetStats,
  listHashtagSets,
  recordHashtagSetUse,
  saveHashtagSet,
  setFirstCommentHashtags,
} from './operations.ts'

/**
 * Declaration merging adds these names to the shared `Topics` interface; the strings in `meta`
 * below repeat them.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    hashtagSets: true
    hashtagSetUse: true
  }
}

export const hashtagSetsQuery = () =>
  queryOptions({
    queryKey: ['hashtag-sets'],
    meta: { shows: ['hashtagSets'] },
    // The arrow keeps React Query's own context argument from being passed to the operation as its
    // options.
    queryFn: () => listHashtagSets(),
    staleTime: 30_000,
  })

/**
 * The figures join three things: which set a post used, the posts and the sets themselves. Saving
 * or deleting a set therefore shares a topic with this query too.
 */
export const hashtagSetStatsQuery = () =>
  queryOptions({
    queryKey: ['hashtag-set-stats'],
    meta: { shows: ['hashtagSetUse', 'posts', 'hashtagSets'] },
    queryFn: () => getHashtagSetStats(),
    staleTime: 5 * 60_000,
  })

export const saveSetMutation = () =>
  mutationOptions({
    // Callers give only name and tags; the page's locale is read at the moment of sending, because
    // the operation's schema requires one.
    mutationFn: (set: Omit<HashtagSet, 'id'>) => saveHashtagSet({ data: { ...set, locale: pageLocale() } }),
    meta: { changes: ['hashtagSets'] },
    retry: retryIfLost,
  })

export const deleteSetMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deleteHashtagSet({ data: { id } }),
    meta: { changes: ['hashtagSets'] },
    retry: retryIfLost,
  })

/**
 * Mutations with the same scope id run one after another, so two quick choices for a post are
 * recorded in the order they were made.
 */
export const setUseMutation = () =>
  mutationOptions({
    mutationFn: (data: { postId: string; setId: string }) => recordHashtagSetUse({ data }),
    meta: { changes: ['hashtagSetUse'] },
    retry: retryIfLost,
    scope: { id: 'hashtag-set-use' },
  })

/**
 * It changes `business` and not `hashtagSets`, since the switch is stored with the shop profile.
 * The scope keeps a quick on and off in order.
 */
export const firstCommentMutation = () =>
  mutationOptions({
    mutationFn: (on: boolean) => setFirstCommentHashtags({ data: { on } }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
    scope: { id: 'first-comment' },
  })
