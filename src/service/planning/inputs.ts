/*
 * Zod schemas that check the shape and size of planning input before it is used: pins, special
 * days, campaigns, the order of the grid, week proposals and the strategy.
 */
import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { isDay } from '#locale/dates.ts'
import {
  GRID_CELLS,
  MAX_PILLARS,
  PILLAR_COLORS,
  PILLAR_NAME_MAX,
  WEEK_NOTE_MAX,
} from '#planning/strategy/strategy.ts'
import { WEEK_PLAN_SIZE } from '#planning/week-plan/week-plan.ts'
import { id, text } from '#service/posts/inputs.ts'

export const byId = z.object({ id })

/**
 * `pinned` may be left out, and `togglePin` then turns the present state.
 */
export const pin = z.object({ id, pinned: z.boolean().optional() })

export const specialDay = z.object({ key: text(200), date: text(10).refine(isDay), en: z.boolean() })

export const campaign = z.object({ key: text(64), start: text(20), locale: z.enum(['tr', 'en']) })

/**
 * Duplicates pass here; `reorderPlannedPosts` refuses them.
 */
export const order = z.object({ ids: z.array(id).max(5000) })

/**
 * Titles are trimmed before the length check, so one made of spaces is refused.
 */
export const proposals = z.object({
  items: z
    .array(
      z.object({
        title: z.string().trim().min(1).max(PRODUCT_NAME_MAX),
        source: z.enum(['product', 'special', 'idea']),
        at: z.iso.datetime(),
        caption: text(5000),
      }),
    )
    .max(WEEK_PLAN_SIZE),
})

/**
 * The grid must have exactly `GRID_CELLS` cells; one without a pillar is sent as null, not left
 * out.
 */
export const strategy = z.object({
  pillars: z
    .array(
      z.object({ id, name: z.string().trim().min(1).max(PILLAR_NAME_MAX), color: z.enum(PILLAR_COLORS) }),
    )
    .max(MAX_PILLARS),
  grid: z.array(z.object({ pillar: text(64).nullable() })).length(GRID_CELLS),
  weekNote: text(WEEK_NOTE_MAX),
})
