/*
 * Describes to TanStack Query how the Facebook figures, post comments and monthly reports are read
 * and kept, and how the report mail is switched. A result stays fresh for five or ten minutes, and
 * its key holds the arguments of its request.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import {
  getFacebookInsights,
  getFacebookPostComments,
  getMonthlyReport,
  setMonthlyReportMail,
} from './operations.ts'

export const facebookInsightsQuery = () =>
  queryOptions({
    queryKey: ['fb-insights'],
    meta: { shows: ['connections', 'posts', 'inbox'] },
    queryFn: () => getFacebookInsights(),
    staleTime: 5 * 60_000,
  })

export const facebookCommentsQuery = (postId: string) =>
  queryOptions({
    queryKey: ['fb-post-comments', postId],
    meta: { shows: ['connections', 'posts', 'inbox'] },
    queryFn: () => getFacebookPostComments({ data: { postId } }),
    staleTime: 5 * 60_000,
  })

/**
 * Both values of `current` are held apart, as two reports under two keys.
 */
export const monthlyReportQuery = (current: boolean) =>
  queryOptions({
    queryKey: ['monthly-report', current],
    meta: { shows: ['connections', 'posts', 'reportMail'] },
    queryFn: () => getMonthlyReport({ data: { current } }),
    staleTime: 10 * 60_000,
  })

/**
 * Mutations that share a scope id run one after another, so two quick switches reach the server in
 * the order they were made.
 */
export const monthlyReportMailMutation = () =>
  mutationOptions({
    scope: { id: 'monthly-report-mail' },
    mutationFn: (on: boolean) => setMonthlyReportMail({ data: { on } }),
    retry: retryIfLost,
    // The month that is out of sight holds the choice too, and would show the old one until it is read again.
    onSuccess({ on }, _wish, _result, { client }) {
      // For a report that was never read `held` is undefined; returning that leaves the cache
      // without an entry, not with a half-made one.
      for (const current of [false, true])
        client.setQueryData(monthlyReportQuery(current).queryKey, (held) => held && { ...held, mail: on })
    },
    meta: { changes: ['reportMail'] },
  })
