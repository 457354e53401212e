import { turkeyDay } from '#locale/dates.ts'
import { rangeLabel } from '#planning/calendar/calendar.ts'
import { type ContentStrategy, GRID_CELLS, type StrategyPlan } from '#planning/strategy/strategy.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const NO_PLAN: StrategyPlan = {
  pillars: [],
  grid: Array.from({ length: GRID_CELLS }, () => ({ pillar: '' })),
  weekNote: '',
}

const strategies = collection<StrategyPlan>('content-strategy')

export function readStrategy({ workspaceId, locale }: Actor, now = Date.now()): ContentStrategy {
  return {
    ...(strategies.get(workspaceId, 'own') ?? NO_PLAN),
    week: rangeLabel(turkeyDay(now), 'week', locale),
  }
}

export function saveStrategy(workspaceId: WorkspaceId, plan: StrategyPlan): { ok: boolean } & StrategyPlan {
  return { ok: true, ...strategies.put(workspaceId, 'own', plan) }
}
