/*
 * Wraps the two week plan operations as mutations with the same retry rule. Only saving declares a
 * change to posts, since proposals are not stored until they are chosen.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { proposeWeekPlan, saveWeekPlanDrafts } from './operations.ts'
import type { WeekPlanProposal } from './week-plan.ts'

export const proposeWeekMutation = () =>
  mutationOptions({
    mutationKey: ['week-plan'],
    mutationFn: () => proposeWeekPlan(),
    retry: retryIfLost,
  })

export const saveWeekMutation = () =>
  mutationOptions({
    mutationFn: (items: WeekPlanProposal[]) => saveWeekPlanDrafts({ data: { items } }),
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })
