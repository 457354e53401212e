import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getContentStrategy, saveContentStrategy } from './operations.ts'
import type { StrategyChange } from './strategy.ts'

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
    meta: { changes: ['strategy'] },
  })
