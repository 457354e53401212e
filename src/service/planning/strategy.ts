/*
 * Keeps one content strategy for each workspace and stamps it with the Monday of the week it was
 * saved in. Reading compares that stamp with the current week, so the note lapses by itself and
 * needs no clean-up.
 */
import { mondayOf, turkeyDay } from '#locale/dates.ts'
import { rangeLabel } from '#planning/calendar/calendar.ts'
import { type ContentStrategy, GRID_CELLS, type StrategyPlan } from '#planning/strategy/strategy.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/**
 * Without a stored plan, readers are handed these very arrays. Changing them in place would alter
 * the empty plan for every later reader.
 */
const NO_PLAN: StrategyPlan = {
  pillars: [],
  grid: Array.from({ length: GRID_CELLS }, () => ({ pillar: '' })),
  weekNote: '',
}

/** `monday` names the week that the note was saved in. */
const strategies = collection<StrategyPlan & { monday: string }>('content-strategy')

/** Pillars and grid stay; the focus is one week's. */
export function readStrategy({ workspaceId, locale }: Actor, now = Date.now()): ContentStrategy {
  const today = turkeyDay(now)
  const stored = strategies.get(workspaceId, 'own')
  const { pillars, grid, weekNote } = stored ?? NO_PLAN
  // A lapsed note is only left out of the answer; it stays stored until the next save.
  return {
    pillars,
    grid,
    weekNote: stored?.monday === mondayOf(today) ? weekNote : '',
    week: rangeLabel(today, 'week', locale),
  }
}

export function saveStrategy(
  workspaceId: WorkspaceId,
  plan: StrategyPlan,
  now = Date.now(),
): { ok: boolean } & StrategyPlan {
  // The stamp comes after the spread, and each save replaces the plan whole under the one key.
  // Saving an old note again therefore makes it this week's.
  strategies.put(workspaceId, 'own', { ...plan, monday: mondayOf(turkeyDay(now)) })
  return { ok: true, ...plan }
}
