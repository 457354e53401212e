import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getContentStrategy, saveContentStrategy } from './operations.ts'
import type { ContentStrategy, StrategyChange } from './strategy.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    strategy: true
  }
}

export const strategyQuery = () =>
  queryOptions({ queryKey: ['strategy'], meta: { shows: ['strategy'] }, queryFn: () => getContentStrategy() })

/** The whole plan is saved, so it is read anew first: somebody else may have changed another part of it. */
export const saveStrategyMutation = () =>
  mutationOptions({
    async mutationFn(change: StrategyChange) {
      const { pillars, grid, weekNote } = await getContentStrategy()
      return saveContentStrategy({
        data: {
          pillars: change.pillars?.(pillars) ?? pillars,
          grid: change.grid?.(grid) ?? grid,
          weekNote: change.weekNote ?? weekNote,
        },
      })
    },
    retry: retryIfLost,
    // It shows what was saved also when reading it again fails.
    onSuccess({ ok, pillars, grid }, { weekNote }, _result, { client }) {
      const show = (known?: ContentStrategy) =>
        known && { ...known, pillars, grid, weekNote: weekNote ?? known.weekNote }
      if (ok) client.setQueryData(strategyQuery().queryKey, show)
    },
    meta: { changes: ['strategy'] },
  })
