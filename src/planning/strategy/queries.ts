import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getContentStrategy, saveContentStrategy } from './operations.ts'
import type { StrategyPlan } from './strategy.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    strategy: true
  }
}

export const strategyQuery = () =>
  queryOptions({ queryKey: ['strategy'], meta: { shows: ['strategy'] }, queryFn: () => getContentStrategy() })

export const saveStrategyMutation = () =>
  mutationOptions({
    mutationFn: (data: StrategyPlan) => saveContentStrategy({ data }),
    retry: retryIfLost,
    // The next save starts from this one, even when reading the strategy again fails.
    onSuccess({ ok, pillars, grid }, { weekNote }, _result, { client }) {
      if (ok)
        client.setQueryData(
          strategyQuery().queryKey,
          (known) => known && { ...known, pillars, grid, weekNote },
        )
    },
    meta: { changes: ['strategy'] },
  })
